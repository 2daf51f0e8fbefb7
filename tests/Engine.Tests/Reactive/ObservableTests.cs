using R3;

namespace Dunetrekka.Engine.Tests.Reactive;

public class ObservableTests
{
    readonly List<string> seen = [];

    [Fact]
    public void A_list_tells_every_change_with_its_place()
    {
        var list = new ObservableList<string>("a", "b", "c");
        list.Added.Subscribe(e => seen.Add($"+{e.Index}{e.Value}"));
        list.Removed.Subscribe(e => seen.Add($"-{e.Index}{e.Value}"));
        list.Moved.Subscribe(e => seen.Add($"{e.From}>{e.To}{e.Value}"));
        list.Replaced.Subscribe(e => seen.Add($"{e.Index}{e.Old}={e.New}"));
        list.Reset.Subscribe(_ => seen.Add("reset"));

        list.Add("d");
        list.Insert(1, "e");
        list.Remove("b");
        list.Move(0, 2);
        list[0] = "f";
        Assert.Equal(["f", "c", "a", "d"], list);
        list.ReplaceAll(list.Where(item => item != "c"));

        Assert.Equal(["f", "a", "d"], list);
        Assert.Equal(["+3d", "+1e", "-2b", "0>2a", "0e=f", "reset", "+0f", "+1a", "+2d"], seen);
    }

    [Fact]
    public void A_map_tells_every_change_and_keeps_its_order()
    {
        var map = new ObservableMap<string, int> { ["wheel"] = 1, ["hull"] = 2, ["lamp"] = 3 };
        map.Added.Subscribe(e => seen.Add($"+{e.Key}{e.Value}"));
        map.Removed.Subscribe(e => seen.Add($"-{e.Key}{e.Value}"));
        map.Replaced.Subscribe(e => seen.Add($"{e.Key}{e.Old}={e.New}"));
        map.Reset.Subscribe(_ => seen.Add("reset"));

        map["hull"] = 5;
        map["jet"] = 4;
        map.Remove("wheel");
        map.Remove("wheel");
        Assert.Equal(["hull", "lamp", "jet"], map.Keys);
        map.ReplaceAll([new("axle", 6)]);

        Assert.Equal([new("axle", 6)], map);
        Assert.Equal(["hull2=5", "+jet4", "-wheel1", "reset", "+axle6"], seen);
    }

    [Fact]
    public void A_tasks_result_reaches_its_subscribers_in_the_order_of_their_coming()
    {
        using var run = new TestRun();
        var reply = App.Work.Run(() => "reply").ToStream();
        var gone = reply.Subscribe(text => seen.Add("gone"));
        reply.Subscribe(text =>
        {
            seen.Add($"progress {text}");
            reply.Subscribe(text => seen.Add($"inner {text}"));
        });
        gone.Dispose();
        reply.Subscribe(text => seen.Add($"window {text}"), result => seen.Add("over"));
        Assert.Empty(seen);

        run.Host.Step(2);
        reply.Subscribe(text => seen.Add($"late {text}"));
        Assert.Equal(["progress reply", "inner reply", "window reply", "over", "late reply"], seen);
    }

    [Fact]
    public void A_failed_task_ends_its_stream_with_the_error()
    {
        using var run = new TestRun();
        var reply = App.Work.Run(int () => throw new InvalidOperationException("No connection.")).ToStream();
        reply.Subscribe(_ => { }, result => seen.Add(result.Exception!.Message));
        run.Host.Step(2);
        reply.Subscribe(_ => { }, result => seen.Add(result.Exception!.Message));
        Assert.Equal(["No connection.", "No connection."], seen);
    }
}
