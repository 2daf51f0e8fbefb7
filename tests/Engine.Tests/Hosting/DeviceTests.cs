namespace Dunetrekka.Engine.Tests.Hosting;

public class DeviceTests
{
    [Fact]
    public void The_device_keeps_its_id_when_the_preferences_are_wiped()
    {
        using var run = new TestRun();
        var id = App.Device.Id;
        App.Preferences.DeleteAll();
        run.Host.Dispose();
        using var next = new HeadlessHost(new("Next", () => { }) { DataFolder = run.DataFolder }, randomSeed: 2);
        Assert.Equal((32, id), (id.Length, App.Device.Id));
    }

    [Theory]
    [InlineData("https://example.com/rovers?id=1", 1)]
    [InlineData("http://example.com", 1)]
    [InlineData("file:///etc/passwd", 0)]
    [InlineData("/usr/bin/env", 0)]
    [InlineData("", 0)]
    public void Only_web_pages_are_opened(string address, int opened)
    {
        using var run = new TestRun();
        App.Device.OpenLink(address);
        Assert.Equal(opened, run.Host.OpenedLinks.Count);
    }
}
