using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game;

/// <summary>The online services within this program, in the place of the real net. Players are kept in the data folder.</summary>
public sealed class LocalServices : MBSingletonDD<LocalServices>
{
    /// <summary>Requests wait until it is there.</summary>
    public Task<Cloud> Cloud { get; private set; } = null!;

    protected override void OnCreated()
    {
        var profiles = Path.Combine(App.Setup.DataFolder, "profiles.db");
        Cloud = Start(new(App.Setup.ContentFolder, profiles, App.Time.Real, App.Random, App.Log.Warning));
        Web.AnswerWith(async request => await (await Cloud).Answer(request));
        NTP.Exchange = async _ => (await Cloud).TellTime();
    }

    protected override void OnApplicationQuit()
    {
        if (Cloud.IsCompletedSuccessfully) Cloud.Result.Dispose();
    }

    static async Task<Cloud> Start(CloudSetup setup)
    {
        var cloud = await App.Work.Run(() => new Cloud(setup));
        _ = App.Work.Run(cloud.Rehearse);
        return cloud;
    }
}
