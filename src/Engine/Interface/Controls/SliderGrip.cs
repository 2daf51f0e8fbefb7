using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Lets the pointer set the <see cref="Slider"/> on the same object, by its handle or anywhere on the track.</summary>
public sealed class SliderGrip : Control, IPotentialDrag, IDrag
{
    float fromPointer;

    /// <summary>Whether a press beside the handle brings it there. Otherwise only the pointer's way counts, wherever it begins.</summary>
    public bool JumpsToPointer { get; set; } = true;

    Slider Slider => Get<Slider>()!;

    Rect Track => (Slider.Handle ?? Slider.Fill)?.Object.Parent?.Rect ?? Object.Rect!;

    public void OnPotentialDrag(PointerEvent news) => news.DragsAtOnce = true;

    public override void OnPointerDown(PointerEvent news)
    {
        base.OnPointerDown(news);
        if (!news.IsPrimary) return;
        var grabsHandle = !JumpsToPointer || (Slider.Handle?.Contains(news.Position) ?? false);
        fromPointer = grabsHandle ? Slider.NormalizedValue - ValueAt(news.Position) : 0;
        OnDrag(news);
    }

    public void OnDrag(PointerEvent news)
    {
        if (news.IsPrimary && IsInteractable) Slider.NormalizedValue = ValueAt(news.Position) + fromPointer;
    }

    /// <summary>The value with the middle of the handle under a screen point.</summary>
    float ValueAt(Vector2 screenPoint)
    {
        var slider = Slider;
        var area = Track.Area;
        var place = ((Track.Object.WorldToLocal(screenPoint) - area.Min) / area.Size)[slider.Axis];
        if (slider.IsReversed) place = 1 - place;
        var way = 1 - slider.HandleShare;
        return way > 0 ? (place - slider.HandleShare / 2) / way : 0;
    }
}
