namespace Dunetrekka.Game;

partial class Roulette
{
    const int SectorCount = SeasonRules.Sectors, LightCount = 16;

    public static Roulette AddTo(Component parent)
    {
        const float PegRadius = 408, LightRadius = 466, LeverPlace = 720;
        var axle = parent.AddRect("Roulette").Sized(0, 0);
        axle.AddRoulettePiece("stand").Pin(At.Top, new(0, -300));
        var wheel = axle.AddRect("Wheel").Sized(0, 0);
        wheel.Object.Add(new RouletteWheelSound(SectorDegrees, AudioClipsEnum.RouletteWheelTick));
        var cells = wheel.AddChild<RoundSectors>("Sectors").Sized(0, 0);
        RouletteSector[] sectors = [.. Enumerable.Range(0, SectorCount).Select(_ => RouletteSector.AddTo(cells))];
        AddRing(wheel, "peg", SectorCount, PegRadius);
        axle.AddRoulettePiece("rim");
        var ring = axle.AddRect("Lights").Sized(0, 0);
        var lights = AddRing(ring, "light", LightCount, LightRadius);
        axle.AddRoulettePiece("hub");
        axle.AddRoulettePiece("pointer").Pin(At.Center, new(0, 468));
        var arm = RouletteArm.AddTo(axle).Pin(At.Center, new(LeverPlace, 0));
        arm.AddKeycap("Key", "↓").Pin(At.Center, new(0, -392));
        return axle.Object.Add(new Roulette(sectors, arm, wheel.Object, ring.Object, lights));
    }

    /// <summary>The pointer stands between two of them.</summary>
    static SceneObject[] AddRing(Component parent, string piece, int count, float radius) =>
    [
        .. Enumerable.Range(0, count)
            .Select(i => parent.AddRoulettePiece(piece).Pin(At.Center, Angle.Direction(90 + 360f / count * (i + 0.5f)) * radius).Object),
    ];
}
