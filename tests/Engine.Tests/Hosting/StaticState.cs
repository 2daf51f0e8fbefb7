using System.Collections;
using System.Reflection;

namespace Dunetrekka.Engine.Tests;

/// <summary>Finds statics that would carry something from one run of the program into the next.</summary>
public static class StaticState
{
    /// <summary>Tables in read-only arrays are taken for constants.</summary>
    public static IEnumerable<string> In(Assembly assembly) =>
        from type in assembly.GetTypes()
        where type != typeof(App) && !type.Name.Contains('<')
        from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        where !field.IsLiteral && (!field.IsInitOnly || CanChange(field.FieldType))
        select $"{type.Name}.{field.Name}";

    static bool CanChange(Type type)
    {
        if (type.IsArray || type.IsSubclassOf(typeof(Delegate)) || type == typeof(Template)) return false;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PerRun<>)) return false;
        if (typeof(IList).IsAssignableFrom(type) || typeof(IDictionary).IsAssignableFrom(type)) return true;
        if (type.Namespace?.StartsWith("System.Collections") == true) return !type.IsInterface && !type.Namespace.EndsWith("Frozen");
        return IsOurs(type) && !type.IsValueType && HasOpenField(type);
    }

    static bool HasOpenField(Type? type) =>
        IsOurs(type) && (HasOpenField(type!.BaseType)
            || type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
                .Any(field => CanChange(field.FieldType) || !field.IsInitOnly && !IsConstructorParameter(field)));

    static bool IsConstructorParameter(FieldInfo field) => field.Name.EndsWith(">P");

    static bool IsOurs(Type? type) => type?.Namespace?.StartsWith("Dunetrekka") == true;
}
