namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    /// <summary>The price was paid before.</summary>
    public void UpgradePart(string roverPartID)
    {
        RoverParts.Value[roverPartID].UpLevel();
        Answer(Backend.ProfileUpgradePart(roverPartID), answer => CheckParts(nameof(UpgradePart), answer.Profile));
    }

    /// <summary>Pays for a part's extra property.</summary>
    public void UpgradePartExtra(string roverPartID)
    {
        RoverParts.Value[roverPartID].UnlockExtra();
        CurrencyManager.AddCurrency(RoverPartsManager.Instance.GetPartExtraValues(roverPartID).Price * -1, updateBar: true);
        Answer(Backend.ProfileOpenExtraPartProp(roverPartID), answer => CheckParts(nameof(UpgradePartExtra), answer.Profile));
    }

    /// <summary>The first look at a part is rewarded.</summary>
    public void MakePartSeemed(string roverPartId, CurrencyItem currencyItem)
    {
        if (SeemedParts.Value.Contains(roverPartId)) return;
        var advance = ChangeWallet([currencyItem], updateBar: false);
        SeemedParts.Value.Add(roverPartId);
        _ = Settle(Backend.ProfileGetSeemedPartReward(roverPartId),
            claim => CheckWalletClientServerDesync(nameof(MakePartSeemed), claim.Profile.wallet), advance);
    }

    public void SaveCompanyRoverToGarage(List<SubclassRoverModelElement> roverConstruction) => campaignGarage.Save(roverConstruction);

    public void SaveFarmingRoverToGarage(List<SubclassRoverModelElement> roverConstruction) => farmingGarage.Save(roverConstruction);

    public void ChangePilotSkin(IReadOnlyDictionary<SkinPartClothes, string> pilotSkin)
    {
        PilotSkin.Value = pilotSkin;
        _ = Backend.ProfileChangePilotSkin(pilotSkin);
    }

    void CheckParts(string methodName, Profile profile)
    {
        CheckWalletClientServerDesync(methodName, profile.wallet);
        CheckRoverPartsClientServerDesync(methodName, profile.rover_parts);
    }
}
