namespace Dunetrekka.Game;

/// <summary>Drives one effect of the graphic on its object and leaves the others alone.</summary>
public sealed class UIMaterialPropertyHandler(EffectValue property) : Component
{
    Graphic Graphic => Get<Graphic>()!;

    public void SetFloat(float value) => Graphic.Effects = property switch
    {
        EffectValue.Flash => Graphic.Effects with { Flash = value },
        EffectValue.Grey => Graphic.Effects with { Grey = value },
        EffectValue.Dissolve => Graphic.Effects with { Dissolve = value },
        _ => Graphic.Effects with { Glow = value },
    };

    public Tween DOValue(float endValue, float duration) => Tween.To(GetFloat, SetFloat, endValue, duration).BoundTo(this);

    float GetFloat() => property switch
    {
        EffectValue.Flash => Graphic.Effects.Flash,
        EffectValue.Grey => Graphic.Effects.Grey,
        EffectValue.Dissolve => Graphic.Effects.Dissolve,
        _ => Graphic.Effects.Glow,
    };
}

/// <summary>One of the values of a graphic's <see cref="Effects"/>.</summary>
public enum EffectValue { Flash, Grey, Dissolve, Glow }
