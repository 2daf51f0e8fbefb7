using Dunetrekka.Gallery;

namespace Dunetrekka.Game.Tests.Rewards;

/// <summary>A window manager, a player who wins things, and eyes to read the screen with.</summary>
public abstract class RewardStage : IDisposable
{
    protected const string Wheel = "part_terra_wheel_basic", BigWheel = "part_sand_wheel_big", Nitro = "part_nitro";

    protected RewardStage()
    {
        Winner.Begin();
        UI = Run.Create("UI").Add<UIManager>();
        AudioManager.Instance.Played += Heard.Add;
    }

    private protected TestRun Run { get; } = new();
    protected UIManager UI { get; }
    protected List<AudioClipsEnum> Heard { get; } = [];

    protected static int ShownCoins => CurrencyManager.GetCurrency(CurrencyTypes.COINS).BarBalanceItem.Price;

    /// <summary>All texts that can be seen, without their icons.</summary>
    protected static string[] Texts =>
    [
        .. from label in App.Scenes.FindAll<Label>()
           where label.IsRunning && label.Color.A > 0 && label.Object.Scale.X != 0 && !IsFaded(label.Object)
           select System.Text.RegularExpressions.Regex.Replace(label.Text, "<[^>]*>", "").Trim(),
    ];

    public void Dispose()
    {
        Run.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static CompositeResource Coins(int amount) => new() { CurrencyItems = new() { [CurrencyTypes.COINS] = amount } };

    protected static void AssertShown(params string[] texts) => Assert.Empty(texts.Except(Texts));

    protected WindowUI Open(UiWindows id, BaseWindowConfig config, float seconds = 0.1f)
    {
        var window = UI.OpenWindow(id, config)!;
        Run.Host.StepSeconds(seconds);
        return window;
    }

    protected void Click(float thenSeconds = 0.1f)
    {
        Run.Host.Click(App.Screen.Size / 2);
        Run.Host.StepSeconds(thenSeconds);
    }

    static bool IsFaded(SceneObject? thing) => thing is not null && (thing.Get<Group>() is { Alpha: 0 } || IsFaded(thing.Parent));
}
