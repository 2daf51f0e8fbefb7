using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A rover rolls away backwards, and is cured of rolling for good.</summary>
sealed class SquareWheelsAd()
    : AdCartoon("terra", "#7DB544", ServiceText.AD_WHEELS_QUESTION, ServiceText.AD_WHEELS_NAME, ServiceText.AD_WHEELS_SLOGAN)
{
    protected override void Direct(Sequence film)
    {
        const float Change = 1.7f, Hop = 0.4f;
        Put("world/terra/decor_tree", new(520, 0));
        Put("world/terra/decor_sign", new(-500, 0));
        var rover = PutGroup("Rover", new(330, 8));
        foreach (var art in new[] { "cockpit_basic#back", "pilot_seated", "cockpit_basic#front" }) Put("parts/" + art, new(0, 150), on: rover);
        foreach (var side in new[] { -100, 100 })
        {
            Put("parts/frame_2x1", new(side, 70), on: rover);
            var wheel = Put("parts/wheel_big#wheel", default, 0.65f, rover);
            wheel.Rect.Set(At.Bottom, At.Bottom, At.Center, new(side * 1.4f, 62), wheel.Rect.Size);
            var square = App.Assets.Sprite("ui/ads/square_wheel");
            film.Insert(0, wheel.Object.TweenRotationBy(540, Change).Eased(Ease.InQuad));
            film.Insert(Change, () => wheel.Sprite = square);
            film.Insert(Change, Bonk(new(side * 1.4f - 200, 0)));
            for (var at = Punchline; at < PracticeAdScreen.Seconds - Hop; at += 2 * Hop)
                film.Insert(at, wheel.Object.TweenRotationBy(-40, Hop / 2).Looped(2, yoyo: true));
        }
        film.Insert(0, rover.TweenAnchoredX(-200, Change).Eased(Ease.InQuad));
        film.Insert(Change, rover.Object.PunchScale(new(0.1f, -0.15f), 0.4f));
        for (var at = Punchline; at < PracticeAdScreen.Seconds - Hop; at += 2 * Hop)
            film.Insert(at, rover.TweenAnchoredPositionBy(new Vector2(36, 24), Hop / 2).Looped(2, yoyo: true));
    }
}
