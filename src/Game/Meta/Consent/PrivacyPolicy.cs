namespace Dunetrekka.Game;

/// <summary>The page with the privacy policy, which a build may have.</summary>
public static class PrivacyPolicy
{
    public static string Address => Addresses.Current.PrivacyPolicy;
}
