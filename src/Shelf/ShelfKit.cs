using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Composes the shelf's pieces, as <see cref="Kit"/> does for the game.</summary>
public static class ShelfKit
{
    /// <summary>A fountain of icons, each with a twinkle, that are pulled to a target.</summary>
    public static CurrencyAccrualParticlesControllerUI AddAccrualParticles(this Component parent, string name, Sprite icon, Rect target)
    {
        var place = parent.AddRect(name);
        var icons = new ParticleSettings
        {
            Sprites = [icon], Size = (64, 88), Lifetime = (1.5f, 1.8f), Speed = (500, 1500), Drag = 5, Rotation = (-20, 20),
            MovesWithObject = true,
        };
        var twinkles = icons with { Sprites = [App.Assets.Sprite("effects/twinkle")], Size = (130, 178) };
        var underlay = place.AddRect("Underlay").Object.Add(new ParticleSystem(twinkles));
        var main = place.AddRect("Icons").Object.Add(new ParticleSystem(icons));
        main.Object.Add<ParticleSystemStoppedReceiver>();
        return place.Object.Add(new CurrencyAccrualParticlesControllerUI
        {
            ParticleSystemTarget = main, ParticleSystemUnderlay = underlay, TargetTransform = target,
            EmitCountConverterCurve = Curve.Linear((1, 1), (5, 5), (100, 16), (5000, 40)), RandomSeed = true, MoveUnderlayParticles = true,
        });
    }

    /// <summary>A level, its bar, and what is about to be added.</summary>
    public static ExpSliderControllerUI AddExpSlider(this Component parent, string name)
    {
        var row = parent.AddRow(name, 16);
        var level = row.AddLabel("Level", "", Texts.Button with { Wraps = false });
        var slider = row.AddTextSlider("Slider", BarColor.White, (bar, text) =>
            new ExpSliderAnimationUI(bar, text, bar.FillRect.AddCrossingShine("RunningShine").Object));
        slider.SetValue(0, 1);
        var toAdd = row.AddLabel("ToAdd", "", Texts.Number with { Color = Colors.Good, Wraps = false });
        return row.Object.Add(new ExpSliderControllerUI(level, slider, toAdd));
    }

    public static ProgressLevelItemUI AddLevelMark(this Component parent, string name)
    {
        var root = parent.AddRect(name).Sized(160, 110);
        var chip = root.AddLevelChip("Level", 1).Pin(At.Top);
        return root.Object.Add(new ProgressLevelItemUI(chip.Label, root.AddLabel("Experience", "", Texts.Label).Dock(Edge.Bottom, 40)));
    }

    /// <summary>It shows money until its pilot is switched on instead.</summary>
    public static ExpRewardItemUI AddExpReward(this Component parent, string name)
    {
        var root = parent.AddRect(name).Sized(220, 290);
        var shine = root.AddImage("Shine", RewardArt.Named("starburst")).Pin(At.Center, default, new(400));
        var arrow = root.AddImage("Arrow", Art.Kit("tooltip_arrow")).Pin(At.Bottom, new(0, -6));
        var open = root.AddPushButton<CustomButton>("Open", Art.Kit("tile"), "button_focus").Stretch(new(0, 0, 0, 20));
        var money = open.AddCurrencyCell("Currency", 200).IgnoringLayout().Pin(At.Center, new(0, 4));
        var pilot = open.AddPilot("Pilot", 220).IgnoringLayout().Pin(At.Center);
        var received = open.AddIcon("check", 84).OnCorner();
        pilot.Object.Active = false;
        var background = open.Body.Get<Image>()!;
        var onAvailable = open.Object.Add(new ExpRewardAvailableAnimationUI(background, money.Object.Rect!));
        return root.Object.Add(new ExpRewardItemUI(open, background, arrow, shine, received.Rect, onAvailable)
        {
            CurrencyContainer = money, SkinContainer = pilot, Tooltip = root.AddChild<TooltipUI>("Tooltip"),
        });
    }

    public static UIQuantityBar AddQuantityBar(this Component parent, string name)
    {
        var plate = parent.AddRow(name, 0, new(20, 0, 20, 2), At.Center).InWell().Sized(height: 48);
        var label = plate.AddLabel("Quantity", "", Texts.Count with { Wraps = false });
        plate.Get<Image>()!.CatchesPointer = false;
        return plate.Object.Add(new UIQuantityBar(label));
    }

    /// <summary>An icon that pops up and then bumps now and then; unseen until its animation is started.</summary>
    public static UINotificationInfo AddNotificationIcon(this Component parent, string name, Sprite icon, float size = 84)
    {
        var place = parent.AddRect(name).Sized(size, size);
        var image = place.AddPicture("Icon", icon, size);
        place.Object.LocalScale = Vector2.Zero;
        return place.Object.Add(new UINotificationInfo(image, image.Object.Add<ScaleAndRotateBumpAnimationUI>()));
    }

    /// <summary>Strokes of light that run around the edge of its parent.</summary>
    public static FourLineBorderAnimation AddTracedBorder(this Component parent, string name, Color color)
    {
        const float Thickness = 18;
        var border = parent.AddRect(name).IgnoringLayout().Stretch();
        return border.Object.Add(new FourLineBorderAnimation(Add(At.Top), Add(At.Right), Add(At.Bottom), Add(At.Left)));

        Rect Add(Vector2 edge)
        {
            var stroke = border.AddImage("Stroke", Art.Kit("border_stroke")).Colored(color);
            stroke.Rect.Set(edge, edge, At.Center, default, new(Thickness));
            stroke.Object.LocalScale = Vector2.Zero;
            return stroke.Rect;
        }
    }
}
