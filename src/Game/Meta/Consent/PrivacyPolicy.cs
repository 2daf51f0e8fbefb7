namespace Dunetrekka.Game;

/// <summary>The page with the privacy policy, which a build may have.</summary>
public static class PrivacyPolicy
{
    static readonly PerRun<string> address = new("");

    public static string Address { get => address.Value; set => address.Value = value; }

    /// <summary>Shows the page in the browser; without a page there is no button.</summary>
    public static void Serve(CustomButton button)
    {
        button.Object.Active = Address != "";
        button.Clicked = () => App.Device.OpenLink(Address);
    }
}
