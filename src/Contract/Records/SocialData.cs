namespace Dunetrekka.Contract;

public sealed class SocialData
{
    public string? social_nickname;
    public string? social_id;
}
