using R3;
using static Dunetrekka.Game.CollectionInstantiator;

namespace Dunetrekka.Game.Tests.UI;

public class CollectionInstantiatorTests
{
    readonly List<string> heard = [];

    static Stack Column() => App.Scenes.Active.AddCanvas("Canvas").AddColumn("Shelf");

    static Label AddItem(Component list) => list.AddLabel("Item", "");

    static void Write(Label label, string text) => label.Text = text;

    /// <summary>The texts of the children, with a dash for each that is switched off.</summary>
    static string Shown(Stack list) => string.Concat(list.Object.Children.Select(child => child.Active ? child.Get<Label>()!.Text : "-"));

    static string[] Letters(string word) => [.. word.Select(letter => $"{letter}")];

    IDisposable Connect(Label label, string text)
    {
        label.Text = text;
        heard.Add("+" + text);
        return Disposable.Create(() => heard.Add("-" + text));
    }

    [Fact]
    public void A_refresh_reuses_the_items_and_leaves_other_children_alone()
    {
        using var run = new TestRun();
        var list = Column();
        var header = list.AddLabel("Header", "#");
        list.WithItems(AddItem);

        var first = Refresh("abc", "#abc");
        Assert.Equal(["Item(Clone)", "Item(Clone)0", "Item(Clone)1"], first.Select(label => label.Object.Name));
        Assert.Empty(Refresh("", "#---"));
        Assert.Equal(first[..2], Refresh("de", "#de-"));
        Assert.Equal(first, Refresh("fghi", "#fghi")[..3]);

        Label[] Refresh(string word, string expected)
        {
            var views = CollectionInstantiator.Update<Label, string>(list, Letters(word), Write, [header]);
            Assert.Equal(expected, Shown(list));
            return views;
        }
    }

    [Fact]
    public void An_item_is_composed_for_its_container_and_comes_to_life_when_it_is_whole()
    {
        using var run = new TestRun();
        var list = Column().Sized(100, 600).WithItems(column =>
        {
            var item = column.AddRect("Item").Sized(height: 0).Grow();
            Assert.False(item.IsRunning);
            return item;
        });
        var items = CollectionInstantiator.Update<Rect, int>(list, [1, 2, 3]);
        run.Host.Step();
        Assert.All(items, item => Assert.Equal(200, item.Height));
    }

    [Fact]
    public void A_container_without_an_item_to_copy_is_named()
    {
        using var run = new TestRun();
        var list = Column();
        var header = list.AddLabel("Header", "#");
        Assert.Equal(
            "Container Shelf is empty. Need at least one child element.",
            Assert.Throws<ArgumentException>(() => CollectionInstantiator.Update<Label, string>(list, ["a"], Write, [header])).Message);
        Assert.Contains("Shelf", Assert.Throws<ArgumentException>(() => CollectionInstantiator.Update<Label, string>(list, ["a"])).Message);
        Assert.Equal("#", Shown(list));
    }

    [Fact]
    public void Fixed_views_are_never_copied()
    {
        using var run = new TestRun();
        var list = Column();
        Label[] views = [AddItem(list), AddItem(list)];
        Assert.Equal(views[..1], CollectionInstantiator.Update(views, Letters("a"), Write));
        Assert.Throws<ArgumentException>("fixViews", () => CollectionInstantiator.Update(views, Letters("bcd"), Write));
        Assert.Equal("a-", Shown(list));
        Assert.Throws<ArgumentException>(() => CollectionInstantiator.Update(views[..0], Letters(""), Write));
    }

    [Fact]
    public void Appending_keeps_the_children_and_a_selector_switches_them_off()
    {
        using var run = new TestRun();
        var list = Column();
        var (plain, other) = (list.TemplateOf(AddItem), list.TemplateOf(column => column.AddLabel("Other", "")));
        CollectionInstantiator.Append<Label, string>(list, plain, ["a"], Write);
        CollectionInstantiator.Append<Label, string>(list, plain, ["b"], Write);
        Assert.Equal("ab", Shown(list));

        var views = CollectionInstantiator.GenerateFromSelector(
            list, Letters("cd"), text => text == "c" ? other : plain, (string text, Label label) => label.Text = text);
        Assert.Equal("--cd", Shown(list));
        Assert.Equal(["Other(Clone)0", "Item(Clone)1"], views.Select(label => label.Object.Name));
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "-")]
    public void A_live_list_follows_every_change(bool reuses, string expectedWhenEmpty)
    {
        using var run = new TestRun();
        var list = Column();
        var models = new ObservableList<string>("a", "b");
        var binding = new CollectionInstantiator<Label, string>();
        if (reuses) binding.UpdateAndSubscribeReactive(list.WithItems(AddItem), models, Connect);
        else binding.AppendAndSubscribeReactive(list, list.TemplateOf(AddItem), models, Connect);

        models.Add("c");
        models.Move(0, 2);
        Assert.Equal("bca", Shown(list));
        models.RemoveAt(1);
        var last = binding.Links[1].View;
        models[1] = "d";
        Assert.Equal(("bd", "d"), (Shown(list), last.Text));
        models.Clear();
        Assert.Equal(expectedWhenEmpty, Shown(list));
        models.Add("e");
        Assert.Equal(("e", reuses), (Shown(list), binding.Links[0].View == last));

        binding.Dispose();
        models.Add("f");
        Assert.Equal("e", Shown(list));
        Assert.Equal("+a+b+c-c-a+d-b-d+e-e", string.Concat(heard));
        Assert.Throws<ObjectDisposedException>(binding.Clear);
        Assert.Throws<ObjectDisposedException>(binding.Links[0].Dispose);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_keys_of_a_live_map_keep_their_own_views(bool reuses)
    {
        using var run = new TestRun();
        var list = Column();
        var binding = new CollectionInstantiator<Label, string>();
        var models = new ObservableMap<string, string> { ["1"] = "a", ["2"] = "b" };
        if (reuses) binding.UpdateAndSubscribeReactive(list.WithItems(AddItem), models, Connect);
        else binding.AppendAndSubscribeReactive(list, list.TemplateOf(AddItem), models, Connect);

        models["3"] = "c";
        models.Remove("1");
        models["2"] = "d";
        Assert.Equal("dc", Shown(list));
        models.ReplaceAll([new("3", "e"), new("2", "f")]);
        models["3"] = "g";
        Assert.Equal("gf", Shown(list));

        binding.Clear();
        Assert.Empty(list.Object.Children);
    }

    [Fact]
    public void A_live_list_takes_spare_children_first_and_tells_why_it_connects()
    {
        using var run = new TestRun();
        var list = Column().WithItems(AddItem);
        var models = new ObservableList<string>("a");
        var binding = new CollectionInstantiator<Label, string>();
        CollectionInstantiator.Update<Label, string>(list, Letters("xyz"), Write);
        var states = new List<ReactiveModifyState>();
        binding.UpdateAndSubscribeReactive(list, models, (label, text) =>
        {
            states.Add(binding.ModifyState);
            return Connect(label, text);
        });
        models.Add("b");
        models[0] = "c";

        Assert.Equal("cb-", Shown(list));
        Assert.Equal([ReactiveModifyState.Add, ReactiveModifyState.Add, ReactiveModifyState.Replace], states);
        Assert.Equal(ReactiveModifyState.None, binding.ModifyState);
    }
}
