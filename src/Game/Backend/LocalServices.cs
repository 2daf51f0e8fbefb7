using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game;

/// <summary>The online services within this program, in the place of the real net. Players are kept in the data folder.</summary>
public sealed class LocalServices : MBSingletonDD<LocalServices>
{
    static readonly PerRun<bool> isDiskInTheWay = new(false);
    static readonly PerRun<TaskCompletionSource> quitting = new(() => new());

    bool isDamageReported;

    /// <summary>Whether the last request failed because nothing could be saved.</summary>
    public static bool IsDiskInTheWay => isDiskInTheWay.Value;

    /// <summary>Done when the game quits: nobody presses a button any more, and what is left gets a last chance.</summary>
    public static Task Quitting => quitting.Value.Task;

    public override int Order => UpdateOrder.LocalServices;

    /// <summary>The game's server; requests wait until it is there.</summary>
    public Task<Cloud> Cloud { get; private set; } = null!;

    /// <summary>Tells the player, once, when the progress or the preferences were damaged.</summary>
    public async Task ReportDamage(ProfilesState state)
    {
        if (isDamageReported) return;
        isDamageReported = true;
        if (state == ProfilesState.Restored) await Tell(InGameText.SAVED_GAME_RESTORED);
        if (state == ProfilesState.Lost) await Tell(InGameText.SAVED_GAME_LOST);
        else if (App.Preferences.State == PreferencesState.Lost) await Tell(InGameText.SETTINGS_LOST);
        if (App.Preferences.State == PreferencesState.Restored) await Tell(InGameText.SETTINGS_RESTORED);

        static Task Tell(InGameText text) => Backend.Inform(TextPresets.GetLocalization(text));
    }

    protected override void OnCreated()
    {
        Cloud = Start();
        Web.AnswerWith(Answer);
        NTP.Exchange = async _ => (await Cloud).TellTime();
    }

    /// <summary>All others have sent their last by now, and it is still answered.</summary>
    protected override void OnApplicationQuit()
    {
        if (Cloud.IsCompletedSuccessfully) Cloud.Result.BePatient(static () => App.Work.TimeToEnd);
        quitting.Value.SetResult();
        App.Work.HoldEnd(FallSilent());
    }

    protected override void OnDestroyed()
    {
        if (Cloud.IsCompletedSuccessfully) Cloud.Result.Dispose();
    }

    /// <summary>An answer may lead to another request a frame later.</summary>
    static async Task FallSilent()
    {
        const int IdleFrames = 3;
        for (var idle = 0; idle < IdleFrames; idle++)
        {
            if (Backend.IsBusy) idle = 0;
            await App.Work.NextFrame();
        }
    }

    /// <summary>Who asks again after a failed start may have better luck: by now the disk may have room.</summary>
    async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        if (Cloud.IsFaulted) Cloud = Start();
        isDiskInTheWay.Value = false;
        try { return await (await Cloud).Answer(request); }
        catch (ProfilesOutOfReachException)
        {
            isDiskInTheWay.Value = true;
            throw;
        }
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
