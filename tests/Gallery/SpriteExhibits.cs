/*
 * Draws the same cockpit sprite in four rows of five: plain, flashing, greyed and dissolving.
 * Effects passes Show a function for each row. Show turns the column's step into a share and gives
 * it to that function.
 */
using System.Numerics;

namespace Dunetrekka.Gallery;

/// <summary>What sprites can do in the world.</summary>
static class SpriteExhibits
{
    public static void Effects()
    {
        var camera = App.Scenes.Active.Create("Camera").Add<Camera>();
        camera.Background = Color.Hex("#E8C48A");
        for (var i = 0; i < 5; i++)
        {
            Show(new(i * 3 - 6, 3), share => default, i);
            Show(new(i * 3 - 6, 1), share => new(Flash: share), i);
            Show(new(i * 3 - 6, -1), share => new(Grey: share), i);
            Show(new(i * 3 - 6, -3), share => new(Dissolve: share), i);
        }
    }

    static void Show(Vector2 position, Func<float, Effects> effects, int step)
    {
        var thing = App.Scenes.Active.Create("Part");
        thing.Position = position;
        var renderer = thing.Add<SpriteRenderer>();
        renderer.Sprite = App.Assets.Sprite("parts/cockpit_basic");
        // Steps 0 to 4 become 0, 0.25, 0.5, 0.75 and 1; dividing by a float avoids integer
        // division.
        renderer.Effects = effects(step / 4f);
    }
}
