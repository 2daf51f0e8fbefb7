namespace Dunetrekka.Game;

/// <summary>A campaign mission that is open to the player.</summary>
public sealed class CompanyUserMission(string id)
{
    public string ID => id;
}
