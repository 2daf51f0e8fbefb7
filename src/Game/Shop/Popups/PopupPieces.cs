namespace Dunetrekka.Game;

/// <summary>What the pop-ups of the shop are composed of, beyond the kit.</summary>
static class PopupPieces
{
    public static Sprite OfferPicture(string name) => App.Assets.Sprite("ui/offers/" + name);

    /// <summary>Lit ground with turning rays, for the picture of what is on offer.</summary>
    public static Rect AddShowcase(this Component parent, string name, LightColor light, float width)
    {
        var showcase = parent.AddRect(name).OnLight(light).Sized(width);
        var inside = showcase.AddChild<ClipArea>("Inside").Stretch(new(6));
        inside.AddRays("Rays", Color.White.WithAlpha(0.35f)).Pin(At.Center, default, new(width * 1.6f));
        return showcase;
    }

    /// <summary>A showcase with a picture that never changes.</summary>
    public static Image AddShowcase(this Component parent, string picture, float width, LightColor light) =>
        parent.AddShowcase("Showcase", light, width).AddPicture("Picture", OfferPicture(picture), width - 32).Pin(At.Center);

    /// <summary>A sentence or two that take the room that is left.</summary>
    public static Label AddSentence(this Component parent, string name, float size = 36) =>
        parent.AddLabel(name, "", Texts.Label with { Size = size }).ShareRoom();
}
