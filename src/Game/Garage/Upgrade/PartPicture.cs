using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A part shown large, with two white lights that keep to its shape.</summary>
sealed class PartPicture
{
    const float LargestScale = 2.8f;

    readonly Graphic sweep;

    public PartPicture(Component parent)
    {
        Holder = parent.AddRect("Holder").Pin(At.Center);
        Image = Holder.AddImage("Picture", null).Stretch();
        Flash = Image.AddImage("Flash", null).Stretch().Colored(ColorPresets.TRANSPARENT);
        Image.Object.Add<Mask>();
        sweep = Image.AddColor("Sweep", Color.White).Stretch();
        Flash.Effects = new(Flash: 1);
        sweep.CatchesPointer = false;
        ResetSweep();
    }

    public Rect Holder { get; }

    public Image Image { get; }

    /// <summary>Covers the whole part as it fades in.</summary>
    public Image Flash { get; }

    /// <param name="room">It is enlarged to fill this.</param>
    public void Show(Sprite sprite, Vector2 size, Vector2 room)
    {
        Image.Sprite = Flash.Sprite = sprite;
        Holder.Size = size;
        Holder.Object.LocalScale = new(Math.Min(LargestScale, Math.Min(room.X / size.X, room.Y / size.Y)));
    }

    public void ResetSweep()
    {
        sweep.Object.LocalScale = new(1, 0);
        sweep.Color = Color.White;
    }

    /// <summary>A band of light opens from the middle, and fades.</summary>
    public Sequence GetSweep(float seconds, Ease fade) =>
        new Sequence().Join(sweep.Object.TweenScaleY(1, seconds)).Join(sweep.TweenAlpha(0, seconds).Eased(fade));
}
