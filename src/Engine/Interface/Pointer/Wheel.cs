using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Spreads the wheel's steps over some frames, so that lists glide instead of jumping.</summary>
sealed class Wheel
{
    const float UnitsPerStep = 100;
    const float SharePerSecond = 15;

    SceneObject? target;
    Vector2 left;

    public void Advance(PointerEvent news, SceneObject? under)
    {
        if (App.Input.Scroll != Vector2.Zero)
        {
            var found = PointerTrack.Nearest<IScroll>(under);
            left = App.Input.Scroll * UnitsPerStep + (found == target ? left : Vector2.Zero);
            target = found;
        }
        if (left == Vector2.Zero) return;

        news.Scroll = left.Length() < 1 ? left : left * Math.Min(1, SharePerSecond * App.Time.RealDelta);
        left -= news.Scroll;
        news.SendTo<IScroll>(target, static (it, news) => it.OnScroll(news));
        news.Scroll = Vector2.Zero;
    }
}
