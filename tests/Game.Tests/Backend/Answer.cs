namespace Dunetrekka.Game.Tests.Backend;

/// <summary>What the tests ask for.</summary>
sealed class Answer
{
    public Player? Profile;

    public sealed class Player
    {
        public string? nickname;
        public int coins;
        public List<int> steps = [];
        public Dictionary<string, int> wallet = [];
        public Dictionary<string, string> texts = [];
        public Player? friend;
    }
}
