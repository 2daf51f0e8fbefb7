namespace Dunetrekka.Game;

/// <summary>Looks different while the boost button is held, as a rocket's flame does. It switches at the records only.</summary>
public sealed class RoverShadowToggleItem : RoverShadowBaseItem
{
    public const string PREF_TOGGLE_ON = "t";

    readonly List<bool> states = [];

    public SceneObject? StateOn { get; set; }

    public SceneObject? StateOff { get; set; }

    public Func<bool> IsBoosting { get; set; } = () => InputController.Instance.BoostForce.Value > 0;

    public override List<ShadowParam> TakeParams()
    {
        var pairs = base.TakeParams();
        pairs.Add(new(PREF_TOGGLE_ON, !IsOnBrokenLayer && IsBoosting() ? 1 : 0));
        return pairs;
    }

    public override void OnRecordComplete(int record) => Switch(states[record - 1]);

    public override void OnSequenceComplete() => Switch(false);

    protected override void MakeSequence(string[] pieces)
    {
        base.MakeSequence(pieces);
        states.Add(ValueOf(pieces, PREF_TOGGLE_ON) == "1");
    }

    void Switch(bool isOn)
    {
        StateOn?.Active = isOn;
        StateOff?.Active = !isOn;
    }
}
