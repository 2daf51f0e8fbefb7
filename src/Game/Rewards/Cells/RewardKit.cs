namespace Dunetrekka.Game;

/// <summary>The cells and cards in which rewards, experience and clothes are shown.</summary>
public static class RewardKit
{
    /// <summary>A card for any one reward.</summary>
    public static BaseRewardItemUI AddRewardItem(this Component parent, string name, float width = PartCard.Width)
    {
        var root = parent.AddCardPlace(name, width);
        var body = root.AddCardFace("Body", RewardArt.CardOfThings, width);
        var part = body.AddPartCell("Part", width);
        var face = new RewardFace(
            body, part.Get<Image>()!, part, body.AddCurrencyCell("Currency", width), body.AddSkinPartCell("Skin", width),
            body.AddLocationCell("Location", width), body.AddNewFlag().Object.Rect);
        var legendary = body.AddParticles("Legendary", ParticleEffects.Twinkle() with { Rate = 8, Size = (0.1f, 0.2f) }, 1.5f * width);
        legendary.Object.Active = false;
        return root.Object.Add(new BaseRewardItemUI(face, body.Object.Add<FadeFromPositionAnimationUI>(), legendary));
    }

    /// <summary>A pilot, and beside him a button for each piece of his outfit.</summary>
    public static SkinVariantUI AddSkinVariant(this Component parent, string name)
    {
        var root = parent.AddRect(name).Sized(400, 380).OnLightPanel();
        var pilot = root.AddPilot("Pilot", 300).Pin(At.Center, new(-62, 0));
        return root.Object.Add(new SkinVariantUI(pilot, Add("helmet", 116), Add("jacket", 0), Add("pants", -116)));

        SkinPartSelectorUI Add(string piece, float height)
        {
            var place = root.AddRect(piece).Pin(At.Right, new(-20, height), new(104));
            var body = place.AddRect("Body").Stretch();
            var select = body.AddPushButton<AnimatedButtonWithGrayscale>("Select", Art.Kit("button_neutral"), "button_focus").Stretch();
            select.Body.AddIcon(piece, 72);
            var overlay = body.AddPicture("Lock", Art.Kit("lock_overlay"), 104);
            var frame = body.AddImage("Selection", Art.Kit("selection"), SpriteFit.Sliced).Stretch(new(-8));
            frame.Object.Active = overlay.Object.Active = place.Object.Active = false;
            return place.Object.Add(new SkinPartSelectorUI(select, overlay.Rect, frame.Rect,
                place.Object.Add(new AnimationItemListAppear(body))));
        }
    }
}
