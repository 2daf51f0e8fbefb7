using System.ComponentModel.DataAnnotations;
using System.Globalization;
using System.Reflection;

namespace Dunetrekka.Game;

/// <summary>
/// A public property or action of an options object. Its place and name come from a <see cref="DisplayAttribute"/>, the limits of a
/// number from a <see cref="RangeAttribute"/>. A property that holds <see cref="ServiceFaults"/> stands for all switches of these.
/// </summary>
public sealed class DebugEntry
{
    public const string DefaultCategory = "Default";

    const BindingFlags Own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    readonly object options;
    readonly PropertyInfo? property;
    readonly MethodInfo? method;

    DebugEntry(object options, MemberInfo member, string category = DefaultCategory)
    {
        this.options = options;
        property = member as PropertyInfo;
        method = member as MethodInfo;
        Member = member.Name;
        var display = member.GetCustomAttribute<DisplayAttribute>();
        Category = display?.GroupName ?? category;
        Name = display?.Name ?? member.Name;
        Sort = display?.GetOrder() ?? 0;
    }

    /// <summary>The name in the code.</summary>
    public string Member { get; }

    public string Name { get; }

    public string Category { get; }

    /// <summary>The place within the category.</summary>
    public int Sort { get; }

    /// <summary>The type of the value; none for an action.</summary>
    public Type? Type => property?.PropertyType;

    public bool IsReadOnly => property?.SetMethod is not { IsPublic: true };

    public object? Value
    {
        get => property!.GetValue(options, BindingFlags.DoNotWrapExceptions, null, null, null);
        set => property!.SetValue(options, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>The value to be read and written by hand. A number ends at its limits, and stays when no number is written.</summary>
    public string Text
    {
        get => Value is IFormattable number and not Enum ? number.ToString("0.####", CultureInfo.InvariantCulture) : $"{Value}";
        set
        {
            if (Type == typeof(string)) Value = value;
            else if (double.TryParse(value, CultureInfo.InvariantCulture, out var number) && !double.IsNaN(number))
            {
                var range = property!.GetCustomAttribute<RangeAttribute>() ?? new(int.MinValue, int.MaxValue);
                var limited = Math.Clamp(number, Convert.ToDouble(range.Minimum), Convert.ToDouble(range.Maximum));
                Value = Convert.ChangeType(limited, Type!);
            }
        }
    }

    /// <summary>Everything that an options object offers, by category; within one by its sort number, values before actions.</summary>
    public static IReadOnlyList<DebugEntry> Of(object options)
    {
        var type = options.GetType();
        var actions = type.GetMethods(Own).Where(method => !method.IsSpecialName && method.GetParameters().Length == 0);
        return
        [
            .. type.GetProperties(Own).Concat<MemberInfo>(actions).Select(member => new DebugEntry(options, member)).SelectMany(Unfold)
                .OrderBy(entry => entry.Category, StringComparer.OrdinalIgnoreCase).ThenBy(entry => entry.Sort),
        ];
    }

    public async void Run()
    {
        if (method!.Invoke(options, BindingFlags.DoNotWrapExceptions, null, null, null) is Task task) await task;
    }

    static IEnumerable<DebugEntry> Unfold(DebugEntry entry) => entry.Type != typeof(ServiceFaults) ? [entry] :
        from member in entry.Type.GetProperties(Own)
        where member.PropertyType.IsValueType
        select new DebugEntry(entry.Value!, member, entry.Category);
}
