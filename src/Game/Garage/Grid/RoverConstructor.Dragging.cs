using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How parts are lifted, moved and dropped.</summary>
partial class RoverConstructor
{
    /// <summary>In seconds.</summary>
    const float ReturnTime = 0.08f, FlightTime = 0.5f;

    /// <summary>The part on its way home or back to its place; there is never more than one.</summary>
    Tween? flight;

    /// <summary>The latest flight of a part that stays in the design.</summary>
    Tween? wayBack;

    /// <summary>Where the held part stood; none for one out of a list.</summary>
    Vector2? startDndPosition;

    /// <summary>From the pointer to the middle of the held part.</summary>
    Vector2 grip;

    bool isSnapped;

    /// <summary>The part that is held.</summary>
    public RoverModelElement? DraggableElement { get; private set; }

    /// <summary>Tells where on the screen a part flies to when it leaves the grid.</summary>
    public Func<RoverModelElement, Vector2> HomeOf { get; set; } = _ => Vector2.Zero;

    public static bool IsPartSideSnapToCellCenter(int sizeInCells) => Lattice.HasMiddleCell(sizeInCells);

    /// <summary>Edges that coincide count as inside.</summary>
    public static bool ContainsBounds(Bounds larger, Bounds less) => larger.Contains(less.Min) && larger.Contains(less.Max);

    /// <summary>A point of the screen as a place on the grid.</summary>
    public Vector2 ConvertScreenToWorldPosition(Vector2 screenPosition) =>
        Object.WorldToLocal(CameraManager.Instance.EngineCamera.ScreenToWorld(screenPosition));

    /// <summary>The part whose cells lie under a point of the screen; of several the latest.</summary>
    public RoverModelElement? ElementAt(Vector2 screenPosition)
    {
        var place = ConvertScreenToWorldPosition(screenPosition);
        for (var i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Area.Contains(place)) return parts[i];
        return null;
    }

    /// <summary>Lifts a part of the grid, or a new copy of any other.</summary>
    /// <param name="heldAt">The point of the screen by which a part of the grid is taken; its middle when left out.</param>
    public RoverModelElement StartDnD(RoverModelElement rme, Vector2? heldAt = null)
    {
        StopMotions();
        dndCounter++;
        isSnapped = parts.Contains(rme);
        startDndPosition = isSnapped ? rme.Object.LocalPosition : null;
        grip = isSnapped && heldAt is { } point ? rme.Object.LocalPosition - ConvertScreenToWorldPosition(point) : default;
        if (isSnapped) ClearOldConnection(rme);
        else
        {
            var name = ElementNames.New(rme.ID, parts.Select(part => part.Object.Name));
            rme = Add(rme.PartDataItem);
            rme.Object.Name = name;
            rme.Object.LocalPosition = GridBounds.Size;
        }
        DraggableElement = rme;
        isChanged = true;
        rme.SetDragState(true);
        ShowWhatDropWouldDo(rme);
        UpdateConnectedElements();
        return rme;
    }

    /// <summary>Leads the held part: from cell to cell within the grid, freely beside it.</summary>
    public void SetPositionTemporaryElement(Vector2 screenPosition)
    {
        if (DraggableElement is not { } held) return;
        var pointer = ConvertScreenToWorldPosition(screenPosition);
        var wasSnapped = isSnapped;
        isSnapped = GridBounds.Contains(pointer + grip) || GridBounds.Contains(pointer);
        var place = isSnapped ? Lattice.Snap(pointer + grip, held.SizeInGridCells) : pointer + grip;
        if (place == held.Object.LocalPosition) return;

        if (isSnapped || wasSnapped) held.GlideTo(place);
        else held.Object.LocalPosition = place;
        ShowWhatDropWouldDo(held);
        // No link changes on the way, and of all held parts only a cockpit has any weight.
        if (IsCockpit(held)) UpdateConnectedElements();
    }

    /// <summary>Drops the held part on the grid. It pushes out what it covers, unless it is refused.</summary>
    public void PutInZone()
    {
        if (DraggableElement is not { } held) return;
        if (PushedOutBy(held) is not { } pushedOut)
        {
            PutOutZone();
            return;
        }
        foreach (var part in pushedOut) StartElementAnimationToHome(part);
        OnPutInPart?.Invoke();
        if (DraggableElement is null) return;

        Release(held);
        Fasten(held);
        Play(AudioClipsEnum.PutPart);
    }

    /// <summary>Sends the held part home; the only cockpit goes back to its place.</summary>
    public void PutOutZone()
    {
        if (DraggableElement is not { } held) App.Log.Info("RoverConstructor: DraggableElement is null");
        else
        {
            if (IsCockpit(held) && OtherCockpit(held) is null) PutOutToStartPosition();
            else SendHome(held);
            Play(AudioClipsEnum.PartOutOfZone);
        }
        OnPutOutPart?.Invoke();
    }

    /// <summary>Lets the held part spring back to where it came from.</summary>
    public void PutOutToStartPosition()
    {
        if (DraggableElement is not { } held) return;
        if (startDndPosition is not { } start)
        {
            SendHome(held);
            return;
        }
        Release(held);
        Fly(held, start, ReturnTime, Ease.OutQuad, () => Fasten(held));
        wayBack = flight;
    }

