using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>A numbered stop on a campaign's path: locked, done, or pulsing as the one to drive.</summary>
public sealed class MissionButtonUI : Component
{
    const float Size = 132, PulseScale = 1.075f, PulseSeconds = 0.35f;

    static readonly Color DoneColor = Color.Hex("#E4FFD2"), AvailableColor = Color.White;

    CustomButton button = null!;
    Label number = null!;
    Image defaultBackground = null!, currentBackground = null!;
    SceneObject circle = null!, padlock = null!, route = null!, doneMark = null!;
    Tween? pulse;
    bool isCurrent;

    public bool IsCompleted { get; private set; }

    /// <summary>Begins with the first click while its mission is the one to drive.</summary>
    public Observable<Unit> OnMissionClick => button.Clicks.SkipWhile(_ => !isCurrent);

    public static MissionButtonUI AddTo(Component parent)
    {
        var root = parent.AddRect("Mission");
        root.Set(At.Left, At.Left, At.Center, default, new(Size));
        var circle = root.AddRect("Circle").Stretch();
        var button = circle.AddPushButton<CustomButton>("Go", Art.Kit("round_neutral"), "round_focus").Stretch();
        var face = button.Body.AddRect("Face").IgnoringLayout().Stretch();
        return root.Object.Add(new MissionButtonUI
        {
            button = button, circle = circle.Object, defaultBackground = button.Body.Get<Image>()!,
            currentBackground = face.AddImage("Current", Art.Kit("round_primary")).Stretch(),
            number = face.AddLabel("Number", "", Texts.BigButton).Stretch(new(0, 0, 0, 12)),
            padlock = face.AddIcon("lock", 60).Pin(At.Center, new(0, 6)).Object,
            route = face.AddIcon("play", 30).Pin(At.Right, new(-10, 6)).Object,
            doneMark = face.AddIcon("check", 56).Pin(At.TopRight, new(8, 8)).Object,
        });
    }

    /// <param name="num">From 0.</param>
    public void Initialize(int num, GameMissionDataItem mission, bool isLast)
    {
        StopPulse();
        var record = CampaignProgress.RecordOf(mission);
        IsCompleted = record is { IsCompleted: true };
        isCurrent = record is { IsCompleted: false };
        number.Text = TextFormatter.FormatNumber(num + 1);
        route.Active = !isLast;
        padlock.Active = record is null;
        number.Object.Active = record is not null;
        doneMark.Active = IsCompleted;
        button.Face = Art.Kit(IsCompleted ? "round_secondary" : "round_neutral");
        defaultBackground.Enabled = !isCurrent;
        currentBackground.Enabled = isCurrent;
        number.Color = defaultBackground.Color = IsCompleted ? DoneColor : AvailableColor;
        if (isCurrent) pulse = circle.TweenScale(PulseScale, PulseSeconds).Looped(yoyo: true);
    }

    protected override void OnDisabled() => StopPulse();

    void StopPulse()
    {
        pulse?.Kill();
        circle.LocalScale = Vector2.One;
    }
}
