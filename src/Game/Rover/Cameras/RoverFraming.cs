using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Keeps a rover of any build clear of the race's screen, in a view that follows its cockpit.</summary>
static class RoverFraming
{
    /// <summary>The shares of the picture between the dial and the pedals below and the panels above.</summary>
    static readonly Bounds Free = new(new(0.05f, 0.25f), new(0.95f, 0.78f));

    /// <summary>The free part while the screen asks whether a rover is stuck.</summary>
    static readonly Bounds FreeWhenStuck = new(Free.Min, Free.Max with { Y = 0.7f });

    /// <summary>The framing nearest to the wanted one at which the rover is in the free part; its bottom and rear come first.</summary>
    /// <param name="size">Half the height of the view.</param>
    public static Vector2 Frame(Vector2 wanted, float size, float aspect) => Frame(Reach(), Free, wanted, size, aspect);

    /// <summary>The same for when the rover, which stands upright now, lies on its back.</summary>
    public static Vector2 FrameOnItsBack(Vector2 wanted, float size, float aspect)
    {
        var upright = Reach();
        return Frame(new(-upright.Max, -upright.Min), FreeWhenStuck, wanted, size, aspect);
    }

    /// <summary>Half the height of the smallest view whose free part holds the whole rover.</summary>
    public static float SmallestSize(float aspect)
    {
        var view = Reach().Size / Free.Size;
        return MathF.Max(view.X / aspect, view.Y) / 2;
    }

    static Vector2 Frame(Bounds reach, Bounds free, Vector2 wanted, float size, float aspect)
    {
        var view = new Vector2(aspect, 1) * 2 * size;
        return Vector2.Max(Vector2.Min(wanted, free.Max - reach.Max / view), free.Min - reach.Min / view);
    }

    /// <summary>The box around the rover, from its cockpit. What came off it, or off a part, may lie far behind.</summary>
    static Bounds Reach()
    {
        if (RoverBlackBox.Instance is not { } rover) return default;
        var cockpit = rover.Object.Position;
        var box = rover.GetRoverPhysicsModel.Where(part => part.ElementState == ElementStates.Enabled)
            .SelectMany(part => part.Figure.Pictures.Values.Where(picture => picture.Object.GetAbove<RoverPhysicsElement>() == part))
            .Where(picture => picture.IsRunning)
            .Aggregate(new Bounds(cockpit, cockpit), (all, picture) => all.Union(picture.WorldBounds));
        return new(box.Min - cockpit, box.Max - cockpit);
    }
}
