using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The pilot, who waves hello now and then. He is seen only once all of him is drawn.</summary>
sealed class WavingPilot(Image forearm) : Component, IUpdate
{
    public static readonly Vector2 Size = new(615, 820);

    const float ArmRaised = 76, ForearmRaised = 22, WaveSeconds = 1.4f, RestSeconds = 2.2f, WaveDegrees = 24;
    const int Waves = 3;

    static readonly Vector2 ArtSize = new(150, 200), Shoulder = new(89, 87), Elbow = new(95.5f, 107);

    static readonly string[] Body = ["back_foot", "back_leg", "hips", "belly", "torso", "neck", "head", "foot", "leg", "arm", "forearm"];

    /// <summary>Has him drawn at once, not when he first shows up.</summary>
    public static WavingPilot AddTo(Component parent)
    {
        var pilot = parent.AddRect("Pilot");
        var arm = Turning(pilot.AddRect("Arm"), Shoulder);
        arm.Object.LocalRotation = ArmRaised;
        var forearm = Turning(Add(arm, "back_forearm"), Elbow);
        Add(arm, "back_arm");
        foreach (var piece in Body) Add(pilot, piece);
        pilot.Object.Add<ShowsWhole>();
        return pilot.Object.Add(new WavingPilot(forearm));
    }

    public void Update()
    {
        var share = App.Time.RealNow % (WaveSeconds + RestSeconds) / WaveSeconds;
        forearm.Object.LocalRotation = ForearmRaised + (share < 1 ? WaveDegrees * (float)Math.Sin(share * Waves * Math.Tau) : 0);
    }

    static Image Add(Component on, string piece) =>
        on.AddImage(piece, App.Assets.Sprite("parts/pilot#" + piece, detail: Size.Y / ArtSize.Y)).Stretch();

    static T Turning<T>(T piece, Vector2 joint) where T : Component
    {
        piece.Object.Rect!.Pivot = new(joint.X / ArtSize.X, 1 - joint.Y / ArtSize.Y);
        return piece.Stretch();
    }
}