    static void Play(AudioClipsEnum clip) => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, clip);

    RoverModelElement? OtherCockpit(RoverModelElement held) => parts.Find(part => part != held && IsCockpit(part));

    /// <summary>What has to leave for a part where it is now; null when it can't stay there. Marks what it covers.</summary>
    List<RoverModelElement>? PushedOutBy(RoverModelElement held)
    {
        var covered = CheckCrossingRME(held, disableHighlight: false);
        covered.Remove(held);
        if (!IsCockpit(held)) return covered.Exists(IsCockpit) ? null : covered;
        if (OtherCockpit(held) is not { } old) return covered;
        return covered switch
        {
            [] => [old],
            [var one] when IsCockpit(one) => covered,
            _ => null,
        };
    }

    void ShowWhatDropWouldDo(RoverModelElement held)
    {
        var pushedOut = PushedOutBy(held);
        held.IsUnwanted = pushedOut is null || CheckOutsideGrid(held);
        Unmark();
        foreach (var part in parts) part.StandsFirm = held.IsUnwanted && part.CrossingCount > 0;
        if (!held.IsUnwanted)
        {
            foreach (var part in pushedOut!)
            {
                // A cockpit has to leave for another even if it isn't covered.
                part.MakeElementCrossing(disableHighlight: false);
                part.Push = WayOut(part.Area, held.Area);
            }
            var staying = parts.FindAll(part => part != held && !pushedOut.Contains(part));
            if (!MarkMeetings(held, staying, isTurned: false) && LooksForHold(held)) MarkMeetingsAfterTurn(held, staying);
        }
        MarkCrossingCells();
    }

    /// <summary>The shortest way on which a part comes half a cell out from under another one.</summary>
    static Vector2 WayOut(Bounds part, Bounds cover)
    {
        const float Seen = 0.5f, Least = 0.2f;
        var (way, covered) = new[]
        {
            (Vector2.UnitY, cover.Max.Y - part.Max.Y), (-Vector2.UnitX, part.Min.X - cover.Min.X),
            (Vector2.UnitX, cover.Max.X - part.Max.X), (-Vector2.UnitY, part.Min.Y - cover.Min.Y),
        }.MinBy(side => side.Item2);
        return way * MathF.Max(covered + Seen, Least);
    }

    /// <summary>Lights up the screws by which a part would hold on to others as it stands; returns whether there are any.</summary>
    /// <param name="isTurned">Whether it doesn't stand so yet: then its own screw lies elsewhere, and its picture over the others'.</param>
    static bool MarkMeetings(RoverModelElement held, List<RoverModelElement> others, bool isTurned)
    {
        var isAny = false;
        foreach (var part in others)
            foreach (var meeting in Meetings(held, part))
            {
                isAny = part.NearElements[meeting.Second].IsMeeting = true;
                if (isTurned) part.HasMarksOnTop = true;
                else held.NearElements[meeting.First].IsMeeting = true;
            }
        return isAny;
    }

    void Unmark()
    {
        foreach (var part in parts)
        {
            part.Push = default;
            part.HasMarksOnTop = part == DraggableElement;
            foreach (var node in part.NearElements)
                if (node.IsMeeting) node.IsMeeting = false;
        }
    }

    void Release(RoverModelElement held)
    {
        DraggableElement = null;
        held.SetDragState(false);
        Unmark();
    }

    /// <summary>Whether a part turns by itself where it holds on to nothing.</summary>
    static bool LooksForHold(RoverModelElement part) => part.NearElements.Length <= 1;

    void Fasten(RoverModelElement part) =>
        MakeNearConnection(part, ignoreFirstStep: false, nextEmptyPosition: false, ignoreAutoRotation: !LooksForHold(part));

    void SendHome(RoverModelElement held)
    {
        Release(held);
        StartElementAnimationToHome(held);
        Refresh();
    }

    /// <summary>It leaves the design at once, but counts until it has landed.</summary>
    void StartElementAnimationToHome(RoverModelElement part)
    {
        ClearOldConnection(part);
        part.DisableConnectionPointsContainer();
        parts.Remove(part);
        flight?.Kill(complete: true);
        part.SetLeavingState(FlightTime);
        Fly(part, ConvertScreenToWorldPosition(HomeOf(part)), FlightTime, Ease.OutCubic, () =>
        {
            Play(AudioClipsEnum.PartToHomePositionFinish);
            CheckCrossingRME(part, disableHighlight: false);
            DestroyRme(part);
            MarkCrossingCells();
        });
    }

    void Fly(RoverModelElement part, Vector2 to, float seconds, Ease ease, Action land)
    {
        flight?.Kill(complete: true);
        flight = part.Object.TweenLocalPosition(to, seconds).Eased(ease).InRealTime().OnComplete(() =>
        {
            flight = null;
            part.Object.LocalPosition = to;
            land();
        });
    }

    /// <summary>Nothing may look for a hold while a part of the design is between two places.</summary>
    void EndWayBack()
    {
        if (flight == wayBack) flight?.Kill(complete: true);
    }

    /// <summary>A held part returns to where it came from, and all that moves arrives at once.</summary>
    void StopMotions()
    {
        PutOutToStartPosition();
        flight?.Kill(complete: true);
        foreach (var part in parts) part.CompleteMotion();
    }
}
