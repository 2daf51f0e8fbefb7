namespace Dunetrekka.Game;

partial class CompanyMissionGroupUI
{
    const float SeparatorWidth = 4;

    readonly List<Picture> separators = [];
    CustomButton company = null!, info = null!;
    Label title = null!, progress = null!, finishedText = null!;
    Image picture = null!, frame = null!;
    Group icon = null!, availableGroup = null!, finishedGroup = null!;
    Stack row = null!;
    Animator animator = null!;

    public static CompanyMissionGroupUI AddTo(Component parent)
    {
        var root = parent.AddRect("Campaign").Sized(640, 540);
        var block = new CompanyMissionGroupUI();
        block.Compose(root);
        return root.Object.Add(block);
    }

    void Compose(Rect root)
    {
        const float Breath = 0.025f, BreathSeconds = 1.4f;
        company = root.AddPushButton<CustomButton>("Company", Art.Kit("tile"), "button_focus").Stretch();
        var face = company.Body.AddRect("Face").IgnoringLayout().Stretch();
        picture = face.AddImage("Picture", null).Pin(At.Top, new(0, -28), new(584, 328));
        icon = picture.Object.Add<Group>();

        availableGroup = face.AddRect("Available").Dock(Edge.Bottom, 176, new(28, 0, 28, 8)).Object.Add<Group>();
        title = availableGroup.AddLabel("Title", "", Texts.PopupTitle with { Align = At.Left }).Pin(At.TopLeft, new(4, -12), new(340, 80));
        progress = availableGroup.AddLabel("Count", "", Texts.PopupTitle with { Color = Colors.Reward, Wraps = false })
            .Pin(At.Center, new(140, 36), new(130, 80));
        info = availableGroup.AddSmallRoundButton("Info", "info").Pin(At.TopRight, new(-4, -22));
        (row, frame) = availableGroup.AddSegmentedBar(584);
        row.Pin(At.Bottom, new(0, 34));

        var stamp = face.AddColumn("Finished", 96).Pin(At.Center, new(0, -24));
        finishedGroup = stamp.Object.Add(new Group { CatchesPointer = false });
        stamp.AddIcon("check", 200);
        finishedText = stamp.AddLabel("Text", "", Texts.PopupTitle with { Color = Colors.Good }).Sized(560, 120);

        animator = root.Object.Add(new Animator { Enabled = false }).Add(new("Blink", BreathSeconds, Breathe) { Loops = true });

        void Breathe(float share) => root.Object.LocalScale = new(1 + Breath * (1 - MathF.Cos(share * MathF.Tau)) / 2);
    }
}
