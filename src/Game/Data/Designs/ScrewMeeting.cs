using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Two screws that hold two parts together. This is the one rule for links, on the grid and without it.</summary>
/// <param name="First">Which of the first part's screws.</param>
/// <param name="OnFirst">Where the second part's screw lies, as a point of the first part.</param>
public readonly record struct ScrewMeeting(int First, int Second, Vector2 OnFirst, Vector2 OnSecond)
{
    /// <summary>Whether screws at two places hold each other.</summary>
    public static bool AreNear(Vector2 first, Vector2 second) => Vector2.Distance(first, second) < 2 * ConnectionPoint.Radius;

    public static IReadOnlyList<ScrewMeeting> Between(
        IReadOnlyList<ConnectionPoint> firstScrews, PartPose first, IReadOnlyList<ConnectionPoint> secondScrews, PartPose second)
    {
        List<ScrewMeeting>? meetings = null;
        for (var i = 0; i < firstScrews.Count; i++)
        {
            var own = first.ToGrid(firstScrews[i].Place);
            for (var j = 0; j < secondScrews.Count; j++)
                if (second.ToGrid(secondScrews[j].Place) is var near && AreNear(own, near))
                    (meetings ??= []).Add(new(i, j, first.ToPart(near), second.ToPart(own)));
        }
        return meetings ?? (IReadOnlyList<ScrewMeeting>)[];
    }
}
