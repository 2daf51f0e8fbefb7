namespace Dunetrekka.Game;

/// <summary>Counts how often the game is used.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }
    bool AdvertiserTracking { set; }
    bool AdvertiserIdCollection { set; }

    /// <param name="ended">Called whether it has worked or not.</param>
    void Start(Action ended);

    void ActivateApp();
}
