using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>The pages that the game opens in the browser. Empty where a build has none.</summary>
public sealed record Addresses(string PrivacyPolicy, string Chat, string Forum, string StorePage)
{
    static readonly PerRun<Addresses> current = new(() => JsonConvert.DeserializeObject<Addresses>(App.Assets.Text("addresses.json"))!);

    public static Addresses Current { get => current.Value; set => current.Value = value; }
}
