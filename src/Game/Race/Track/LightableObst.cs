namespace Dunetrekka.Game;

/// <summary>A thing on the track whose pictures stay bright at night.</summary>
public abstract class LightableObst : BaseObst
{
    readonly List<LightMaterialSelector> selectors = [];

    public virtual void SwitchMainMaterialByLight()
    {
        foreach (var selector in selectors) selector.Select();
    }

    protected override void OnEnabled() => SwitchMainMaterialByLight();

    protected SpriteRenderer KeepBright(SpriteRenderer picture)
    {
        selectors.Add(picture.Object.Add(new LightMaterialSelector(picture)));
        return picture;
    }
}
