namespace Dunetrekka.Game;

/// <summary>The battery on the dial: cells and a number. Without energy it turns red and warns.</summary>
public sealed class BatteryViewUI(IReadOnlyList<Graphic> graphicsToPaint, SceneObject warningImage, Label charge) : BatteryView<Graphic>
{
    IDisposable? subscription;
    int shownPercent = -1;

    public Color OriginalColor { get; init; } = Color.White;

    public Color NoFuelColor { get; init; } = Colors.Danger;

    public override void UpdatePercents(params ReadOnlySpan<float> values)
    {
        var isEmpty = warningImage.Active = values[0] <= 0;
        for (var i = 0; i < graphicsToPaint.Count; i++) graphicsToPaint[i].Color = isEmpty ? NoFuelColor : OriginalColor;
        var percent = (int)MathF.Ceiling(ShareOf(values) * 100);
        if (percent != shownPercent) charge.Text = (shownPercent = percent).ToString();
        base.UpdatePercents(values);
    }

    protected override void SetAlpha(Graphic target, float alpha) => target.Color = target.Color.WithAlpha(alpha);

    protected override void OnEnabled() => subscription = FollowEnergy();

    protected override void OnDisabled()
    {
        subscription?.Dispose();
        subscription = null;
    }
}
