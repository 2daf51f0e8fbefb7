using Dunetrekka.Gallery;
using Dunetrekka.Game.Tests.UI;

namespace Dunetrekka.Game.Tests;

public class GalleryTests
{
    [Fact]
    public void The_gallery_opens_what_is_clicked_in_its_filtered_list()
    {
        using var run = new TestRun(() => Browser.Open(Exhibits.Find("buttons")!, isListOpen: true));
        run.Host.Step(3);
        var list = App.Scenes.FindAll<ScrollList>().Single();

        App.Interface.Selected = App.Scenes.FindAll<TextInput>().Single();
        run.Host.Step();
        App.Input.Type("card");
        run.Host.Step(2);
        Assert.Equal(["Interface kit", "cards"], from row in list.Rows.Object.Children where row.Active select row.Name);

        run.Host.Click(list.Rows.Object.Find("cards")!.Rect!.WorldCenter);
        run.Host.Step(3);
        Assert.Equal("cards", Assert.Single(App.Scenes.Loaded).Name);

        run.Host.Press(Key.Escape);
        Assert.False(list.Object.ActiveInTree);
    }

    public static TheoryData<string> ExhibitNames =>
        [.. Exhibits.Groups.SelectMany(group => group.Exhibits).Select(exhibit => exhibit.Name)];

    [Theory, MemberData(nameof(ExhibitNames))]
    public void Every_exhibit_runs_without_errors(string name)
    {
        var log = new List<string>();
        using var run = new TestRun(() =>
        {
            App.Log.Written += (_, line) => log.Add(line);
            Browser.Open(Exhibits.Find(name)!, isListOpen: false);
        });
        run.Host.Step(120);
        Assert.DoesNotContain(log, line => line.Contains("not found tag"));
        Assert.Empty(Reach.Faults());
    }
}
