using Dunetrekka.Benchmarks;
using Dunetrekka.Game;

// Prints a table and ends with 1 when a limit is missed. Measure in Release:
// dotnet run -c Release --project tools/Benchmarks [part of a name]
// With --missions [l2_m3 | l2…] it prints instead what the frames of each mission cost.
// With --hitches [newcomer | race | windows | Shop…] it prints the longest frame of each thing that is done for the first time.
// With --frames [garage | shop | chest | l4_m2 | l1_el…] it prints what drawn frames cost there, and keeps a picture of each.
// With --window 1920x1080 SCENE it plays one of these in the real window, and prints its frame rate.
if (args is [FirstPicture.Game or FirstPicture.Bare])
{
    FirstPicture.Show(args[0]);
    return 0;
}
if (args is [HudBenchmarks.Minimap])
{
    HudBenchmarks.CountMinimapCalls();
    return 0;
}
if (args is [MissionBenchmarks.Survey, .. var missions])
{
    MissionBenchmarks.Print(missions);
    return 0;
}
if (args is [HitchBenchmarks.Survey, .. var ways])
{
    HitchBenchmarks.Print(ways);
    return 0;
}
if (args is [HitchBenchmarks.Tour, _, _]) return HitchBenchmarks.Go(args[1], args[2]);
if (args is [StartBenchmarks.Window, _]) return StartBenchmarks.Open(args[1]);
if (args is [MemoryBenchmarks.Tour, _, _]) return MemoryBenchmarks.Go(int.Parse(args[1]), args[2]);
if (args is [FrameBenchmarks.Survey, .. var scenes])
{
    FrameBenchmarks.Print(scenes);
    return 0;
}
if (args is [SceneProcess.Option, var scene, ..])
{
    SceneProcess.Serve(scene, picture: args.ElementAtOrDefault(2));
    return 0;
}
if (args is [FrameRate.Option, var size, var played]) return FrameRate.Print(played, size);
if (args is [CloudBenchmarks.ColdStart])
{
    CloudBenchmarks.Start();
    return 0;
}
if (args is [StartBenchmarks.ColdStart, ..])
{
    StartBenchmarks.Start(args.ElementAtOrDefault(1) ?? Languages.English, args.ElementAtOrDefault(2));
    return 0;
}

Benchmark[] all =
[
    .. SoundBenchmarks.All, .. TaskBenchmarks.All, .. RouletteBenchmarks.All,
    .. LanguageBenchmarks.All, .. HitchBenchmarks.All, .. MemoryBenchmarks.All,
    .. HudBenchmarks.All, .. FrameBenchmarks.All,
    .. EndlessBenchmarks.All, .. GhostBenchmarks.All, .. MissionBenchmarks.All,
    .. PhysicsBenchmarks.All, .. RaceBenchmarks.All, .. DrawingBenchmarks.All, .. BackendBenchmarks.All, .. CloudBenchmarks.All,
    .. StartBenchmarks.All, .. ShopBenchmarks.All, .. GarageBenchmarks.All, .. WidgetBenchmarks.All, .. FlightBenchmarks.All, .. ListBenchmarks.All,
    .. TutorialBenchmarks.All, .. RewardBenchmarks.All, .. StarRoadBenchmarks.All, .. MapBenchmarks.All,
];

var missed = 0;
Console.WriteLine($"{"name",-60} {"value",8} {"limit",8}");
foreach (var benchmark in all.Where(benchmark => args.All(benchmark.Name.Contains)))
{
    var value = benchmark.Measure();
    var ok = value <= benchmark.Limit;
    if (!ok) missed++;
    Console.WriteLine($"{benchmark.Name,-60} {value,8:0.00} {benchmark.Limit,8:0.00}  {(ok ? "ok" : "MISSED")}  {benchmark.Remark?.Invoke()}".TrimEnd());
}
return missed == 0 ? 0 : 1;
