using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Settings, the book of hints and the question for a rating, over the garage.</summary>
static class SettingsExhibits
{
    static readonly string[] Hints =
    [
        "menu", "package_heavy", "package_fragile", "package_sideup", "replay", "energy_control", "box", "geyser", "bridge", "dune", "canyon",
        "crack", "mirage", "quicksand", "roof",
        "hall", "steam", "ram", "crypt", "gate", "low", "fall", "carts", "ice", "saw", "abyss", "acid", "nitro", "roofs", "push", "steps",
        "pipes", "repair",
    ];

    public static ExhibitGroup Group { get; } = new("Settings and hints",
    [
        new("settings", () => Open(UiWindows.Settings), 3),
        new("settings:community", Community, 3),
        new("languages", () => Open(UiWindows.PopUpSelectLanguage), 3),
        .. Hints.Select((hint, page) => new Exhibit($"hint:{hint}", () => Book(page), 4)),
        new("rating", Rating, 3),
        new("review", Review, 1),
    ]);

    static UserProgress Open(UiWindows window)
    {
        GarageExhibits.Menu("l1_m3");
        UIManager.Instance.OpenWindow(window);
        return CoreData.BasicUserProgress!;
    }

    static void Community()
    {
        Addresses.Current = Addresses.Current with { Chat = "https://example.org/chat", Forum = "https://example.org/forum" };
        Open(UiWindows.Settings);
    }

    static void Book(int page)
    {
        var progress = Open(UiWindows.PopUpHint);
        var catalogue = ConstructorHintsManager.Instance;
        if (!catalogue.AllHints.Any()) AssetLoader.LoadDataItemAssets("catalogue/hints.json", catalogue);
        progress.OpenedHints.Value = [.. Hints.Select(hint => "hint_" + hint)];
        progress.ViewedHints.Value = progress.OpenedHints.Value[..page];
    }

    static void Rating()
    {
        GarageExhibits.Menu("l1_m3");
        NativeAlert.Instance.Show(
            TextPresets.GetLocalization(InGameText.WANT_TO_RATE_ME), null, TextPresets.GetLocalization(InGameText.YES_I_WANT_TO_RATE),
            TextPresets.GetLocalization(InGameText.NO_I_DONT_WANT_TO_RATE), highlightNegativeButton: false);
    }

    static void Review()
    {
        WindowExhibits.Open();
        new ReviewSheet(_ => { }).Show();
    }
}
