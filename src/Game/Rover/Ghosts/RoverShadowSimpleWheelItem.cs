using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>A part with wheels.</summary>
public class RoverShadowSimpleWheelItem(IReadOnlyList<SceneObject> wheels) : RoverShadowBaseItem
{
    public const string PREF_WHEEL_ROTATION = "w";

    readonly Samples[] turns = [.. wheels.Select(_ => new Samples())];
    readonly string[] keys = [.. wheels.Select((_, index) => index.ToString(CultureInfo.InvariantCulture) + PREF_WHEEL_ROTATION)];

    public IReadOnlyList<SceneObject> Wheels => wheels;

    public override List<ShadowParam> TakeParams()
    {
        var pairs = base.TakeParams();
        for (var i = 0; i < keys.Length; i++) pairs.Add(new(keys[i], Hundredths(wheels[i].LocalRotation)));
        return pairs;
    }

    public override void Show(int record, float share)
    {
        base.Show(record, share);
        for (var i = 0; i < turns.Length; i++) wheels[i].LocalRotation = turns[i].AngleAt(record, share);
    }

    protected override void MakeSequence(string[] pieces)
    {
        base.MakeSequence(pieces);
        for (var i = 0; i < turns.Length; i++) turns[i].Add(wheels[i].LocalRotation, NumberOf(pieces, keys[i]));
    }
}
