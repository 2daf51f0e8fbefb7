using R3;

namespace Dunetrekka.Game;

/// <summary>One of the ways out of the results.</summary>
public sealed class RaceStatsButtonView(CustomButton button) : Component
{
    const float AppearSeconds = 0.1f;

    RaceStatsFinalAction? action;

    public bool HasAction => action is not null;

    /// <summary>The main button is the way forward: orange, and as wide as there is room.</summary>
    public bool IsMain
    {
        set
        {
            button.Face = Art.Kit("button", value ? ButtonColor.Primary : ButtonColor.Neutral);
            button.TextStyle = value ? Texts.BigButton : Texts.Button;
            Get<LayoutElement>()!.FlexibleWidth = value ? 1 : 0;
        }
    }

    public IDisposable UpdateView(RaceStatsFinalAction? action)
    {
        this.action = action;
        if (action is null) return Disposable.Empty;
        button.Text = action.Label;
        button.Icon = Art.Icon(action.Icon);
        return button.Clicks.Subscribe(_ => Press());
    }

    public void WriteAnimation(Sequence s)
    {
        Object.Active = false;
        if (HasAction) s.Join(this.Appear(0, AppearSeconds));
    }

    public void Press()
    {
        if (action is null || UIManager.Instance.FinishWindowController is not { IsActive: true } window) return;
        window.Close();
        action.Invoke();
    }
}
