namespace Dunetrekka.Game;

/// <summary>Gives <see cref="SocialManager"/> the sign-in of this computer, unless it has another.</summary>
public sealed class GameServicesSDK : BaseSDK, IServiceSDK
{
    public override void Init(bool allowIDFA)
    {
        SocialManager.Instance.GameServices ??= new LocalGameServices();
        InitSDKComplete();
    }
}
