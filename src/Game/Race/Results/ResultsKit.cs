using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What the pieces of the results have in common.</summary>
static class ResultsKit
{
    public const float RibbonWidth = 900, FactsHeight = 72;

    const float StampSeconds = 0.3f, FactsAfter = 0.4f;

    public static Sprite Picture(string name) => App.Assets.Sprite("ui/results/" + name);

    /// <summary>A line for <see cref="AddFact"/> along the lower edge of a header.</summary>
    public static Stack AddFacts(this Component header) => header.AddRow("Facts", 12, stretches: true).Dock(Edge.Bottom, FactsHeight);

    public static Sign AddFact(this Stack facts, string name, string icon)
    {
        var fact = facts.AddRow(name, 12, new(16, 0, 16, 0), At.Center).OnLightPanel().Grow();
        fact.AddIcon(icon, 46);
        return fact.Object.Add(new Sign(fact.AddLabel("Text", "", Texts.Label with { Size = 32, Color = Color.White, Wraps = false })
            .Colored(Colors.Text)));
    }

    /// <summary>The ribbon of a header, above its facts.</summary>
    public static Sign AddHeadline(this Component block, string name, bool isGrey = false)
    {
        var ribbon = block.AddRibbon(name, "").Pin(At.Bottom, new(0, FactsHeight + 16)).Sized(RibbonWidth);
        ribbon.Get<Image>()!.Effects = new(Grey: isGrey ? 1 : 0);
        return ribbon;
    }

    /// <summary>Shrinks the piece to nothing at once, and lets it come back when the tween plays. It keeps its room in a layout.</summary>
    public static Tween PopIn(this Component piece, float seconds)
    {
        piece.Object.LocalScale = Vector2.Zero;
        return piece.Object.TweenScale(1, seconds).Eased(Ease.OutBack);
    }

    /// <summary>Switches the piece off at once; when the tween plays it comes on and goes from a scale to its own.</summary>
    public static Tween Appear(this Component piece, float fromScale, float seconds)
    {
        piece.Object.Active = false;
        piece.Object.LocalScale = new(fromScale);
        return piece.Object.TweenScale(1, seconds).Eased(Ease.OutBack).OnStart(() => piece.Object.Active = true);
    }

    public static Tween Stamp(this Component piece) => piece.Appear(fromScale: 2, StampSeconds);

    /// <summary>Lets the facts come one by one, after a breath.</summary>
    public static Sequence AppendFacts(this Sequence sequence, float secondsEach, params Sign[] facts)
    {
        sequence.AppendInterval(FactsAfter);
        foreach (var fact in facts.Where(fact => fact.Object.Active)) sequence.Append(fact.PopIn(secondsEach));
        return sequence;
    }

    /// <summary>Plays a sound from a time of the sequence on; what it returns fades the sound out.</summary>
    public static Action InsertSound(this Sequence sequence, float at, AudioClipsEnum id)
    {
        // Fetched only when it is due: a sequence that is killed before would leave its handle behind.
        var sound = NullMBAudioClip.Null;
        sequence.Insert(at, () => sound = AudioManager.Instance.PlayEffectWithManualStop(AudioClipTypes.Interface, id).Play());
        return () => sound.Stop(smooth: true);
    }

    /// <summary>Appends a step that a sound goes along with.</summary>
    public static Sequence AppendSounding(this Sequence sequence, AudioClipsEnum id, Tween step)
    {
        var stop = sequence.InsertSound(sequence.Duration, id);
        return sequence.Append(step).Append(stop);
    }

    /// <summary>Stars that fly apart once, for <see cref="ParticleSystem.Play"/>.</summary>
    public static ParticleSettings StarBurst() => ParticleEffects.Stars() with
    {
        Rate = 0,
        Bursts = [new(36)],
        Shape = EmitterShape.Circle(0.5f),
        Speed = (3, 11),
        Lifetime = (0.6f, 1.3f),
        Size = (0.25f, 0.6f),
    };
}
