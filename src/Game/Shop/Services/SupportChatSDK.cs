namespace Dunetrekka.Game;

/// <summary>Talks with the people who help players.</summary>
public sealed class SupportChatSDK : BaseSDK, IServiceSDK
{
    public void ShowFAQ() { }

    public void ShowConversation(string? errorText = null) { }
}
