using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The small pieces that many windows share, with buttons that play them again.</summary>
static class WidgetExhibits
{
    public static void Marks()
    {
        var all = Stand.MakeColumn(56);
        var marks = all.AddRow("Marks", 72);
        AddMark(marks, "New and free", new(true, true, 3));
        AddMark(marks, "Free", new(false, true, 3));
        AddMark(marks, "A count", new(false, false, 3));
        AddMark(marks, "No exact count", new(false, false, 3), isExact: false);
        var told = AddMark(marks, "With its tip", new(false, false, 0));
        told.Tip = told.Object.Add(new UITipAnchorComponent { Body = InGameText.DAILY_DEALS });
        told.AllowTip = true;
        told.Object.GetAbove<Button>()!.Clicked += () => told.SetActiveMark(hasNew: !told.Tip.IsShowing, hasFree: false, hasAny: true);

        var small = all.AddRow("Small", 56);
        var icon = small.Captioned("Notification", at => at.AddNotificationIcon("Icon", Art.Icon("cargo")));
        icon.CreateAnimation();
        AddReplay(small, "Again", () =>
        {
            icon.ClearAnimation();
            icon.CreateAnimation();
        });
        AddReplay(small, "Turn it", () => icon.AnimationWithChangeSprite(Art.Icon(App.Random.Next(2) == 0 ? "coin" : "gift")).Play());
        small.Captioned("Reached", at => at.AddStarRoadMarker("Marker")).Init(0);
        small.Captioned("Locked", at => at.AddStarRoadMarker("Marker")).Init(160);
        small.Captioned("Quantity", at => at.AddQuantityBar("Quantity")).SetQuantity("×25");
        var flash = small.Captioned("One effect", at => at.AddIcon("coin", 84)).Object.Add(new UIMaterialPropertyHandler(EffectValue.Flash));
        AddReplay(small, "Flash", () => flash.DOValue(1, 0.2f).Looped(2, yoyo: true));

        var talk = all.AddRow("Talk", 56, new(200, 200, 0, 0));
        var mouth = talk.AddIcon("pilot", 140).AddRect("Mouth").Pin(At.Top, default, default);
        var speech = mouth.AddView("Speech", new BubbleSpeechViewUI { OpenPrependInterval = 0.2f });
        speech.SetInfo("Captain Rusty", "More wheels! There is no such thing as too many wheels.");
        speech.Open();
        AddReplay(talk, "Speak or hush", () =>
        {
            if (speech.IsActive) speech.Close();
            else speech.Open();
        });
    }

    public static void Sliders()
    {
        var all = Stand.MakeColumn(48);
        var plain = all.AddRow("Plain", 48);
        var number = plain.Captioned("Counting text", at => at.AddCountingText("Number", Texts.Button).Sized(160));
        plain.Captioned("With text", at => at.AddTextSlider("Slider", BarColor.Teal)).SetValue(25, 20);
        var animated = plain.Captioned("Animated", at => at.AddAnimatedSlider("Slider", BarColor.Orange));
        AddReplay(plain, "Count", () =>
        {
            number.AnimateText("+{0}", 250, [0]);
            number.PlayAnimateTextAudio(250);
            animated.SetValue(2, 20);
            animated.SetAnimatedValue(2, 15, 20);
        }, playsNow: true);

        (string Name, int Have, int Gain, int Need)[] changes =
        [
            ("Below the maximum", 2, 5, 10), ("Up to it", 6, 4, 10), ("Past it", 8, 5, 10), ("Spending", 13, -10, 10),
            ("Top level", 4, 3, -1),
        ];
        foreach (var (name, have, gain, need) in changes)
        {
            var row = all.AddRow(name, 96, new(40, 0, 0, 0));
            CardSliderAnimationUI[] sliders =
            [
                row.AddCardSlider("Plain"), row.AddCardSlider("Headed", CardSliderHeader.Always), row.AddCardSlider("Shop", isShop: true),
            ];
            AddReplay(row, name, () =>
            {
                foreach (var (index, slider) in sliders.Index())
                {
                    slider.SetValue(have, need, (RarityType)index);
                    slider.SetAnimatedValue(have, gain, need).Delayed(0.5f);
                }
            }, playsNow: true);
        }
    }

