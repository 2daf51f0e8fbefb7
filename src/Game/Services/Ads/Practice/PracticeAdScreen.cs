namespace Dunetrekka.Game;

/// <summary>A cartoon over the whole screen. It closes by itself when its time is over, and earlier when the player says so.</summary>
/// <param name="pays">Whether there is a reward to wait for.</param>
public sealed class PracticeAdScreen(AdCartoon cartoon, bool pays) : ServiceScreen
{
    public const int Seconds = 5;

    /// <summary>The countdown has reached zero; the close follows.</summary>
    public event Action? Watched;

    protected internal override void Compose()
    {
        this.AddColor("Ground", Colors.Sunk).Stretch();
        this.AddRect("Cartoon").Stretch().Object.Add(cartoon);

        var notice = this.AddRow("Notice", 16, new(28, 12, 36, 12)).OnPanel().Pin(At.BottomLeft, new(32, 32));
        notice.AddIcon("ad", 56);
        notice.AddLabel("Text", Text(ServiceText.AD_NOTICE), Texts.Label with { Size = 34, Wraps = false });

        var corner = this.AddRow("Corner", 20).Pin(At.TopRight, new(-32, -32));
        var plate = corner.AddRow("Countdown", 12, new(28, 12, 32, 12)).OnPanel();
        if (pays) plate.AddLabel("Reward", Text(ServiceText.AD_REWARD_IN), Texts.Label with { Size = 34, Wraps = false });
        var countdown = plate.AddLabel("Seconds", "", Texts.BigButton).Sized(44, 76);
        corner.AddRoundButton("Close", "close", size: 104).OnClick(Close);

        var time = new Sequence().InRealTime().BoundTo(this);
        foreach (var second in Enumerable.Range(0, Seconds)) time.Insert(second, () => countdown.Text = $"{Seconds - second}");
        time.Insert(Seconds, () =>
        {
            if (!IsActive) return;
            Watched?.Invoke();
            Close();
        });
    }
}
