namespace Dunetrekka.Game;

public sealed class RoverShadowPropellerItem(Blade? propeller) : RoverShadowBaseItem
{
    public const string PREF_PROPELLER_ROTATION = "p";

    readonly Samples turn = new();

    public override List<ShadowParam> TakeParams()
    {
        var pairs = base.TakeParams();
        if (propeller is not null) pairs.Add(new(PREF_PROPELLER_ROTATION, Hundredths(propeller.Turn)));
        return pairs;
    }

    public override void Show(int record, float share)
    {
        base.Show(record, share);
        propeller?.Turn = turn.AngleAt(record, share);
    }

    protected override void MakeSequence(string[] pieces)
    {
        base.MakeSequence(pieces);
        if (propeller is not null) turn.Add(propeller.Turn, NumberOf(pieces, PREF_PROPELLER_ROTATION));
    }
}
