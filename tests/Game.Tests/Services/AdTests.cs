using Dunetrekka.Game.Tests.Backend;
using static Dunetrekka.Game.Tests.Outside;

namespace Dunetrekka.Game.Tests;

public class AdTests
{
    const AdsPlacements Place = AdsPlacements.rewardedVideo;

    static QuorMediatorSDK Ads => SDKManager.Instance.QuorMediator!;

    [Theory]
    [InlineData(true, 0, true, "reward success finish", "rewardedVideo")]
    [InlineData(true, 0.5f, false, "finish reward success", "rewardedVideo")]
    [InlineData(true, 1.5f, false, "finish success reward success", "None")]
    [InlineData(false, 0, false, "finish success", null)]
    public void Only_a_reward_before_the_close_counts(bool isWatched, float lateness, bool pays, string order, string? trackedPlace)
    {
        using var run = RunningGame.Start().EnterMenu();
        var heard = new List<string>();
        SDKManager.Instance.Get<AdNetworkSDK>()!.OnAdVideoRewardedSuccess += () => heard.Add("success");
        Faults.SecondsToLateReward = lateness;
        App.Time.Scale = 0;
        using var block = UIManager.Instance.BlockScreen();

        Ads.ShowRewardedVideo(Place, () => heard.Add("reward"), () => heard.Add("finish"));
        Play();
        Assert.Equal(order, string.Join(' ', heard));
        Assert.Equal(trackedPlace, (string?)run.Events("SuccessRewardedAD").SingleOrDefault()?["AdZone"]);

        var watching = AdWatcher.Watch(Place);
        Play();
        Assert.Equal(pays, run.Host.ResultOf(watching));

        void Play()
        {
            Assert.Equal(0, App.Audio.Volume);
            Assert.False(Ads.IsRewardedVideoAvailable(Place));
            if (isWatched) run.Host.StepSeconds(PracticeAdScreen.Seconds);
            else run.Choose("Close");
            run.Host.StepSeconds(2);
            Assert.Equal((1, null), (App.Audio.Volume, OpenScreen));
        }
    }

    [Fact]
    public void An_ad_that_cant_be_shown_ends_like_one_without_reward_and_the_next_one_works()
    {
        using var run = RunningGame.Start().EnterMenu();
        var finishes = 0;
        Ads.OnAdVideoFinished += _ => finishes++;
        Faults.NoAdReady = true;
        Assert.False(run.Host.ResultOf(AdWatcher.Watch(Place), atMostSeconds: 0));

        Faults.NoAdReady = false;
        Faults.AdErrorCode = 1023;
        Assert.False(run.Host.ResultOf(AdWatcher.Watch(Place)));
        Assert.Contains("Show RV called when there are no available ads to show", Assert.Single(run.TakeErrors()));
        Assert.Equal((1, 1, Words(ServiceText.AD_FAILED)), (finishes, App.Audio.Volume, Tooltip));

        Faults.AdErrorCode = 0;
        run.Host.StepSeconds(1.1);
        Assert.True(run.Host.ResultOf(AdWatcher.Watch(Place)));
    }

    [Fact]
    public void A_network_that_starts_at_the_second_try_pays_once()
    {
        using var run = RunningGame.Start(() => Faults.AdNetworkNeverStarts = true).EnterMenu();
        Assert.False(Ads.IsRewardedVideoAvailable(Place));
        Faults.AdNetworkNeverStarts = false;
        SDKManager.Instance.InitAll(allowIDFA: true);
        run.Host.Step(2);

        var rewards = 0;
        Ads.ShowRewardedVideo(Place, onReward: () => rewards++);
        run.Host.StepSeconds(6);
        Assert.Equal(1, rewards);
    }

    [Fact]
    public void An_ad_takes_escape_and_keeps_the_keys_from_the_race()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        var watching = AdWatcher.Watch(Place);
        run.Host.Press(Key.Right, frames: 30);
        run.Host.Press(Key.Escape);

        Assert.False(run.Host.ResultOf(watching, atMostSeconds: 0.2));
        Assert.Equal((GameModeState.WAITING_RUN, false), (GameModeManager.Instance.State, UIManager.Instance.HasOpenWindow));
        run.Host.Press(Key.Right, frames: 30);
        Assert.Equal(GameModeState.GAME_RUNING, GameModeManager.Instance.State);
    }

    [Fact]
    public void Interstitials_keep_two_minutes_from_any_video_and_spare_who_has_paid()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.ResultOf(AdWatcher.Watch(Place));

        Assert.False(IsShownAfter(110));
        Assert.True(IsShownAfter(10));
        CoreData.BasicUserProgress!.UpdateAllInApps(["something"]);
        Assert.False(IsShownAfter(200));
        Assert.Single(run.Events("SuccessRewardedAD"));

        bool IsShownAfter(int seconds)
        {
            run.Host.Wind(TimeSpan.FromSeconds(seconds));
            run.Host.Step();
            Ads.ShowInterstitial(AdsPlacements.None);
            var isShown = OpenScreen is not null;
            run.Host.StepSeconds(7);
            return isShown;
        }
    }
}
