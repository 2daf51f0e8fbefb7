namespace Dunetrekka.Game;

/// <summary>Is shown the things in a bundle one by one, in this order.</summary>
public interface ICompositeResourceHandler
{
    void HandleCurrencyItems(CurrencyTypes currencyTypes, int minCount, int maxCount);

    void HandleRoverPartCards(string roverPartCards, int minCount, int maxCount);

    void HandleRoverPartCardsOver(string roverPartCards, int minCount, int maxCount);

    void HandleMission(string mission);

    void HandlePilotSkin(string pilotSkin);

    void HandlePartPack(string partPack);

    void HandleCards(int count);

    void HandleStars(int count);
}
