namespace Dunetrekka.Game;

/// <summary>Something on a track that a rover runs into.</summary>
public interface IObstacle
{
    /// <summary>The share of a knock's speed that a part loses as health.</summary>
    float Hardness => 1;

    /// <summary>What a rover suffers that runs into it.</summary>
    FailCause Harm => FailCause.Obstacle;

    /// <summary>A saw cuts into it.</summary>
    void Damage(float damage) { }
}
