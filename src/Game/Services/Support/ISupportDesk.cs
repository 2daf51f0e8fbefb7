namespace Dunetrekka.Game;

/// <summary>Answers common questions, and takes messages. The custom data goes with each message.</summary>
public interface ISupportDesk
{
    void Install(string appId, string domain);
    void ShowConversation(IReadOnlyDictionary<string, object> customData);
    void ShowFAQ(IReadOnlyDictionary<string, object> customData);
}
