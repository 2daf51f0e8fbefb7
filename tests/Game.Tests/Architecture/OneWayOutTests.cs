using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests;

public class OneWayOutTests
{
    static readonly Rule[] rules =
    [
        new("reads a clock", "App.Time tells the time",
            @"^System\.(DateTime(Offset)?\.get_(Now|UtcNow|Today)|Diagnostics\.Stopwatch|Environment\.get_TickCount|TimeProvider\.get_System)")
        {
            May =
            {
                ["WindowPlatform"] = "passes the device's clock on to App.Time",
                ["Rehearsal"] = "looks how long the frame has become",
                ["FramePace"] = "measures the frames",
                ["Work"] = "ends the program in time, though a locked disk holds up the frames",
                ["JointTiming"] = "keeps the physics library from reading one",
            },
        },
        new("sleeps or starts a timer", "use a routine or this.After, and give App.Time.Real to Task.Delay and time-outs",
            @"^System\.Threading\.(Thread\.Sleep|(Periodic)?Timer\.|Tasks\.Task\.(Delay|Wait).*\((?!.*TimeProvider).*(TimeSpan|Int)"
            + @"|CancellationTokenSource\.(CancelAfter|\.ctor\(\w+\)))|^System\.Timers")
        {
            May =
            {
                ["FramePace"] = "waits for the next frame",
                ["Audio"] = "rests on the mixer's thread",
                ["Precompiler"] = "rests on its own thread",
                ["WindowHost"] = "ends a program whose main thread hangs",
                ["OnlyWindow"] = "waits for another game's window, before there is one of its own",
            },
        },
        new("works in the background", "use App.Work.Run",
            @"^System\.(Threading\.(Thread\.\.ctor|ThreadPool|Tasks\.(Task\.Run|TaskFactory|Parallel))|Linq\.ParallelEnumerable)")
        {
            May =
            {
                ["Work"] = "is App.Work",
                ["Audio"] = "mixes ahead, so that a long frame can't be heard",
                ["Precompiler"] = "would fill App.Work for seconds",
                ["WindowHost"] = "begins before there is an App.Work",
                ["Cloud"] = "reads its files at the start, and doesn't know the engine",
                ["DebugOptions"] = "lets the program crash",
            },
        },
        new("blocks on a task", "await it, or the frame stands still and the task never ends",
            @"^System\..*(Tasks\.Task(`1)?\.(Wait(All|Any)?\(|get_Result)|Awaiter(`\d)?\.GetResult|SemaphoreSlim\.Wait\(|WaitHandle\.Wait)")
        {
            May =
            {
                ["Cloud"] = "starts on a thread of App.Work",
                ["LocalServices"] = "looks only when the task has ended",
                ["Roulette"] = "looks only when the task has ended",
                ["DebugOptions"] = "looks only when the task has ended",
            },
        },
        new("opens a connection", "send it through Web", @"^System\.Net\.(Http\.Http(Client|MessageHandler)\.\.ctor|Sockets\.\w+\.\.ctor)")
        {
            May =
            {
                ["Web"] = "is the way out",
                ["LocalServer"] = "answers within the program",
                ["NTP"] = "asks time servers, for which the services stand in",
            },
        },
        new("plays a sound by itself", "use AudioManager, which obeys the settings", @"^Dunetrekka\.Engine\.(Audio\.Play|Voice\.\.ctor)")
        {
            May =
            {
                ["Audio"] = "is the engine's own",
                ["AudioManager"] = "is the way out",
                ["BackgroundAudioController"] = "plays the music for AudioManager",
                ["EngineAudioController"] = "plays the rover's engine for AudioManager",
            },
        },
    ];

    [Fact]
    public void What_has_one_way_out_takes_no_other()
    {
        Type[] oneOfEach = [typeof(App), typeof(GameManager), typeof(ShelfKit), typeof(LocalCloud.Cloud)];
        var deeds = (from one in oneOfEach
                     from type in one.Assembly.GetTypes()
                     from member in MembersUsedBy(type)
                     from rule in rules
                     where Regex.IsMatch(member, rule.Signs)
                     select (Rule: rule, Type: Mentions.Outermost(type).Name, Member: member)).ToHashSet();
        LayersTests.AssertNone("There is one way for this",
            from deed in deeds where !deed.Rule.May.ContainsKey(deed.Type) select $"{deed.Type} {deed.Rule.Deed} ({deed.Member}): {deed.Rule.Instead}");
        LayersTests.AssertNone("These exceptions are no longer needed",
            from rule in rules from type in rule.May.Keys where !deeds.Any(deed => deed.Rule == rule && deed.Type == type) select $"{type} {rule.Deed}");
    }

    /// <summary>All members that a type uses, with their parameters. The compiler's own code for an await may ask for a result.</summary>
    static IEnumerable<string> MembersUsedBy(Type type) =>
        from member in Mentions.Of(type)
        where member is not Type && !(member.Name == "GetResult" && type.IsAssignableTo(typeof(IAsyncStateMachine)))
        select $"{member.DeclaringType!.Namespace}.{member.DeclaringType.Name}.{member.Name}"
            + (member is MethodBase method ? $"({string.Join(", ", method.GetParameters().Select(one => one.ParameterType.Name))})" : "");

    /// <param name="Deed">What only a few may do.</param>
    /// <param name="Signs">The members that give it away.</param>
    sealed record Rule(string Deed, string Instead, string Signs)
    {
        /// <summary>The types that may do it all the same, and why.</summary>
        public Dictionary<string, string> May { get; } = [];
    }
}
