using Dunetrekka.Engine.Tests.Physics;

namespace Dunetrekka.Benchmarks;

/// <summary>A rover that drives over hills, through the engine and on the bare library.</summary>
static class PhysicsBenchmarks
{
    const float Torque = 150;
    const int StepsInRound = 50;

    public static IEnumerable<Benchmark> All =>
    [
        new("physics: step of a race, against the bare library", 1.25, StepRatio),
        new("physics: bytes allocated in a frame of a race", 1024, FrameBytes),
    ];

    static double StepRatio()
    {
        using var host = Start(out var rover);
        var bare = new BareRover();
        return Rounds.Ratio(
            () =>
            {
                for (var i = 0; i < StepsInRound; i++)
                {
                    rover.Drive(Torque);
                    App.Physics.Step(Clock.DefaultFixedStep);
                }
            },
            () =>
            {
                for (var i = 0; i < StepsInRound; i++)
                {
                    bare.Drive(Torque);
                    bare.Step(Clock.DefaultFixedStep);
                }
            });
    }

    static double FrameBytes()
    {
        using var host = Start(out var rover);
        return Rounds.BytesOf(() =>
        {
            rover.Drive(Torque);
            host.Step();
        });
    }

    static HeadlessHost Start(out TestRover rover)
    {
        TestRover? built = null;
        var host = new HeadlessHost(new("Benchmark", () =>
        {
            App.Scenes.Active.Create("Ground").Add(new ChainCollider { Points = TestRover.Hills(-20, 2000), Material = new("ground", 0.9f) });
            built = new(App.Scenes.Active, TestRover.Start);
        }));
        rover = built!;
        return host;
    }
}
