namespace Dunetrekka.Game;

/// <summary>The chests of a weekly offer come in one bundle; cut up, they are revealed as if one after the other.</summary>
public static class WeeklyRewardPieces
{
    /// <param name="chests">Stacks of cards are halved until there are so many pieces.</param>
    /// <param name="cardsHeld">All the cards that the player has of a part, these included.</param>
    public static List<CompositeResource> Cut(IEnumerable<CompositeResource> rewards, int chests, Func<string, int> cardsHeld)
    {
        var pieces = new List<CompositeResource>();
        foreach (var reward in rewards)
        {
            var byNovelty = reward.RoverPartCards.ToLookup(cards => cards.Value == cardsHeld(cards.Key));
            foreach (var (part, count) in byNovelty[true])
            {
                InsertPartCardInCompRess(part, 1, 0, pieces);
                if (count > 1) InsertPartCardInCompRess(part, count - 1, reward.RoverPartCardsOver.GetValueOrDefault(part), pieces);
            }
            foreach (var (part, count) in byNovelty[false])
                InsertPartCardInCompRess(part, count, reward.RoverPartCardsOver.GetValueOrDefault(part), pieces);
            while (pieces.Count < chests && pieces.FindIndex(piece => piece.RoverPartCards.Values.FirstOrDefault() > 1) is >= 0 and var place)
                Halve(place, pieces);
            pieces.AddRange(reward.CurrencyItems.Select(money => new CompositeResource { CurrencyItems = new([money]) }));
        }
        return pieces;
    }

    static void Halve(int place, List<CompositeResource> pieces)
    {
        var (part, count) = pieces[place].RoverPartCards.GetAt(0);
        var over = pieces[place].RoverPartCardsOver[part];
        pieces.RemoveAt(place);
        InsertPartCardInCompRess(part, count / 2, over / 2, pieces);
        InsertPartCardInCompRess(part, count - count / 2, over - over / 2, pieces);
    }

    static void InsertPartCardInCompRess(string id, int cards, int over, List<CompositeResource> list) =>
        list.Add(new() { RoverPartCards = new() { [id] = cards }, RoverPartCardsOver = new() { [id] = over } });
}
