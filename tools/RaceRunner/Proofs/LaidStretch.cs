using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>A stretch and where it comes to lie, also while the track is too short or too long.</summary>
sealed record LaidStretch(Stretch Stretch, Vector2 Start, Vector2 End)
{
    public static IEnumerable<LaidStretch> AllOf(TrackFile file)
    {
        var line = new TrackLine(new(file.Name.Contains('/') ? 0 : TrackPlan.LevelStart, 0));
        foreach (var stretch in file.Stretches)
        {
            var start = line.End;
            stretch.Shape(line);
            yield return new(stretch, start, line.End);
        }
    }
}
