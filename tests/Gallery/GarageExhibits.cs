/*
 * Fills the active scene with rover parts, either a sheet that repeats each blueprint under four
 * looks or a single ghost rover made from a saved design. Both entry points call Prepare first,
 * which sets the sorting layers, stocks the workshop and places the camera. Only then do they
 * fetch parts and instantiate them.
 */
using System.Numerics;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>Parts as the garage shows them, and ghosts.</summary>
static class GarageExhibits
{
    /// <summary>Every part as it is, overlapping, cut off and as a hologram.</summary>
    public static void Looks()
    {
        const float Width = 42, Gap = 0.3f, RowHeight = 2.3f;
        Prepare(new(Width / 2, -11.4f), 13);
        Action<RoverModelElement>[] looks =
        [
            _ => { }, part => part.MakeElementCrossing(disableHighlight: false), part => part.MakeElementDisconnected(true),
            part => part.EnableHintMode(),
        ];
        var place = Vector2.Zero;
        foreach (var (id, blueprint) in PartBlueprints.All)
        {
            // Wraps before a part and not within it, so its four looks share a row. A part 2 cells
            // wide needs 4 × 2.3 = 9.2 units and moves down a row once X is past 32.8.
            if (place.X + looks.Length * (blueprint.Cells.Width + Gap) > Width) place = new(0, place.Y - RowHeight);
            foreach (var look in looks)
            {
                var part = RoverPartsManager.Instance.GetGameItemByID(id).RoverPartModelEl.Instantiate<RoverModelElement>();
                // X runs along the left edges, so half the width is added to reach the middle of
                // the part's span.
                part.Object.Position = place + new Vector2(blueprint.Cells.Width / 2f, 0);
                look(part);
                place.X += blueprint.Cells.Width + Gap;
            }
        }
    }

    public static void Ghost()
    {
        Prepare(default, 4);
        var replay = new ReplayStream { Rover = RoverDesigns.Load("courier").ConvertAll(part => part.ToSubclassRME()) };
        RoverBuilder.Instance.BuildShadowRover(replay, App.Scenes.Active.Create("Ghost"), "Captain <s>Rusty");
    }

    static void Prepare(Vector2 middle, float size)
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        Workshop.Stock();
        App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#4F8FA8"), Size = size }).Object.Position = middle;
    }
}
