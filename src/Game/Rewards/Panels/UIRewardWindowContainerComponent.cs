namespace Dunetrekka.Game;

/// <summary>The panel in which a kind of reward is revealed. A layout may leave out its title, its amount and its light.</summary>
public abstract class UIRewardWindowContainerComponent : Component
{
    public Sign? Header { get; init; }
    public Label? RewardValue { get; init; }
    public Rect? ShineContainer { get; init; }
    public Graphic? ShineImage { get; init; }

    protected static SpriteHelperUI Sprites => SpriteHelperUI.Instance;

    public virtual void ResetAnimation()
    {
        Header?.Text = "";
        RewardValue?.Text = "";
        Shrink(Header, RewardValue, ShineContainer);
    }

    public Sequence HeaderSequence(string header) =>
        Header is null ? new() : RevealSteps.Text.Scaling(Header, () => Header.Text = header).WithSound(AudioClipsEnum.UIItemGet);

    /// <param name="color">None keeps the colour that the text has.</param>
    public Sequence RewardValueSequence(string label, Color? color) => RevealSteps.Text.Scaling(RewardValue, () =>
    {
        RewardValue!.Text = "+" + label;
        if (color is { } paint) RewardValue.Paint(paint);
    });

    public Sequence ShineImageSequence(Color color) =>
        RevealSteps.Picture.Scaling(ShineContainer, () => ShineImage?.Color = color.WithAlpha(ShineImage.Color.A));

    protected static void Shrink(params ReadOnlySpan<Component?> pieces)
    {
        foreach (var piece in pieces) piece?.Object.LocalScale = default;
    }

    protected static void Hide(params ReadOnlySpan<Component?> pieces)
    {
        foreach (var piece in pieces) piece?.Object.Active = false;
    }
}
