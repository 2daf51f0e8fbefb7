using static Dunetrekka.Contract.CompositeResourceTokens;

namespace Dunetrekka.Game;

/// <summary>Writes bundles for messages, such as "COINS 250;part_nitro 3".</summary>
public static class CompositeResourceSaveToString
{
    public static string SaveToString(CompositeResource bundle)
    {
        var handler = new GRStringHandler();
        bundle.Handle(handler);
        return handler.ToString();
    }

    public sealed class GRStringHandler : ICompositeResourceHandler
    {
        readonly List<string> entries = [];

        public void HandleCurrencyItems(CurrencyTypes currencyTypes, int minCount, int maxCount) =>
            Write(currencyTypes.ToString(), minCount, maxCount);

        public void HandleRoverPartCards(string roverPartCards, int minCount, int maxCount) => Write(roverPartCards, minCount, maxCount);

        public void HandleRoverPartCardsOver(string roverPartCards, int minCount, int maxCount) => Write(roverPartCards, minCount, maxCount);

        public void HandleMission(string mission) => Write(mission);

        public void HandlePilotSkin(string pilotSkin) => Write(pilotSkin);

        public void HandlePartPack(string partPack) => Write(partPack);

        public void HandleCards(int count) => Write(Cards, count, count);

        public void HandleStars(int count) => Write(Stars, count, count);

        public override string ToString() => string.Join(SplitResources, entries);

        void Write(string name, int least, int most) => Write(name, least == most ? $"{least}" : $"{least}{SplitRange}{most}");

        void Write(string name, string amount = "") => entries.Add(name + SplitTokens + amount);
    }
}
