namespace Dunetrekka.Game;

/// <summary>The markers where the last run and the best run ended.</summary>
partial class TrackController
{
    /// <summary>Metres: the last run's marker keeps so far from the record, and a record must be longer than this.</summary>
    const float PointerGap = 2.5f, ShortestRecord = 5;

    public enum TrackPointers
    {
        BestMileage = 0,
        LastFail = 1,
    }

    /// <summary>What markers can stand on.</summary>
    public static uint TerrainMaskLayer => TouchingLayers.GroundAndWater;

    public GroundedTrackPointer BestMileagePointer => field ??= AddRecordPointer();

    public GroundedTrackPointer LastFailPointer => field ??= AddFailPointer();

    /// <summary>Takes a marker off the track, and lets it wait for the rover if the mission has a place for it.</summary>
    public void CheckPointerShouldEnable(TrackPointers type)
    {
        var mission = Mission;
        var pointer = Hidden(type == TrackPointers.LastFail ? LastFailPointer : BestMileagePointer);
        var best = mission.BestMileagePosition;
        var last = mission.LastMileagePositions.LastOrDefault(end => end.X != 0);
        var length = mission.DataItem.Length > 0 ? mission.DataItem.Length : float.MaxValue;
        (pointer.PointerPosition, pointer.WaitingForShow) = type == TrackPointers.LastFail
            ? (last, last.X > 0 && last.X < length && MathF.Abs(last.X - best.X) > PointerGap)
            : (best, best.X > 0 && mission is CompanyUserMission { IsCompleted: false });
        if (pointer.WaitingForShow) pointer.SetBiome(mission.Location.Biome);
    }

    /// <summary>Sets down the markers that wait before a place.</summary>
    public void CullingTrackPointers(float x)
    {
        if (LastFailPointer is { WaitingForShow: true } last && last.PointerPosition.X < x) last.PutOnPosition();
        if (BestMileagePointer is not { WaitingForShow: true, PointerPosition.X: > ShortestRecord } best || best.PointerPosition.X >= x) return;
        best.PutOnPosition();
        if (best.IsRunning) best.Get<BestMileageAnimation>()!.ResetAnimation();
    }

    static GroundedTrackPointer Hidden(GroundedTrackPointer pointer)
    {
        pointer.Object.Active = pointer.ShowOnMinimap = pointer.WaitingForShow = false;
        return pointer;
    }

    GroundedTrackPointer AddFailPointer()
    {
        var pointer = new SceneObject("LastFail", Object).Add(new GroundedTrackPointer("marker_fail", DrawOrder.Decor));
        pointer.Object.Add(new LightMaterialSelector(pointer.Look));
        return Hidden(pointer);
    }

    GroundedTrackPointer AddRecordPointer()
    {
        var pointer = new SceneObject("BestMileage", Object)
            .Add(new GroundedTrackPointer(BestMileageAnimation.Drawing, BestMileageAnimation.Layer) { IsDisableRotation = true });
        pointer.Object.Add(new BestMileageAnimation(pointer));
        return Hidden(pointer);
    }

    /// <summary>The record's marker of the race before goes too; it is armed when the next begins.</summary>
    void PreparePointers()
    {
        Hidden(BestMileagePointer);
        CheckPointerShouldEnable(TrackPointers.LastFail);
    }
}
