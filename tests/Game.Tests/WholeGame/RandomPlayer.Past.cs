using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.Game.Tests.Garage;
using R3;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>The career, gone through with the services but without races.</summary>
partial class RandomPlayer
{
    void Advance()
    {
        Host.StepSeconds(2);
        Host.Press(Key.Enter);
        run.EnterMenu();
        for (var wins = career == Career.Beginner ? random.Next(1, 9) : random.Next(9, 50); wins > 0; wins--)
            if (Progress.CompanyMissions.Value.Values.Any(mission => mission.Stars == 0)) run.WinNextMission();
            else OpenPlanet();
        if (career >= Career.Rich) Buy("crystals_pack_6");
        if (career == Career.Rich) Buy("part_pack_starter");
        for (var gifts = career == Career.Festive ? random.Next(4) : 0; gifts > 0; gifts--)
            Host.ResultOf(Progress.GetAdBellsReward(AdBellsOfferManager.FreeRewardID));
        if (random.Next(2) == 0) ChooseEndlessRace();
        Do(Restart);
        if (career == Career.Rich) Do(MountGadgets);
    }

    void OpenPlanet()
    {
        var (stars, _) = RewardRoadManager.Instance.StarRoadResources
            .FirstOrDefault(stage => stage.Value.IsLocation && !Progress.IsStarResourceGiven(stage.Key, isPremRoad: false));
        if (stars > 0) Host.ResultOf(Progress.GetStarroadReward(stars));
    }

    void Buy(string product)
    {
        var receipt = $$"""{"productId":"com.quorvale.dtk2.gplay.{{product}}","purchaseToken":"{{product}}"}""";
        Host.ResultOf(Game.Backend.ProfileIapAndroid(receipt, LocalServices.Instance.Cloud.Result.SignReceipt(receipt)));
    }

    void ChooseEndlessRace()
    {
        Host.ResultOf(Progress.GetFarmingMissionsConfig().FirstAsync());
        if (Progress.FarmingMissions.Value.Count == 0) return;
        Progress.ChangeFarmingMission(Any([.. Progress.FarmingMissions.Value.Keys]));
        new ChooseGameStateCommand(UserActivityGameState.Farming).Execute();
        Host.StepSeconds(1);
    }

    /// <summary>Puts on gadgets, which bring buttons and a window of their own into the race.</summary>
    void MountGadgets()
    {
        run.EnterMenu();
        foreach (var gadget in new[] { "repair_kit", "nitro" })
        {
            var top = Building.Constructor.Elements.MaxBy(part => part.Area.Max.Y)!.Area;
            Building.Drop(Building.New(gadget), top.Min.X + 0.5f, top.Max.Y + 0.5f);
            Host.StepSeconds(1);
        }
    }
}
