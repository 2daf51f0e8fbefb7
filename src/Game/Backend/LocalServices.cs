using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game;

/// <summary>The online services within this program, in the place of the real net. Players are kept in the data folder.</summary>
public sealed class LocalServices : MBSingletonDD<LocalServices>
{
    bool isDamageReported;

    /// <summary>The game's server; requests wait until it is there.</summary>
    public Task<Cloud> Cloud { get; private set; } = null!;

    /// <summary>Tells the player, once, when the progress was damaged.</summary>
    public Task ReportDamage(ProfilesState state)
    {
        if (isDamageReported || state is not (ProfilesState.Restored or ProfilesState.Lost)) return Task.CompletedTask;
        isDamageReported = true;
        return Backend.Inform(
            TextPresets.GetLocalization(state == ProfilesState.Restored ? InGameText.SAVED_GAME_RESTORED : InGameText.SAVED_GAME_LOST));
    }

    protected override void OnCreated()
    {
        Cloud = Start();
        Web.AnswerWith(Answer);
        NTP.Exchange = async _ => (await Cloud).TellTime();
    }

    protected override void OnApplicationQuit()
    {
        if (Cloud.IsCompletedSuccessfully) Cloud.Result.Dispose();
    }

    /// <summary>Who asks again after a failed start may have better luck: by now the disk may have room.</summary>
    async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        if (Cloud.IsFaulted) Cloud = Start();
        return await (await Cloud).Answer(request);
    }

    static async Task<Cloud> Start()
    {
        var profiles = Path.Combine(App.Setup.DataFolder, "profiles.db");
        var setup = new CloudSetup(App.Setup.ContentFolder, profiles, App.Time.Real, App.Random, App.Log.Warning)
        {
            MakeRivalReplay = RivalReplay.Make,
        };
        var cloud = await App.Work.Run(() => new Cloud(setup));
        _ = App.Work.Run(cloud.Rehearse);
        return cloud;
    }
}
