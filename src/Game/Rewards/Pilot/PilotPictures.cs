namespace Dunetrekka.Game;

public static class PilotPictures
{
    /// <summary>The share of the picture by which the pilot sits left of its middle, as in a cockpit.</summary>
    const float SeatShift = 0.15f;

    /// <summary>The pilot in the middle of a square.</summary>
    /// <param name="isPlayers">He wears what the player's pilot wears; otherwise only what he is given.</param>
    public static PilotSkinnerUI AddPilot(this Component parent, string name, float size, bool isPlayers = false, bool showsDetails = true)
    {
        var root = parent.AddRect(name).Sized(size, size);
        var bodyParts = new Dictionary<SkinPartElement, Image>();
        foreach (var part in PilotSkinnerUI.DrawingOrder)
        {
            var picture = root.AddRect(part.ToString()).Pin(At.Center, new(SeatShift * size, 0), new(size)).AddImage("Picture", null)
                .Stretch();
            picture.PreservesAspect = true;
            bodyParts[part] = picture;
        }
        var pilot = new PilotSkinnerUI(bodyParts, showsDetails);
        pilot.TakeOffSkins();
        if (!isPlayers) pilot.DisableAutoSkinUpdate();
        root.Object.Add<ShowsWhole>();
        return root.Object.Add(pilot);
    }
}
