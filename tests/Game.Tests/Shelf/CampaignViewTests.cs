using System.Numerics;
using Dunetrekka.Gallery;
using R3;

namespace Dunetrekka.Game.Tests.Shelf;

public sealed class CampaignViewTests : IDisposable
{
    readonly TestRun run = new();
    readonly Canvas canvas;

    public CampaignViewTests()
    {
        Winner.Begin();
        canvas = App.Scenes.Active.AddCanvas("Canvas");
    }

    static GameLocationDataItem Terra => GameLocationsManager.Instance.GetGameItemByID("l1");

    static List<GameMissionDataItem> Missions => Terra.CompanyMissions;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(1, new[] { 0 })]
    [InlineData(5, new[] { 0, 1, -1, 1, 0 })]
    public void A_path_zigzags_around_its_middle_and_its_dots_lead_from_button_to_button(int count, int[] sides)
    {
        var path = PlanetPathControllerUI.AddTo(canvas, 1800);
        path.Init(Missions);
        path.Init(Missions[..count]);
        Vector2[] places = [.. path.MissionButtons.Select(button => button.Object.LocalPosition)];
        Assert.Equal(sides, places.Select(place => Math.Sign(place.Y)));
        Assert.Equal(0, places[0].X + places[^1].X, 0.01f);

        var pieces = path.Object.GetAllBelow<NextMissionPathUI>();
        Assert.Equal(count - 1, pieces.Count);
        foreach (var (i, piece) in pieces.Index())
            Assert.Equal(path.MissionButtons[i + 1].Object.Rect!.Width / 2,
                Vector2.Distance(path.Object.WorldToLocal(piece.Object.Rect!.WorldPoint(At.Right)), places[i + 1]), 0.1f);
    }

    [Fact]
    public void Only_the_mission_to_drive_pulses_and_begins_to_tell_of_clicks()
    {
        JourneyExhibits.Complete(2);
        var path = PlanetPathControllerUI.AddTo(canvas, 1800);
        var clicked = new List<int>();
        path.Init(Missions);
        run.Host.StepSeconds(0.2);
        Assert.Single(path.Object.Tree(), piece => piece.Name == "Circle" && piece.LocalScale.X > 1);
        foreach (var (i, button) in path.MissionButtons.Index())
        {
            button.OnMissionClick.Subscribe(_ => clicked.Add(i));
            run.Host.Click(button.Object.Position);
        }
        Assert.Equal([2], clicked);
    }

    [Theory]
    [InlineData(-1, "0/8", "llllllll")]
    [InlineData(3, "3/8", "fffcllll")]
    public void Both_bars_share_their_width_by_length_and_colour_each_mission(int completed, string text, string colours)
    {
        JourneyExhibits.Complete(completed);
        var bar = PlanetProgressControllerUI.AddTo(canvas, 900);
        var block = CompanyMissionGroupUI.AddTo(canvas);
        bar.SetProgress(Missions);
        block.Initialize(GameLocationsManager.Instance.GetGameItemByID("l6"));
        block.Initialize(Terra);
        run.Host.Step();
        foreach (var view in new Component[] { bar, block })
        {
            var segments = view.Object.GetAllBelow<PlanetProgressItemUI>();
            var row = segments[0].Object.Parent!.Rect!;
            Assert.Equal((text, colours), (CountOf(view), ColoursOf(view)));
            Assert.InRange(row.WorldArea.Max.X - segments[^1].Rect.WorldArea.Max.X, 1, 12);
            Assert.Equal(Missions[^1].Length / (double)Missions[0].Length, segments[^1].Rect.Width / segments[0].Rect.Width, 0.01);
        }
        Assert.Equal(0, Stamp(block).Alpha);
    }

    [Fact]
    public void The_end_of_a_planet_counts_the_last_mission_again_and_stamps_the_tile()
    {
        JourneyExhibits.Complete(8);
        var bar = PlanetProgressControllerUI.AddTo(canvas, 900);
        var block = CompanyMissionGroupUI.AddTo(canvas);
        var calls = 0;
        bar.SetProgress(Missions);
        bar.GetLastSegmentBlinkAnimation(Missions);
        block.ShowEndLocationAnimation(Terra, () => calls++);
        Assert.All<Component>([bar, block], view => Assert.Equal(("7/8", "fffffffc"), (CountOf(view), ColoursOf(view))));
        run.Host.StepSeconds(3.7);
        Assert.All<Component>([bar, block], view => Assert.Equal(("8/8", "ffffffff"), (CountOf(view), ColoursOf(view))));
        Assert.Equal((1, Vector2.One, 0), (Stamp(block).Alpha, Stamp(block).Object.LocalScale, calls));
        run.Host.StepSeconds(0.3);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_tile_explains_itself_once()
    {
        var block = CompanyMissionGroupUI.AddTo(canvas);
        block.Initialize(Terra);
        foreach (var tips in new[] { 1, 0 })
        {
            run.Host.StepSeconds(1);
            run.Host.Click(block.Object.Tree().First(piece => piece.Name == "Info").Rect!.WorldCenter);
            run.Host.StepSeconds(1);
            Assert.Equal(tips, App.Scenes.FindAll<UITip>().Count());
            UIManager.Instance.CloseTips();
        }
    }

    [Fact]
    public void An_optional_mission_is_heard_once_while_it_is_open_and_its_window_listens()
    {
        var button = UIOptionalMission.AddTo(canvas);
        var window = new CompositeDisposable();
        var heard = new List<InGameEvents>();
        button.OnMissionClick += (_, season) => heard.Add(season);
        Assert.Throws<InvalidOperationException>(() => button.SetButton(UserActivityGameState.Farming, window, InGameEvents.None));
        button.SetButton(UserActivityGameState.Farming, window, InGameEvents.xmas_2020);
        foreach (var state in new[] { UIOptionalMission.State.Locked, UIOptionalMission.State.Hide, UIOptionalMission.State.Normal })
        {
            button.SetState(state);
            run.Host.Step();
            run.Host.Click(button.Object.Position);
        }
        window.Clear();
        run.Host.Click(button.Object.Position);
        Assert.Equal([InGameEvents.xmas_2020], heard);
    }

    [Theory]
    [InlineData(new[] { true, false, true }, 360)]
    [InlineData(new[] { true, true, true }, 1660)]
    public void The_profile_strip_scrolls_to_the_first_reward_that_waits(bool[] received, float expected)
    {
        var strip = ProfileProgressWindowGroup.AddTo(canvas, received.Length);
        foreach (var (reward, isReceived) in strip.Rewards.Zip(received)) reward.IsReceived = isReceived;
        strip.Open();
        strip.Open();
        strip.InstanceRewards();
        Assert.Equal(expected, strip.AutoScrollPosition);
        var level = Assert.Single(strip.Object.GetAllBelow<ProgressLevelItemUI>());
        Assert.Equal(["1", ""], level.Object.GetAllBelow<Label>().Select(label => label.Text));
    }

    static Group Stamp(Component block) => block.Object.GetAllBelow<Group>().First(group => group.Object.Name == "Finished");

    static string CountOf(Component view) => view.Object.GetAllBelow<Label>().First(label => label.Object.Name == "Count").Text;

    /// <summary>A letter for each segment: finished, current or locked.</summary>
    static string ColoursOf(Component view) => string.Concat(view.Object.GetAllBelow<PlanetProgressItemUI>()
        .Select(segment => segment.MainImage.Color.ToHex())
        .Select(colour => colour == Colors.Good.ToHex() ? 'f' : colour == Colors.Primary.ToHex() ? 'c' : 'l'));
}
