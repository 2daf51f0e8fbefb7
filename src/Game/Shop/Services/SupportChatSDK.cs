namespace Dunetrekka.Game;

/// <summary>Talks with the people who help players.</summary>
public sealed class SupportChatSDK : Component
{
    public void ShowFAQ() { }

    public void ShowConversation(string? errorText = null) { }
}
