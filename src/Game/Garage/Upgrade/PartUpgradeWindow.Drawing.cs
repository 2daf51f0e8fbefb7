using System.Globalization;
using R3;
using static Dunetrekka.Game.TextPresets;

namespace Dunetrekka.Game;

public sealed partial class PartUpgradeWindow
{
    /// <summary>The slider takes −1 for the top level.</summary>
    int SliderMaximum => CurrentPartUpgradeCardPrice > 0 ? CurrentPartUpgradeCardPrice : -1;

    /// <summary>Draws what doesn't depend on the level, and follows the level from now on.</summary>
    public void UnwrapPartData()
    {
        SetInteractableButtons(true);
        shine.SetIcon(Part.IconModelElement);
        popup.Title = IsPackage ? GetLocalization(InGameText.PART_NAME_PP) : GetLocalization(Part.LocalizationName);
        planet.Object.Active = IsPlanetMenu;
        planet.Text = GetLocalization(InGameText.PART_OPEN_PLANET, config!.LocationName.ToUpperInvariant());
        extra.Object.Active = Parts.TryGetExtraProperties(Part.ID, out _);
        if (extra.Object.Active) FollowExtra();
        Listen(progress.Level, () =>
        {
            UnwrapLevelDependedData();
            openWindowType = NextLevelBringsCopy ? OpenWindowType.UpgradeWithoutAnim : OpenWindowType.Upgrade;
        });
    }

    public void UnwrapRarityData()
    {
        var color = ColorPresets.GetShadowColorByPartRarity(Part.Rarity);
        shine.Tint(color);
        rarityGlow.Color = downshine.Color = color;
    }

    public void UnwrapLevelDependedData()
    {
        cards.Object.Active = IsOwnedPart;
        if (!IsOwnedPart) copies.Object.Active = false;
        else if (openWindowType != OpenWindowType.UpgradeWithoutAnim) DrawPartCount();
        DrawCardLevel(isMaxLevel: !CanRise);
        DrawUpgradeButton();
        CutShow();
        if (openWindowType == OpenWindowType.Upgrade)
        {
            PlayUpgrade();
            return;
        }
        UpdateCardsSlider();
        UpdatePartProperties(withAnimation: false);
        DrawPartLevelValue(CurrentPartLevel);
    }

    /// <returns>The rows' animations one after the other; none without animation.</returns>
    public Sequence? UpdatePartProperties(bool withAnimation)
    {
        var all = withAnimation ? new Sequence() : null;
        var moving = 0;
        var shown = RoverPartsManager.GetOrderedProperties(Parts.GetProperties(Part.ID, excludeHidden: true)).Where(IsShown);
        CollectionInstantiator.Update(properties, shown, (RoverPartPropertyUI row, RoverPartProperties property) =>
        {
            var current = MathF.Round(ValueOf(property, CurrentPartLevel), 1);
            var gain = CanRise ? MathF.Round(ValueOf(property, CurrentPartLevel + 1) - current) : 0;
            if (all is null) row.SetValueImmediately(Part.ID, property, current, gain, IsEnoughCardsToUpgrade);
            else if (row.GetUpgradeAnimation(Part.ID, property, current, gain, IsEnoughCardsToUpgrade) is { } animation)
                all.Insert(DelayBetweenPropertyUpdate * moving++, animation);
        });
        return all;

        float ValueOf(RoverPartProperties property, int atLevel) =>
            property == RoverPartProperties.Timer && ITrack.Current?.BombTimer is { } seconds
                ? seconds
                : Parts.GetPropertyValue(Part.ID, property, atLevel);

        bool IsShown(RoverPartProperties property) => property == RoverPartProperties.ToolbarComponent
            ? !Part.NeededMEToolbarComponent.HasFlag(ModelElementToolbarComponents.Rotate)
            : ValueOf(property, CurrentPartLevel) != 0;
    }

    public void DrawCardLevel(bool isMaxLevel)
    {
        var next = progress.NextLevelToIncrementCount;
        upgrade.Object.Active = !isMaxLevel;
        nextCopy.Object.Active = !isMaxLevel && next > 0;
        nextCopy.Text = GetLocalization(InGameText.NEXT_LEVEL_INC_PART_COUNT, next + 1);
    }

    public void DrawPartLevelValue(int level)
    {
        levelText.Text = GetLocalization(InGameText.CURRENT_LEVEL, level + 1);
        DrawPartModifiers();
    }

    public void DrawPartModifiers()
    {
        modifier.Object.Active = Parts.HasPropertyMultiplier(Part.ID);
        if (Parts.GetAllPropertyMultipliersValues(Part.ID, out var increment, CurrentPartLevel) is not { } values) return;
        if (values.Length > 0) modifierHeader.Text = GetLocalization("multiplier_header_" + Part.ID, [.. values.Select(value => Percent(value))]);
        modifierNote.Object.Active = !IsPartReachMaxLevel;
        modifierNote.Text = GetLocalization(InGameText.MULTIPLIER_PER_LEVEL, Percent(increment), progress.Level.Value + 2);

        static string Percent(double share) => Math.Abs(share * 100).ToString("0", CultureInfo.InvariantCulture);
    }

    public void DrawPartCount()
    {
        var most = Parts.PartMaxCount(Part.ID);
        copies.Object.Active = most > 1;
        copiesLabel.Text = GetLocalization(InGameText.PART_COUNT);
        copiesValue.Text = (IsPlanetMenu ? most : progress.Count.Value).ToString();
    }

    public void DrawUpgradeButton()
    {
        upgrade.TextNeededCoins = CurrentPartUpgradeCurrencyPrice.GetFormattedValue(IconAlignPosition.Right);
        upgrade.Get<MainButton>()!.Enabled = MainButton.MaySpend(CurrentPartUpgradeCurrencyPrice);
        upgrade.SetIsEnoughCoinsState(NeededCoinsToUpgrade == 0);
        upgrade.SetInteractableState(IsEnoughCardsToUpgrade);
    }

    public void UpdateCardsSlider() => cards.SetValue(PartFreeCards, SliderMaximum, Part.Rarity);

    void FollowExtra()
    {
        var price = CurrentPartExtraCurrencyPrice;
        extraHeader.Text = GetLocalization("extra_header_" + Part.LocalizationName);
        extraDescription.Text = GetLocalization("extra_description_" + Part.LocalizationName);
        extraLevelText.Text = GetLocalization(InGameText.EXTRA_PROPERTY_LEVEL_REQUIREMENT, Parts.PartMaxLevel(Part.ID) + 1);
        buyExtra.TextNeededCoins = price.GetFormattedValue(IconAlignPosition.Right);
        Listen(progress.Level.CombineLatest(progress.Extra, (_, isBought) => isBought), isBought =>
        {
            buyExtra.Object.Active = IsExtraForSale;
            extraLevel.Object.Active = !IsPartReachMaxLevel;
            extraBought.Object.Active = isBought;
        });
        Listen(CurrencyManager.GetCurrency(price.CurrencyType).Balance, () => buyExtra.SetIsEnoughCoinsState(NeededCoinsToExtra == 0));
    }
}
