using Newtonsoft.Json;
using R3;

namespace Dunetrekka.Game.Tests.Data.Progress;

static class Possessions
{
    /// <summary>Everything that the services know of the player too, as a text to compare.</summary>
    public static string Describe()
    {
        var progress = CoreData.BasicUserProgress!;
        return JsonConvert.SerializeObject(new
        {
            Wallet = EnumHelper.Enumerate<CurrencyTypes>().ToDictionary(currency => currency, CurrencyManager.BalanceOf),
            progress.PartCards,
            Parts = progress.RoverParts.Value.Values.Select(part => new { part.RPDI.ID, part.Level, part.Count, part.Extra }),
            Missions = progress.CompanyMissions.Value.Values.Select(mission => new
            {
                mission.ID, mission.Stars, mission.IsCompleted, mission.BestTimes, Runs = Describe(mission),
            }),
            Endless = progress.FarmingMissions.Value.Values.Select(mission => new
            {
                mission.ID, mission.TournamentId, mission.TotalCrystals, mission.TotalKeycards, Runs = Describe(mission),
            }),
            Garage_1 = Game.Backend.GetGarageJSON(progress.Garage_1),
            Garage_2 = Game.Backend.GetGarageJSON(progress.Garage_2),
            Offers = PartPacksManager.Instance.GetAvailableOffers(),
            Shown = progress.ShownOffers.Value.Keys,
            progress.AvailablePilotSkins,
            Worn = progress.PilotSkin.Value.Values.Order(),
            progress.OpenedPackHistory,
            progress.SeemedParts,
            progress.TutorialSteps,
            progress.OpenedHints,
            progress.ViewedHints,
            progress.OpenedStarsRewards,
            progress.OpenedStarsPremRewards,
            progress.OpenedUpdateRewards,
            progress.AllInApps,
        }, Formatting.Indented, new PlainValues());
    }

    static object Describe(BaseUserMission mission) => new
    {
        mission.TotalCoins,
        Total = MathF.Round(mission.TotalMileage),
        Best = mission.BestMileagePosition.X,
        Last = mission.LastMileagePositions.LastOrDefault().X,
    };

    /// <summary>Writes observable values as what they are now.</summary>
    sealed class PlainValues : JsonConverter
    {
        public override bool CanConvert(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ReactiveProperty<>);

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
            serializer.Serialize(writer, value!.GetType().GetProperty("Value")!.GetValue(value));

        public override object ReadJson(JsonReader reader, Type type, object? old, JsonSerializer serializer) =>
            throw new NotSupportedException();
    }
}
