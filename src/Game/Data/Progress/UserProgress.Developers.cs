namespace Dunetrekka.Game;

/// <summary>What developers may ask for. The online services grant none of it, so nothing happens.</summary>
public sealed partial class UserProgress
{
    public void DeleteProfile() { }

    public void AddWalletValue(CurrencyTypes currencyType, int value) { }

    public void OpenAllParts() { }

    public void OpenAllSkins() { }

    public void DEVChangeCompanyMission(string missionID, List<string> partPackages) { }
}
