namespace Dunetrekka.Game;

/// <summary>A part whose wheels turn on something that turns too.</summary>
public sealed class RoverShadowWheelWithHubItem(IReadOnlyList<SceneObject> wheels, SceneObject? hub) : RoverShadowSimpleWheelItem(wheels)
{
    public const string PREF_HUB_ROTATION = "h";

    readonly Samples turn = new();

    public override List<ShadowParam> TakeParams()
    {
        var pairs = base.TakeParams();
        if (hub is not null) pairs.Add(new(PREF_HUB_ROTATION, Hundredths(hub.LocalRotation)));
        return pairs;
    }

    public override void Show(int record, float share)
    {
        base.Show(record, share);
        hub?.LocalRotation = turn.AngleAt(record, share);
    }

    protected override void MakeSequence(string[] pieces)
    {
        base.MakeSequence(pieces);
        if (hub is not null) turn.Add(hub.LocalRotation, NumberOf(pieces, PREF_HUB_ROTATION) ?? 0);
    }
}
