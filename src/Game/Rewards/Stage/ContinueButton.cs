using R3;

namespace Dunetrekka.Game;

/// <summary>The whole screen as a button.</summary>
public sealed class ContinueButton(Label hint) : Button, IEagerClick
{
    public Label Hint => hint;

    /// <summary>Clicks, and the keys that count as one.</summary>
    public Observable<Unit> Presses => Clicks.Merge(Object.GetOrAdd<ConfirmKeys>().Presses);
}
