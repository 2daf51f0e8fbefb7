namespace Dunetrekka.Game;

/// <summary>A sleepy driver sinks onto a cactus, and leaves for the sky.</summary>
sealed class CactusCushionAd()
    : AdCartoon("sand", "#D9893F", ServiceText.AD_CUSHION_QUESTION, ServiceText.AD_CUSHION_NAME, ServiceText.AD_CUSHION_SLOGAN)
{
    protected override void Direct(Sequence film)
    {
        const float Seat = 92, Sting = 1.9f;
        Put("world/sand/decor_cactus", new(-470, 0));
        Put("world/sand/decor_skull", new(430, 0));
        var driver = Put("parts/pilot_seated", new(10, 240), 1.2f);
        var cushion = Put("ui/ads/cactus_cushion", new(-1100, 0));

        film.Insert(0, driver.Rect.TweenAnchoredY(Seat, Sting).Eased(Ease.InSine));
        film.Insert(0, driver.Object.TweenLocalRotation(14, Sting / 3).Looped(3, yoyo: true));
        film.Insert(0.6f, cushion.Rect.TweenAnchoredX(0, 0.8f).Eased(Ease.OutBack));
        film.Insert(Sting, Bonk(new(0, Seat - 30)));
        film.Insert(Sting, cushion.Object.PunchScale(new(0.15f, -0.25f), 0.5f));
        film.Insert(Sting, driver.Rect.TweenAnchoredY(1000, 0.4f));
        // What goes up comes down on the same cushion.
        film.Insert(3.5f, driver.Rect.TweenAnchoredY(Seat, 0.45f).Eased(Ease.InQuad));
        film.Insert(3.95f, Bonk(new(0, Seat - 30)));
        film.Insert(3.95f, driver.Rect.TweenAnchoredPosition(new(700, 1000), 0.6f));
        film.Insert(3.95f, driver.Object.TweenRotationBy(-360, 0.6f));
    }
}
