using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How parts hang together.</summary>
partial class RoverConstructor
{
    readonly List<Bounds> footprints = [];
    readonly List<Vector2> screws = [];

    /// <summary>Whether screws at two places hold each other.</summary>
    public static bool TwoConnectionIsNear(Vector2 firstRmeConnection, Vector2 secondRmeConnection) =>
        ScrewMeeting.AreNear(firstRmeConnection, secondRmeConnection);

    public static bool CanTwoObjectsConnected(RoverModelElement firstRme, RoverModelElement secondRme) =>
        firstRme.IsConnectable && secondRme.IsConnectable && Meetings(firstRme, secondRme).Count > 0;

    public static bool HasRMEConnection(RoverModelElement rme) => rme.Neighbours.Any();

    /// <summary>Takes a part's links apart, on both sides.</summary>
    public static void ClearOldConnection(RoverModelElement rme)
    {
        foreach (var node in rme.NearElements)
        {
            foreach (var back in node.NearElement?.NearElements ?? [])
                if (back.NearPoint == node) back.MakeFree();
            node.MakeFree();
        }
    }

    public static HashSet<T> GetAllConnectedElements<T>(T root, Func<T, IEnumerable<T>> getConnectedElements) =>
        LinkedParts.Of(root, getConnectedElements);

    /// <summary>Links two parts wherever their screws meet.</summary>
    public void CalculateTwoObjectsConnections(RoverModelElement firstRme, RoverModelElement secondRme)
    {
        foreach (var meeting in Meetings(firstRme, secondRme)) SetModelElementsConnection(firstRme, secondRme, meeting);
    }

    public void SetModelElementsConnection(RoverModelElement firstRme, RoverModelElement secondRme, ScrewMeeting meeting)
    {
        var (first, second) = (firstRme.NearElements[meeting.First], secondRme.NearElements[meeting.Second]);
        first.Bind(secondRme, second, meeting.OnFirst - firstRme.CenterOfElement);
        second.Bind(firstRme, first, meeting.OnSecond - secondRme.CenterOfElement);
        effects.QueueWelding(firstRme.Pose.ToGrid(meeting.OnFirst));
    }

    public void CalculateAllConnections()
    {
        foreach (var part in parts) ClearOldConnection(part);
        for (var i = 0; i < parts.Count; i++)
            for (var j = 0; j < i; j++) CalculateTwoObjectsConnections(parts[i], parts[j]);
        effects.StopWelding();
    }

    /// <summary>Marks what a part overlaps, and nothing else.</summary>
    /// <returns>Those parts and then the part itself, or nothing.</returns>
    public List<RoverModelElement> CheckCrossingRME(RoverModelElement? activeRME, bool disableHighlight)
    {
        List<RoverModelElement> crossing = [];
        if (activeRME is null) return crossing;
        var footprint = activeRME.PartPolygon;
        foreach (var part in parts)
        {
            if (part == activeRME) continue;
            if (footprint is { } own && part.PartPolygon is { } other && own.Overlaps(other)) crossing.Add(part);
            else part.MakeElementNonCrossing();
        }
        if (crossing.Count > 0) crossing.Add(activeRME);
        else activeRME.MakeElementNonCrossing();
        foreach (var part in crossing) part.MakeElementCrossing(disableHighlight);
        return crossing;
    }

    /// <summary>A free place where a new copy of a part would hold on to the rover: a low one, and unturned if that can be.</summary>
    public Vector2? FindPlaceFor(RoverModelElement part)
    {
        const float Play = 0.1f;
        var cells = part.Blueprint.Cells;
        var ownScrews = part.Blueprint.ConnectionPoints;
        for (var turn = 0; turn < (part.Allows(ModelElementToolbarComponents.Rotate) ? 360 : 1); turn += ROTATION_STEP)
            foreach (var place in Lattice.PlacesFor(Lattice.Turned(cells, turn)))
            {
                var area = Lattice.AreaOf(place, Lattice.Turned(cells, turn)).Grow(-Play);
                var pose = new PartPose(place, turn, false);
                if (parts.Exists(other => other.Area.Overlaps(area))) continue;
                if (parts.Exists(other =>
                        !other.IsDisconnected && ScrewMeeting.Between(ownScrews, pose, other.Blueprint.ConnectionPoints, other.Pose).Count > 0))
                    return place;
            }
        return null;
    }

    public bool CheckOutsideGrid(RoverModelElement rme) => !ContainsBounds(GridBounds, rme.PartPolygon ?? rme.Area);

    public void MarkCrossingCells()
    {
        footprints.Clear();
        screws.Clear();
        foreach (var part in parts)
        {
            if (part.PartPolygon is { } footprint) footprints.Add(footprint);
            var pose = part.Pose;
            var points = part.Blueprint.ConnectionPoints;
            for (var i = 0; i < points.Count; i++) screws.Add(pose.ToGrid(points[i].Place));
        }
        BackgroundGrid.UpdateCellsFilling(footprints, screws);
    }

    /// <summary>Marks what has no way to the cockpit, and weighs the rest.</summary>
    public void UpdateConnectedElements()
    {
        if (parts.Find(IsCockpit) is not { } cockpit)
        {
            App.Log.Info($"RoverConstructor.UpdateConnectedElements cockpit is null. Count rme {parts.Count}");
            return;
        }
        var connected = GetAllConnectedElements(cockpit, static part => part.Neighbours);
        var moment = Vector2.Zero;
        var mass = 0f;
        foreach (var part in parts)
        {
            part.MakeElementDisconnected(!connected.Contains(part));
            if (!part.IsDisconnected)
            {
                moment += part.CenterOfMass * part.Mass;
                mass += part.Mass;
            }
        }
        centerOfMass.Value = moment / mass;
    }

    static IReadOnlyList<ScrewMeeting> Meetings(RoverModelElement first, RoverModelElement second) =>
        ScrewMeeting.Between(first.Blueprint.ConnectionPoints, first.Pose, second.Blueprint.ConnectionPoints, second.Pose);

    void Refresh()
    {
        MarkCrossingCells();
        UpdateConnectedElements();
    }
}
