namespace Dunetrekka.Game;

/// <summary>A part that is found on a planet. A click shows it at its top level, or names the planet while that is locked.</summary>
public sealed class BasePartCardUI(PartCard face, Image rarityLock, ParticleSystem legendary)
    : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IPointerClick
{
    const float PressedScale = 1.15f, PressSeconds = 0.1f, HoverLight = 0.1f;

    RoverPartDataItem part = null!;
    bool isUnlocked;
    string planetName = "";
    Tween? press;

    public static BasePartCardUI AddTo(Component parent, string name, float width)
    {
        var face = parent.AddPartCard(name, width: width);
        var rarityLock = face.AddImage("RarityLock", null, SpriteFit.Sliced).Stretch();
        var legendary = face.AddParticles("Legendary", ParticleEffects.Twinkle(), width);
        return face.Object.Add(new BasePartCardUI(face, rarityLock, legendary));
    }

    public void Initialize(RoverPartDataItem partDataItem, bool isUnlockedLocation, string planetLocalizedName)
    {
        part = partDataItem;
        isUnlocked = isUnlockedLocation;
        planetName = planetLocalizedName;
        var isOwned = CoreData.BasicUserProgress!.RoverParts.Value.ContainsKey(part.ID);
        face.Part = part.IconModelElement;
        face.Rarity = part.Rarity;
        face.IsLocked = !isOwned;
        rarityLock.Sprite = SpriteHelperUI.Instance.GetPartRarityBorder(part.Rarity);
        rarityLock.Object.Active = !isOwned && part.Rarity != RarityType.Common;
        legendary.Object.Active = isOwned && part.Rarity == RarityType.Legendary;
        legendary.Play();
    }

    public void OnPointerDown(PointerEvent news) => ScaleTo(PressedScale, Ease.OutBack);

    public void OnPointerUp(PointerEvent news) => ScaleTo(1, Ease.OutQuad);

    public void OnPointerEnter(PointerEvent news) => Get<Image>()!.Effects = new(Flash: HoverLight);

    public void OnPointerExit(PointerEvent news)
    {
        Get<Image>()!.Effects = default;
        ScaleTo(1, Ease.OutQuad);
    }

    public void OnPointerClick(PointerEvent news)
    {
        if (!news.IsPrimary) return;
        if (isUnlocked)
            UIManager.Instance.OpenWindow(UiWindows.PartProgression, new ConstructorPartWindowConfig
            {
                ModelElement = part.ModelElement, UpgradeWindowState = UpgradeWindowState.PlanetMenu, LocationName = planetName,
            });
        else TellPlanet();
    }

    protected override void OnDisabled() => Object.GetAbove<UIManager>()?.CloseTips();

    void TellPlanet()
    {
        var group = Object.GetOrAdd<Group>();
        UIManager.Instance.CloseTips();
        UIManager.Instance.ShowTip(Object.Rect!.WorldCenter, new()
        {
            TipAnchor = UITip.TipAnchor.Down, IsFullscreenTransparentButton = true,
            BodyText = TextPresets.GetLocalization(InGameText.PART_OPEN_PLANET, planetName),
            TipStateChanged = tip => group.CatchesPointer = tip.State == UITipEntity.UITipEntityState.Closed,
        });
        group.CatchesPointer = false;
    }

    void ScaleTo(float scale, Ease ease)
    {
        press?.Kill();
        press = Object.TweenScale(scale, PressSeconds).Eased(ease).InRealTime();
    }
}
