namespace Dunetrekka.Game;

/// <summary>How parts are turned and mirrored, and how they look for a hold by themselves.</summary>
partial class RoverConstructor
{
    /// <summary>
    /// A free part first tries to hold on where it stands. A linked one with a single screw turns until it holds again, any other
    /// by one step.
    /// </summary>
    public void RotateRME(RoverModelElement rme)
    {
        EndWayBack();
        if (IsRotateActive) return;
        rotationCounter++;
        var isLinked = HasRMEConnection(rme);
        ClearOldConnection(rme);
        var needsHold = isLinked && rme.NearElements.Length == 1;
        MakeNearConnection(rme, ignoreFirstStep: isLinked, nextEmptyPosition: !needsHold, ignoreAutoRotation: false);
    }

    public void FlipRME(RoverModelElement rme)
    {
        EndWayBack();
        rme.CompleteMotion();
        ClearOldConnection(rme);
        isChanged = true;
        rme.MakeFlip(part => MakeNearConnection(part, ignoreFirstStep: false, nextEmptyPosition: false, ignoreAutoRotation: false));
    }

    /// <summary>Links a placed part, and turns it if it has to and can be turned.</summary>
    /// <param name="ignoreFirstStep">Doesn't try it as it stands.</param>
    /// <param name="nextEmptyPosition">Is content with an angle at which it holds on to nothing.</param>
    public void MakeNearConnection(RoverModelElement rme, bool ignoreFirstStep, bool nextEmptyPosition, bool ignoreAutoRotation)
    {
        isChanged = true;
        CheckCrossingRME(rme, disableHighlight: false);
        if (!ignoreFirstStep)
        {
            BeginTry(rme);
            if (LinkToNeighbours(rme) || ignoreAutoRotation)
            {
                Refresh();
                effects.WeldingParts(rme);
                return;
            }
        }
        TurnOn(rme, nextEmptyPosition, startAngle: rme.RotateAngle);
    }

    /// <summary>Ends a part's turn now.</summary>
    public void UpdateConstructor(RoverModelElement rme)
    {
        rme.CompleteMotion();
        UpdateConnectedElements();
    }

    /// <summary>Tries the next angles unseen, and shows the turn to the one that it takes. Back where it began, a part stays.</summary>
    void TurnOn(RoverModelElement rme, bool nextEmptyPosition, int startAngle)
    {
        var turn = 0;
        var isBack = !rme.Allows(ModelElementToolbarComponents.Rotate);
        while (!isBack)
        {
            rme.TurnBy(ROTATION_STEP);
            turn += ROTATION_STEP;
            isBack = rme.RotateAngle == startAngle;
            BeginTry(rme);
            if (!isBack && CheckOutsideGrid(rme)) continue;

            var overlaps = CheckCrossingRME(rme, disableHighlight: true).Count > 0;
            var isLinked = (!overlaps || isBack) && LinkToNeighbours(rme);
            if (!isLinked && !overlaps && !nextEmptyPosition) continue;

            rme.TurnBy(-turn);
            rme.SetMaxOrderInLayer();
            effects.WeldingParts(rme);
            rme.AddRotateAngle(turn % 360, part => OnRotateComplete(part, startAngle));
            return;
        }
        Refresh();
        effects.DustUnderParts(rme);
    }

    /// <summary>Lights up the screws to which a held part would turn by itself: tries the same angles as that turn.</summary>
    void MarkMeetingsAfterTurn(RoverModelElement held, List<RoverModelElement> others)
    {
        if (!held.Allows(ModelElementToolbarComponents.Rotate)) return;
        var (turn, isContent, isFound) = (0, false, false);
        while (!isFound && turn < 360)
        {
            held.TurnBy(ROTATION_STEP);
            turn += ROTATION_STEP;
            if (turn < 360 && CheckOutsideGrid(held)) continue;
            var overlaps = turn < 360 && others.Exists(part => part.PartPolygon is { } area && area.Overlaps(held.PartPolygon!.Value));
            isFound = !overlaps && (MarkMeetings(held, others, isTurned: true) || isContent);
            // A turn that ends on another part goes on to the next free angle.
            isContent |= overlaps;
        }
        held.TurnBy(-turn);
    }

    void OnRotateComplete(RoverModelElement rme, int startAngle)
    {
        rme.SetDefaultOrderInLayer();
        var overlaps = CheckCrossingRME(rme, disableHighlight: false).Count > 0;
        if (overlaps && rme.RotateAngle != startAngle)
        {
            TurnOn(rme, nextEmptyPosition: true, startAngle);
            return;
        }
        Refresh();
        if (!overlaps) OnPartRotateComplete?.Invoke();
    }

    void BeginTry(RoverModelElement rme)
    {
        effects.DustUnderParts(rme);
        effects.StopWelding();
    }

    bool LinkToNeighbours(RoverModelElement rme)
    {
        var neighbours = parts.FindAll(other => other != rme && CanTwoObjectsConnected(rme, other));
        foreach (var other in neighbours) CalculateTwoObjectsConnections(rme, other);
        return neighbours.Count > 0;
    }
}
