using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests;

/// <summary>What a test sees of the services on this computer.</summary>
static class Outside
{
    public static ServiceFaults Faults => ServiceFaults.Current;

    public static ServiceScreen? OpenScreen => App.Scenes.FindAll<ServiceScreen>().SingleOrDefault(screen => screen.IsActive);

    /// <summary>Empty while none is shown.</summary>
    public static string Tooltip => App.Scenes.FindAll<TooltipUI>().SingleOrDefault()?.Object.GetBelow<Bubble>()!.Text ?? "";

    public static string Words(ServiceText text) => TextPresets.GetEnumValueLocalization(text);

    /// <summary>Clicks the button of that name on the service's screen.</summary>
    public static void Choose(this TestRun run, string name)
    {
        run.Host.StepSeconds(0.5);
        var button = OpenScreen!.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == name);
        run.Host.Click(button.Object.Rect!.WorldCenter);
    }

    /// <summary>The lines of the record of play, once what waits is written.</summary>
    public static List<JObject> Events(this TestRun run, string? name = null)
    {
        run.Host.Step(2);
        var lines = (App.Files.ReadText(ServiceFiles.Events) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries);
        return [.. lines.Select(JObject.Parse).Where(line => name is null || (string?)line["name"] == name)];
    }
}
