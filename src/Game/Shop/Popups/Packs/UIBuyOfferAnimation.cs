using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The reveal of a pack: its button grows, its crate jumps in and then wobbles now and again, and its cells pop up.</summary>
public sealed class UIBuyOfferAnimation(Image crate, Image glow, ParticleSystem sparkles, IReadOnlyList<BuyPackItem> cards, SceneObject button)
    : Component
{
    const float Delay = 0.1f, ButtonSeconds = 0.25f, JumpSeconds = 0.45f, JumpHeight = 110, LandingSeconds = 0.2f, IdleSeconds = 0.6f;
    const float CardSeconds = 0.3f, BetweenCards = 0.1f, BetweenWobbles = 2;

    /// <summary>A round of flips takes as long as for this many cards, also with fewer.</summary>
    const int CardsInRound = 4;

    const float PauseForMissingCard = 0.5f;

    static readonly Curve
        Pop = Curve.Smooth((0, 0), (0.65f, 1.12f), (1, 1)), Unveil = Curve.Linear((0, 1), (0.4f, 1), (1, 0)),
        JumpAlpha = Curve.Linear((0, 0), (0.25f, 1), (1, 1)), JumpArc = Curve.Smooth((0, 0), (0.25f, 0.75f), (0.5f, 1), (0.75f, 0.75f), (1, 0)),
        JumpX = Curve.Smooth((0, 0.2f), (0.5f, 0.95f), (1, 0.9f)), JumpY = Curve.Smooth((0, 0.4f), (0.4f, 1.05f), (1, 1.1f)),
        LandingX = Curve.Smooth((0, 0.9f), (0.4f, 1.2f), (1, 1)), LandingY = Curve.Smooth((0, 1.1f), (0.4f, 0.78f), (1, 1)),
        IdleX = Curve.Smooth((0, 1), (0.2f, 0.94f), (0.45f, 1.06f), (0.72f, 0.98f), (1, 1)),
        IdleY = Curve.Smooth((0, 1), (0.2f, 1.08f), (0.45f, 0.94f), (0.72f, 1.02f), (1, 1));

    Sequence? loopSequence;

    IEnumerable<BuyPackItem> ActiveCards => cards.Where(card => card.Object.Active);

    public void InitDefaultValues()
    {
        crate.Object.LocalScale = button.LocalScale = Vector2.Zero;
        foreach (var card in ActiveCards)
        {
            card.Object.LocalScale = Vector2.Zero;
            card.Overlay.Alpha = 1;
        }
        glow.Object.Active = false;
        loopSequence?.Kill();
    }

    /// <param name="isChest">Without it the crate has no entrance.</param>
    public Sequence GetSequence(bool isChest)
    {
        InitDefaultValues();
        var reveal = new Sequence().AppendInterval(Delay).Append(Step(ButtonSeconds, t => button.LocalScale = new(Pop.At(t))));
        if (isChest) reveal.Join(Step(JumpSeconds, Jump)).Append(Squash(LandingSeconds, LandingX, LandingY)).Append(Idle());
        var pops = new Sequence();
        foreach (var (index, card) in cards.Index().Where(entry => entry.Item.Object.Active))
            pops.Insert(index * BetweenCards,
                Step(CardSeconds, t =>
                {
                    card.Object.LocalScale = new(Pop.At(t));
                    card.Overlay.Alpha = Unveil.At(t);
                }));
        return reveal.Join(pops).Append(() => glow.Object.Active = true)
            .Append(() => loopSequence = new Sequence().AppendInterval(BetweenWobbles).Append(Idle()).Looped(-1).InRealTime())
            .InRealTime();
    }

    /// <summary>Flips one cell after the other to its next part, without end.</summary>
    public Sequence GetCardPartsRotationSequence()
    {
        var round = new Sequence();
        foreach (var preview in ActiveCards.Select(card => card.GetSpriteAnimator()))
            round.Append(() => preview.GetSpriteRotationSequence().InRealTime()).AppendInterval(preview.GetCycleDuration() / 2);
        return round.AppendInterval(Math.Max(0, CardsInRound - ActiveCards.Count()) * PauseForMissingCard).Looped(-1).InRealTime();
    }

    protected override void OnDisabled()
    {
        loopSequence?.Kill();
        sparkles.StopAndClear();
    }

    static Tween Step(float seconds, Action<float> show) => Tween.Value(0, 1, seconds, show).Eased(Ease.Linear);

    void Jump(float t)
    {
        crate.Object.LocalScale = new(JumpX.At(t), JumpY.At(t));
        crate.Rect.AnchoredPosition = new(0, JumpHeight * JumpArc.At(t));
        crate.Color = crate.Color.WithAlpha(JumpAlpha.At(t));
    }

    Tween Squash(float seconds, Curve x, Curve y) => Step(seconds, t => crate.Object.LocalScale = new(x.At(t), y.At(t)));

    Sequence Idle() => new Sequence().Append(sparkles.Play).Append(Squash(IdleSeconds, IdleX, IdleY));
}
