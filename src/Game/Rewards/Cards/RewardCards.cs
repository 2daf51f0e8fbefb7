namespace Dunetrekka.Game;

public static class RewardCards
{
    const float Width = 400;

    /// <summary>A large card with a name above it and a bar or the player's balance below.</summary>
    public static ChestRewardItemComponent AddRewardCard(this Component parent, string name)
    {
        var root = parent.AddCardPlace(name, Width);
        var glow = root.AddBackgroundShine("Glow", 1100);
        var twinkles = root.AddParticles("Shine", ParticleEffects.Twinkle() with { Rate = 9, Size = (0.04f, 0.1f) }, 1100);
        var background = root.AddCardFace("Background", RewardArt.CardOfThings, Width);
        var surroundings = new List<Rect>();

        var card = root.AddRewardPartCard("Part", Width);
        var slider = Around(root, "Bar", -346, 1.3f).AddCardSlider("Cards", CardSliderHeader.Always);
        slider.AddRect("Plate").OnPanel().Pin(At.Center, new(0, 14), new(400, 104)).Object.SiblingIndex = 0;
        var part = card.Object.Add(new BasePartContainerWithSliderUI(card.Picture, card.AddCardText("Quantity"), slider)
        {
            Card = card, PartName = AddName(card),
        });

        var money = root.AddCardPlace("Currency", Width);
        var line = Around(root, "Balance", -320).AddRect("Line");
        line.AddRect("Plate").OnPanel().Pin(At.Center, new(0, -4), new(Width, 128));
        var currency = money.Object.Add(new RewardCurrencyContainerUI(
            money.AddCardPicture("Heap"), money.AddCardText("Quantity", 38), AddName(money), line,
            line.AddLabel("Caption", "", Texts.Count).Pin(At.Center, new(0, 32), new(900, 44)),
            line.AddCountingText("Owned", Texts.BigButton with { Size = 44, Wraps = false }).Pin(At.Center, new(0, -22), new(900, 60)))
        {
            PaintTextToCurrencyColor = true, ShowCurrencyIconInText = true,
        });

        var skin = root.AddSkinPartCell("Skin", Width);
        var face = new RewardFace(background, card.Get<Image>()!, part, currency, skin, root.AddLocationCell("Location", Width),
            root.AddNewFlag().Object.Rect);
        surroundings.AddRange(slider.Object.Rect!, line, skin.SkinName!.Rect);
        return root.Object.Add(new ChestRewardItemComponent(face, part, currency)
        {
            Overlay = root.AddCardFace("Back", RewardArt.Named("card_back"), Width).Object.Add<Group>(),
            Glow = glow, ShineParticles = twinkles, Surroundings = surroundings,
            FlashParticles = [root.AddParticles("Flash", RewardParticles.Burst(36, EmitterShape.Circle(1.5f)), 150)],
            NewText = root.AddLabel("NewText", "", Texts.PopupTitle with { Color = Color.White }).Pin(At.Center, new(0, 372), new(900, 80)),
        });

        Label AddName(Component cell)
        {
            var text = Around(cell, "Title", 305).AddLabel("Name", "", Texts.BigButton with { Color = Color.White }).Sized(1200, 80);
            surroundings.Add(text.Rect);
            return text;
        }
    }

    /// <summary>The header of the bar changes to "Full set", also where it was hidden.</summary>
    internal static Sequence TellFullSet(this CardSliderAnimationUI bar, float fadeSeconds) =>
        bar.GetTextAnimation(fadeSeconds, TextPresets.GetLocalization(InGameText.PART_MAX_PARTS))
            .Insert(fadeSeconds, () => bar.Header?.Object.Active = true);

    /// <summary>Takes the next reward out of a bundle, as the card wants it: money, then parts, clothes and planets.</summary>
    internal static object? TakeNext(this BaseRewardUIAdapter rewards) =>
        Take(rewards.CurrencyRewards) ?? Take(rewards.PartRewards) ?? (object?)Take(rewards.SkinsInfo)?.DataItem
        ?? (Take(rewards.LocationInfo) is { } planet ? GameLocationsManager.Instance.GetGameItemByID(planet.ID) : null);

    /// <summary>Tells the card what the coins for spare cards count up from.</summary>
    internal static void BeginWithCoins(this ChestRewardItemComponent card, int coins) =>
        card.SetReward(new CurrencyUIAdapter(CurrencyItem.ZeroCoins, coins));

    /// <summary>Puts a reward on the card and reveals it where the card stands.</summary>
    internal static Sequence Reveal(this ChestRewardItemComponent card, object reward)
    {
        card.SetRewardItem(reward);
        return card.GetItemSequence(reward, CoreData.BasicUserProgress!.IsNewItemInChest(reward));
    }

    static T? Take<T>(List<T> list) where T : class
    {
        if (list is not [var first, ..]) return null;
        list.RemoveAt(0);
        return first;
    }

    /// <summary>Holds something that slides to the anchored position 0.</summary>
    static Rect Around(Component card, string name, float height, float scale = 1)
    {
        var holder = card.AddRect(name).Pin(At.Center, new(0, height), default);
        holder.Object.LocalScale = new(scale);
        return holder;
    }
}
