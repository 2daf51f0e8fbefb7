namespace Dunetrekka.Game;

/// <summary>How many rewards are still in the chest.</summary>
public sealed class ChestCounterComponent(Group group, Label text) : Component
{
    const float InitSeconds = 0.1f, ChangeSeconds = 0.2f;
    static readonly Curve InitAlpha = Curve.Linear((0, 0), (1, 1)), CounterAlpha = Curve.Linear((0, 1), (0.5f, 0), (1, 1));

    public Sequence GetInitialSequence(int counter)
    {
        group.Alpha = 0;
        return new Sequence().Append(() => text.Write($"{counter}")).Append(FadeWhole(0, 1));
    }

    public Sequence GetCounterChangeSequence(int counter)
    {
        var change = new Sequence().Append(FadeText(0, 0.5f));
        return counter > 0 ? change.Append(() => text.Text = $"{counter}").Append(FadeText(0.5f, 1)) : change;
    }

    public Sequence GetOutSequence() => new Sequence().Append(FadeWhole(1, 0));

    Tween FadeWhole(float from, float to) => Tween.Value(from, to, InitSeconds, x => group.Alpha = InitAlpha.At(x)).BoundTo(this);

    Tween FadeText(float from, float to) =>
        Tween.Value(from, to, ChangeSeconds / 2, x => text.Color = Color.White.WithAlpha(CounterAlpha.At(x))).BoundTo(this);
}
