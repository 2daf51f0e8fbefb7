using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;

namespace Dunetrekka.Engine;

/// <summary>
/// The runtime compiles a method when it is first called, which would stop the picture at each first hit or window. This has all
/// methods of the program compiled beforehand, and what they call in libraries. It runs none of them, nor any static constructor.
/// A folder for players comes compiled, and the little that is left follows the last start's record (see <see cref="WindowHost"/>).
/// </summary>
public static class Precompiler
{
    /// <summary>Calls that are followed into libraries. Beyond them lies very much that never runs.</summary>
    const int Depth = 4;

    /// <summary>
    /// When no method has been new for a while (CallCountingDelayMs in Directory.Build.props), the runtime goes over all new ones, and the
    /// frame waits for it. Without rests that would happen once for all of them, and take 60 ms.
    /// </summary>
    const int MethodsBetweenRests = 2000, RestMilliseconds = 25;

    const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly IReadOnlyDictionary<short, OpCode> OpCodesByValue =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>Works beside the frames for some seconds. A run without a wall clock has no use for it.</summary>
    /// <param name="hasLoaded">With few cores it waits for that, as it would hold up the start. With more, a race that begins at once counts.</param>
    public static async void Start(Func<bool> hasLoaded, params Assembly[] game)
    {
        if (!App.Platform.HasWallClock || ComesCompiled(typeof(App).Assembly)) return;
        while (!App.Work.HasSpareCores && !hasLoaded()) await App.Work.NextFrame();
        Assembly[] whole = [typeof(App).Assembly, .. game, typeof(nkast.Aether.Physics2D.Dynamics.World).Assembly];
        new Thread(() => Compile(whole.SelectMany(assembly => assembly.GetTypes()))) { IsBackground = true }.Start();
    }

    static bool ComesCompiled(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        return file.PEHeaders.CorHeader!.ManagedNativeHeaderDirectory.Size > 0;
    }

    /// <summary>First their own methods, then those that they call, and so on.</summary>
    internal static void Compile(IEnumerable<Type> types)
    {
        var known = new HashSet<MethodBase>();
        var wave = types.SelectMany(type => type.GetMembers(Declared)).OfType<MethodBase>();
        for (var depth = 0; depth <= Depth; depth++)
        {
            var fresh = wave.Where(method => !method.ContainsGenericParameters && known.Add(method)).ToList();
            wave = fresh.Chunk(MethodsBetweenRests).SelectMany(CompileAndRest).ToList();
        }
    }

    static List<MethodBase> CompileAndRest(MethodBase[] methods)
    {
        var called = methods.AsParallel().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 3)).SelectMany(TryCompile).ToList();
        Thread.Sleep(RestMilliseconds);
        return called;
    }

    /// <summary>Code that can't be compiled on this system fails when it is called, if ever.</summary>
    static List<MethodBase> TryCompile(MethodBase method)
    {
        try { return Compile(method); }
        catch (Exception) { return []; }
    }

    /// <returns>What it may call.</returns>
    static List<MethodBase> Compile(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) return [];
        // Methods that implement an interface are passed over until somebody has asked for their address.
        method.MethodHandle.GetFunctionPointer();
        RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ArgumentsOf(method).Select(argument => argument.TypeHandle)]);

        var (ofType, own) = (method.DeclaringType!.GenericTypeArguments, OwnArgumentsOf(method));
        var called = CalledTokens(code).Select(token => method.Module.ResolveMethod(token, ofType, own)!).ToList();
        if (method.IsConstructor) called.AddRange(method.DeclaringType.GetMethods(Declared).Where(IsWanted));
        called.RemoveAll(ComesCompiled);
        return called;
    }

    /// <summary>Whoever makes an object may call what it overrides, but hardly as a collection without a type.</summary>
    static bool IsWanted(MethodInfo member) => member.IsVirtual && !member.Name.StartsWith("System.Collections.I");

    /// <summary>The runtime's own libraries come compiled, except for generic code with values that it couldn't know.</summary>
    static bool ComesCompiled(MethodBase method) =>
        method.Module.Name.StartsWith("System.") && !ArgumentsOf(method).Any(argument => argument.IsValueType);

    static Type[] ArgumentsOf(MethodBase method) => [.. method.DeclaringType!.GenericTypeArguments, .. OwnArgumentsOf(method)];

    static Type[] OwnArgumentsOf(MethodBase method) => method.IsGenericMethod ? method.GetGenericArguments() : [];

    static IEnumerable<int> CalledTokens(byte[] code)
    {
        const byte TwoBytes = 0xFE;
        for (var at = 0; at < code.Length;)
        {
            var step = OpCodesByValue[code[at] == TwoBytes ? (short)(TwoBytes << 8 | code[at + 1]) : code[at]];
            at += step.Size;
            if (step.OperandType == OperandType.InlineMethod) yield return BitConverter.ToInt32(code, at);
            at += step.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
