using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A penguin with a turbine delivers a crate of glass as far as the next snowman.</summary>
sealed class PenguinPostAd()
    : AdCartoon("ice", "#CFE8F7", ServiceText.AD_POST_QUESTION, ServiceText.AD_POST_NAME, ServiceText.AD_POST_SLOGAN)
{
    protected override void Direct(Sequence film)
    {
        const float Start = 1.3f, Crash = 2.1f;
        const int Splinters = 9;
        Put("world/ice/decor_pine", new(-560, 0));
        var snowman = Put("world/ice/decor_snowman", new(300, 0), 1.3f);
        var courier = PutGroup("Courier", new(-330, 0));
        var flame = Put("parts/turbine_flame", new(-200, 20), on: courier);
        Put("parts/turbine_basic", new(-76, 20), on: courier);
        Put("world/ice/decor_penguin", default, 1.2f, courier);
        var crate = Put("parts/package_glass", new(0, 140), on: courier);
        flame.Object.Active = false;

        film.Insert(0.2f, courier.Object.TweenLocalRotation(6, 0.25f).Looped(4, yoyo: true));
        film.Insert(Start, () => flame.Object.Active = true);
        film.Insert(Start, courier.TweenAnchoredX(150, Crash - Start).Eased(Ease.InQuad));
        film.Insert(Crash, () => flame.Object.Active = crate.Object.Active = false);
        film.Insert(Crash, Bonk(new(220, 110)));
        film.Insert(Crash, snowman.Object.TweenLocalRotation(-14, 0.4f).Eased(Ease.OutBack));
        film.Insert(Crash, courier.TweenAnchoredX(20, 0.5f));
        for (var i = 0; i < Splinters; i++)
        {
            var splinter = Put("ui/ads/splinter", new(150, 170));
            var seconds = 0.9f + 0.17f * i;
            splinter.Object.LocalScale = Vector2.Zero;
            splinter.Object.LocalRotation = 37 * i % 50 - 25;
            film.Insert(Crash, splinter.Object.TweenScale(0.7f + 0.15f * (i % 3), 0.05f));
            film.Insert(Crash, splinter.Rect.TweenAnchoredX(-400 + 115 * (i * 4 % Splinters), seconds));
            film.Insert(Crash, splinter.Rect.TweenAnchoredY(0, seconds).Eased(Ease.InBack.With(6)));
        }
    }
}
