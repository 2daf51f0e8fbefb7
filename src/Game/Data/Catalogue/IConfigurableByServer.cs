namespace Dunetrekka.Game;

/// <summary>Takes its values from the game configuration that the online services hand out.</summary>
public interface IConfigurableByServer
{
    void ApplyGameConfig(SubGameConfig gameConfig);
}
