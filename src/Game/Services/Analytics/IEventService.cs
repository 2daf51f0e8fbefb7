namespace Dunetrekka.Game;

/// <summary>Takes named events with values.</summary>
public interface IEventService
{
    void Send(string name, params (string Key, object Value)[] values);
}
