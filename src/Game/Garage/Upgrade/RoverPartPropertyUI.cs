using System.Globalization;
using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>One property of a part: its value, what the next level adds, and a tip. A row is used again for other properties.</summary>
public sealed class RoverPartPropertyUI : Component
{
    const float IconScaleDuration = 0.13f, IconMaxScale = 1.3f, UpdateValueDelay = 0.3f, UpdateValueCycleTime = 0.175f,
        UpdateValueMaxScale = 1.3f, MaxUpdateValueScaleCycles = 6, BackgroundColorChangeDuration = 0.8f;

    static readonly Color IconDefaultColor = Colors.Neutral, IconUpgradeAvailableColor = Color.Hex("#7DB52F"),
        DefaultBackgroundColor = Colors.Good.WithAlpha(0), UpgradeAvailableBackgroundColor = Colors.Good.WithAlpha(0.22f);

    readonly Image background, iconBackground, icon;
    readonly Label name, gain;
    readonly TextFieldAnimationUI value;
    readonly RunningShineAnimationUI shine;
    readonly UITipAnchorComponent tip;
    RoverPartProperties partProperty;
    float shownValue;
    string shownPart = "";

    RoverPartPropertyUI(Rect row)
    {
        background = row.AddImage("Ready", Art.Kit("plate_white"), SpriteFit.Sliced).Stretch(new(3));
        shine = row.AddRunningShine("Shine", seconds: 0.6f).Stretch(new(10, 4, 10, 4));
        iconBackground = row.AddRect("Icon").Pin(At.Left, new(20, 0), new(104))
            .AddImage("Ground", Art.Kit("plate_white"), SpriteFit.Sliced).Stretch();
        icon = iconBackground.AddIcon("health", 84).Pin(At.Center);
        var texts = row.AddColumn("Texts", -4, alignment: At.Left).Stretch(new(144, 0, 92, 0));
        name = texts.AddLabel("Name", "", Texts.Label with { Size = 34, Align = At.Left });
        var numbers = texts.AddRow("Numbers", 20);
        value = numbers.AddCountingText("Value", Texts.Number with { Size = 56, Wraps = false });
        gain = numbers.AddLabel("Gain", "", Texts.Number with { Size = 46, Color = Colors.Good, Wraps = false });
        tip = row.AddRoundButton("Tip", "info", size: 72).Pin(At.Right, new(-16, 0))
            .OnClick(OnTipButtonClicked).AddTip(UITip.TipAnchor.UpRight);
    }

    public static Vector2 Size => new(462, 144);

    /// <summary>Whether its pulses make no sound.</summary>
    public bool IsSilent { get; set; }

    public static RoverPartPropertyUI AddTo(Component parent)
    {
        var row = parent.AddRect("Property").Sized(Size.X, Size.Y).OnLightPanel();
        return row.Object.Add(new RoverPartPropertyUI(row));
    }

    public void SetValueImmediately(string partID, RoverPartProperties property, float currentValue, float addingValue, bool isReadyToNextUpgrade)
    {
        var isAboutTurning = property == RoverPartProperties.ToolbarComponent;
        var tools = RoverPartsManager.Instance.GetGameItemByID(partID).NeededMEToolbarComponent;
        if (isAboutTurning && tools.HasFlag(ModelElementToolbarComponents.Rotate)) return;
        Take(partID, property, currentValue);
        value.SetText(isAboutTurning ? "" : currentValue.ToString(CultureInfo.InvariantCulture));
        value.Object.Active = !isAboutTurning;
        ShowOutlook(addingValue, isReadyToNextUpgrade);
        shine.Object.Active = false;
    }

