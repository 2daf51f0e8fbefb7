namespace Dunetrekka.Engine.Tests.Hosting;

public class LogTests
{
    [Fact]
    public void A_full_disk_silences_the_log_and_disturbs_nobody_who_writes_to_it()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a device that is always full.");
        var folder = Directory.CreateTempSubdirectory("full");
        File.CreateSymbolicLink(Path.Combine(folder.FullName, "log.txt"), "/dev/full");
        using (new HeadlessHost(new("Full", () => { }) { DataFolder = folder.FullName }))
        {
            for (var line = 0; line < 200; line++) App.Log.Info("There is no room for this line, nor for the next one.");
            App.Log.Crash(new InvalidOperationException());
        }
        folder.Delete(recursive: true);
    }
}
