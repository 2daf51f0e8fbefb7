namespace Dunetrekka.Game;

/// <summary>Something on a track that a rover runs into.</summary>
public interface IObstacle
{
    /// <summary>The share of a knock's speed that a part loses as health.</summary>
    float Hardness => 1;

    /// <summary>Whether it stands in the way until it bursts.</summary>
    bool IsWall => false;

    /// <summary>A saw cuts into it.</summary>
    void Damage(float damage) { }
}