    public static void Countdowns()
    {
        TimeManager.Instance.GenerateMissionsResetTimers();
        var all = Stand.MakeColumn();
        int[] seconds = [200_000, 86_403, 3_603, 63, 4];
        var timers = seconds.Select(_ => all.AddTimer("Timer", Texts.Number)).ToList();
        var news = all.AddLabel("News", "", Texts.Section);
        timers[^1].TimerExpired += () => news.Text = "Expired";
        AddReplay(all, "Wind them up", () =>
        {
            news.Text = "Running";
            foreach (var (timer, left) in timers.Zip(seconds))
                timer.SetTime(TimeManager.Instance.RealUtcTime.AddSeconds(left), timer == timers[0] ? "Ends in" : "");
        }, playsNow: true);
    }

    public static void Flips()
    {
        Workshop.Stock();
        var catalogue = RoverPartsManager.Instance;
        var parts = catalogue.GetAllItemsID().Select(catalogue.GetGameItemByID).DistinctBy(part => part.Rarity).ToList();
        var all = Stand.MakeStage(Colors.Row).AddRow("Exhibit", 200).Pin(At.Center);

        var pack = all.AddColumn("Pack", 24);
        var border = pack.AddImage("Border", SpriteHelperUI.Instance.GetPartRarityBorder(parts[0].Rarity), SpriteFit.Sliced).Sized(280, 280);
        var picture = border.AddPicture("Part", parts[0].IconModelElement, 200);
        var title = pack.AddLabel("Rarity", "", Texts.Section with { Color = Color.White }).Sized(height: 48);
        var flips = pack.Object.Add(new UISpriteRotationAnimation(picture, border, title) { FixedBorder = false });
        flips.SetParts(parts);
        AddReplay(pack, "Next part", () => flips.GetSpriteRotationSequence(), playsNow: true);

        var reward = all.AddColumn("Reward", 24);
        var place = reward.AddRect("Place").Sized(400, 400);
        var glow = place.AddBackgroundShine("Glow", 640);
        place.AddPartCard("Card", RarityType.Epic, parts[0].IconModelElement).Count = "×5";
        AddReplay(reward, "Flare and fade", () => glow.GetAnimationSequence(isIdleEnding: false, isAnimToDefault: false));
        AddReplay(reward, "Flare and stay", () => glow.GetAnimationSequence(false, true).OnComplete(glow.PlayIdleLoopAnim), playsNow: true);

        var arrow = all.Captioned("Upgrade arrow", at => at.AddUpgradeArrow("Arrow", 84));
        arrow.GetArrowPointerAnimation().Looped();
    }

    public static void Catalogue()
    {
        var sprites = SpriteHelperUI.Instance;
        var all = Stand.MakeStage(Colors.Rim).AddColumn("Catalogue", 16).Pin(At.Center);
        var currencies = Enum.GetValues<CurrencyTypes>();
        var rarities = Enum.GetValues<RarityType>();
        AddRow(220, [.. currencies.Select(sprites.GetRewardSprite), .. currencies.Select(sprites.GetRewardSpriteSmallPack)]);
        AddRow(220, [.. Enum.GetValues<ChestType>().Select(chest => sprites.GetChestSprite(chest)), sprites.RewardSkin]);
        AddRow(200, [.. rarities.Select(sprites.GetPartRarityBorder)]);
        AddRow(100, [.. currencies.Select(sprites.GetCurrencyImage), .. rarities.Select(sprites.GetSpriteSliderCardRarity).Distinct()]);
        AddRow(100, [.. sprites.AllSprites, sprites.ConnectionMarkSprite, sprites.RedFlag, sprites.GreenFlag]);

        void AddRow(float size, Sprite?[] pictures)
        {
            var row = all.AddRow("Row", 16);
            foreach (var picture in pictures.OfType<Sprite>())
                row.Captioned(Path.GetFileName(picture.Name), at => at.AddPicture("Picture", picture, size));
        }
    }

    static NotificationMark AddMark(Component row, string caption, News news, bool isExact = true)
    {
        var button = row.Captioned(caption, at => at.AddRoundButton("Button", "shop", size: 120));
        var mark = button.AddBadge("Mark", showExactAmount: isExact).OnCorner(new(-8, -8));
        mark.Refresh(news);
        return mark;
    }

    static void AddReplay(Component row, string text, Action play, bool playsNow = false)
    {
        row.AddButton(text, ButtonColor.Secondary, text).OnClick(play);
        if (playsNow) play();
    }

    sealed record News(bool HasNew, bool HasFree, int TargetsCount) : INotifier;
}