    /// <returns>None when the value stays as it is.</returns>
    public Sequence? GetUpgradeAnimation(
        string partID, RoverPartProperties property, float newCurrentValue, float newAddingValue, bool readyToUpgradeAfterAnimation)
    {
        if (property == RoverPartProperties.ToolbarComponent) return null;
        var old = shownValue;
        var change = newCurrentValue - shownValue;
        if (change == 0 && property == partProperty)
        {
            ShowOutlook(newAddingValue, readyToUpgradeAfterAnimation);
            return null;
        }
        Take(partID, property, newCurrentValue);
        var cycles = Math.Min(Math.Abs(change), MaxUpdateValueScaleCycles);
        var half = UpdateValueCycleTime / 2;
        var step = change > 0 ? 1 : -1;
        value.TextAnimationTime = Math.Max(0, UpdateValueCycleTime * (cycles - 1));

        var show = new Sequence().BoundTo(this).Append(iconBackground.Object.TweenScale(IconMaxScale, IconScaleDuration).Looped(2, yoyo: true));
        var shineStart = show.Duration;
        show.Append(() => shine.Object.Active = true).Append(shine.GetRunningShineAnimation()).Append(() => shine.Object.Active = false);
        if (!readyToUpgradeAfterAnimation || newAddingValue == 0)
            show.Insert(shineStart, iconBackground.TweenColor(IconDefaultColor, IconScaleDuration))
                .Insert(shineStart, background.TweenColor(DefaultBackgroundColor, BackgroundColorChangeDuration));

        var pulses = new Sequence().Append(() => UpdateAddingValue(newAddingValue));
        for (var pulse = 0; pulse < (int)cycles; pulse++)
            pulses.Append(value.Object.TweenScale(UpdateValueMaxScale, half))
                .Append(SoundPulse)
                .Append(value.Object.TweenScale(1, half));
        return show.Insert(shineStart + UpdateValueDelay, pulses)
            .Insert(shineStart + half, value.AnimateText("{0}", (int)(change - step), [(int)(old + step)]));
    }

    public void UpdateAddingValue(float newAddingValue)
    {
        gain.Object.Active = newAddingValue != 0;
        gain.Text = (newAddingValue > 0 ? "+" : "") + newAddingValue.ToString(CultureInfo.InvariantCulture);
    }

    public void OnTipButtonClicked()
    {
        var power = partProperty == RoverPartProperties.Power ? PowerTipOf(PartBlueprints.All[shownPart].Kind) : "";
        tip.RotateStates(TextPresets.GetLocalization($"description_{partProperty}{power}"), "");
    }

    /// <summary>What power means for parts that aren't plain wheels. Their tips are named after the first part of each kind.</summary>
    static string PowerTipOf(PartKind kind) => kind switch
    {
        PartKind.Turbo or PartKind.AutoTurbo or PartKind.TurboBroom => "_part_terra_turbine_basic",
        PartKind.Gyro => "_part_terra_gyroscope_basic",
        PartKind.ChainSaw => "_part_ice_chainsaw",
        PartKind.Gravity => "_part_speedpack_platform",
        PartKind.Nitro => "_part_nitro",
        PartKind.RepairKit => "_part_repair_kit",
        PartKind.Gyroplatform => "_part_acid_gyroplatform",
        PartKind.Exhaust => "_part_exhaust",
        PartKind.Propeller => "_part_acid_propeller",
        _ => "",
    };

    void SoundPulse()
    {
        if (!IsSilent) AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.LevelUp);
    }

    void Take(string partID, RoverPartProperties property, float currentValue)
    {
        shownPart = partID;
        partProperty = property;
        shownValue = currentValue;
        icon.Sprite = SpriteHelperUI.Instance.GetSpriteByAttribute(property);
        name.Text = property == RoverPartProperties.ToolbarComponent
            ? TextPresets.GetLocalization(InGameText.ROVERPARTPROPERTIES_NOT_ROTATE)
            : TextPresets.GetLocalization($"roverpartproperties_{property}");
    }

    void ShowOutlook(float addingValue, bool isReady)
    {
        UpdateAddingValue(addingValue);
        (iconBackground.Color, background.Color) = isReady && addingValue != 0
            ? (IconUpgradeAvailableColor, UpgradeAvailableBackgroundColor)
            : (IconDefaultColor, DefaultBackgroundColor);
    }
}
