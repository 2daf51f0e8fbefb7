namespace Dunetrekka.Game;

public static class AdWatcher
{
    /// <summary>
    /// Shows a video. True when the player earned its reward before it closed, and the game wasn't loaded anew meanwhile; false at
    /// once when there is none to show.
    /// </summary>
    public static Task<bool> Watch(AdsPlacements adsPlacements)
    {
        if (SDKManager.Instance.QuorMediator is not { } ads || !ads.IsRewardedVideoAvailable(adsPlacements)) return Task.FromResult(false);
        var result = new TaskCompletionSource<bool>();
        var success = false;
        var session = LoadScope.Session;
        ads.ShowRewardedVideo(adsPlacements, onReward: () => success = true, onFinish: () =>
        {
            App.Log.Info($"{nameof(AdWatcher)} ad result: {success}");
            result.TrySetResult(success && !session.IsDestroyed);
        });
        return result.Task;
    }
}
