namespace Dunetrekka.Game;

/// <summary>The pieces of a card that can show any reward.</summary>
/// <param name="RarityFrame">Covers the background while a part is shown.</param>
public sealed record RewardFace(
    Image Background, Image RarityFrame, BasePartContainerUI Part, BaseCurrencyContainerUI Currency, BaseSkinPartContainerUI Skin,
    BaseLocationContainerUI? Location, Rect? NewMark);
