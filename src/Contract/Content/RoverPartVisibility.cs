namespace Dunetrekka.Contract;

/// <summary>Where a part may turn up before the player owns it.</summary>
public enum RoverPartVisibility
{
    Visible = 1,
    Hidden = 2,
    StarterPack = 3,
    Xmas = 4,
    Halloween = 5,
}
