namespace Dunetrekka.Engine;

/// <summary>Turns what the mouse and the fingers did since the last frame into events for the interface.</summary>
sealed class PointerSystem
{
    readonly List<PointerTrack> tracks = [];
    readonly List<Graphic> hits = [];
    readonly Wheel wheel = new();

    public void Advance()
    {
        var pointers = App.Input.Pointers;
        for (var i = 0; i < pointers.Count; i++)
        {
            if (i == tracks.Count) tracks.Add(new(pointers[i]));
            var track = tracks[i];
            if (!track.NeedsAttention) continue;
            var under = TopmostAt(pointers[i]);
            track.Advance(under);
            if (i == Pointer.LeftButton) wheel.Advance(track.News, under);
        }
    }

    SceneObject? TopmostAt(Pointer pointer)
    {
        App.Interface.HitsAt(pointer.Position, hits);
        return hits.Count > 0 ? hits[0].Object : null;
    }
}
