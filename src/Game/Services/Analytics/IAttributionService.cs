namespace Dunetrekka.Game;

/// <summary>Finds out how the player came by the game, and what that was worth.</summary>
public interface IAttributionService : IEventService
{
    /// <summary>The name of the object that it addresses its results to.</summary>
    string CallbackObjectName { get; }

    string CustomerUserId { set; }

    void Start(string devKey, string appID, AttributionCallbacks callbacks);
    void StartTracking();
}
