namespace Dunetrekka.Game;

/// <summary>What the player races for; it says which mission is the current one.</summary>
public enum UserActivityGameState
{
    Campaign = 0,
    Delivery = 1,
    Farming = 2,
}
