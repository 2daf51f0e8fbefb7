namespace Dunetrekka.Game.Tests.UI;

/// <summary>A stage with English texts, and an ear for its sounds.</summary>
public abstract class WidgetTests : IDisposable
{
    protected WidgetTests()
    {
        TextPresets.ApplyLocalization(null, English);
        Stage = App.Scenes.Active.AddCanvas("Canvas").AddChild<Stage>("Stage");
        AudioManager.Instance.Played += Heard.Add;
    }

    protected static string English => AssetBundlesUtils.GetAsset(BundleType.Localization, "English")!;

    private protected TestRun Run { get; } = new();

    protected Stage Stage { get; }

    protected List<AudioClipsEnum> Heard { get; } = [];

    public void Dispose()
    {
        Run.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The texts that can be seen on a piece.</summary>
    protected static string Shown(Component piece) =>
        string.Join("|", piece.Object.GetAllBelow<Label>().Where(label => label.IsRunning).Select(label => label.Text));
}
