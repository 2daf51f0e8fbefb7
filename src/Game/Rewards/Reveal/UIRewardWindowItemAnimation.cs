namespace Dunetrekka.Game;

/// <summary>Reveals a reward of any kind in the panel for it. A layout may leave panels out.</summary>
public sealed class UIRewardWindowItemAnimation : Component, UIPool.IPoolObject
{
    public Button? FullscreenButton { get; init; }
    public UIRewardWindowCurrencyComponent? Currency { get; init; }
    public UIRewardWindowPartComponent? Part { get; init; }
    public UIRewardWindowPilotSkinComponent? Skin { get; init; }
    public UIRewardWindowStarPassComponent? StarPass { get; init; }
    public PlanetTitleUI? Planet { get; init; }

    /// <summary>How a reward is revealed; none if no panel shows its kind.</summary>
    public Sequence? GetSequence(object? reward) => reward switch
    {
        CurrencyUIAdapter currency => CurrencyAnimationSequence(currency),
        PartCardUIAdapter cards => PartAnimationSequence(cards),
        SkinUIAdapter skin => SkinAnimationSequence(skin),
        StarPassUIAdapter => StarPassAnimationSequence(),
        LocationUIAdapter planet when Planet is not null =>
            RevealSteps.Picture.Scaling(Planet, () => Planet.Init(GameLocationsManager.Instance.GetGameItemByID(planet.ID))),
        _ => null,
    };

    public Sequence? CurrencyAnimationSequence(CurrencyUIAdapter adapter) => Shown(Currency)?.CurrencyAnimationSequence(adapter);

    public Sequence? PartAnimationSequence(PartCardUIAdapter adapter) => Shown(Part)?.PartAnimationSequence(adapter);

    public Sequence? SkinAnimationSequence(SkinUIAdapter adapter) => Shown(Skin)?.SkinAnimationCoroutine(adapter);

    public Sequence? StarPassAnimationSequence() => Shown(StarPass)?.StarPassAnimationSequence();

    public void ResetAnimation()
    {
        foreach (var panel in new UIRewardWindowContainerComponent?[] { Currency, Part, Skin, StarPass })
        {
            panel?.Object.Active = false;
            panel?.ResetAnimation();
        }
        Planet?.Object.Active = false;
        FullscreenButton?.Object.Active = false;
    }

    public void ResetObject() => ResetAnimation();

    static T? Shown<T>(T? panel) where T : Component
    {
        panel?.Object.Active = true;
        return panel;
    }
}
