namespace Dunetrekka.Game;

/// <summary>The pictures that only rewards have.</summary>
public static class RewardArt
{
    /// <summary>The card for outfits and planets.</summary>
    public static Sprite CardOfThings => Named("card_things");

    public static Sprite CardOfMoney => Named("card_money");
    public static Sprite Present => Named("present");
    public static Sprite StarPass => Named("star_pass");

    public static Sprite Named(string name) => App.Assets.Sprite("ui/rewards/" + name);
}
