namespace Dunetrekka.Game;

// Every move ends exactly on its planet: a hair less would count as the planet before.
partial class VerticalParallaxController : IBeginDrag, IDrag, IEndDrag, IUpdate
{
    const float SnapSeconds = 0.7f, ButtonSeconds = 0.8f, SwipeShare = 0.15f;

    /// <summary>What is left of a snap's way after a sixtieth of a second.</summary>
    const float LeftAfterFrame = 6f / 7;

    CoreToolkitLerp? moving;
    float lastDrag;
    bool isDragged;

    public bool IsLocked => !pad.CatchesPointer;

    public void LockScroll() => pad.CatchesPointer = false;

    public void UnlockScroll() => pad.CatchesPointer = true;

    /// <summary>The stack may have been locked since the press.</summary>
    public void OnBeginDrag(PointerEvent news)
    {
        if (IsLocked) return;
        StopMoving();
        isDragged = true;
        lastDrag = 0;
        OnScrollStart?.Invoke();
    }

    public void OnDrag(PointerEvent news)
    {
        if (!isDragged || news.Delta.Y == 0) return;
        lastDrag = news.Delta.Y / pad.Object.Scale.Y;
        HandleScrollPositionByDelta(lastDrag, ignoreLimit: false);
    }

    public void OnEndDrag(PointerEvent news)
    {
        if (!isDragged) return;
        isDragged = false;
        StartSnapping(lastDrag >= 0 ? 1 : -1);
    }

    /// <summary>The wheel and the keys go up to the planet that waits behind, or down to the one before.</summary>
    public void Update()
    {
        var step = App.Input.WentDown(Key.Up) ? 1 : App.Input.WentDown(Key.Down) ? -1 : Math.Sign(App.Input.Scroll.Y);
        if (step == 0 || isDragged || moving is not null || !UIManager.Instance.IsScreenInFront) return;
        if (floor + step >= 0 && floor + step < layers.Count) MoveLayersByButton(-step);
    }

    /// <param name="onStartdir">Where the stack was going: positive is back, and 0 takes the nearest planet.</param>
    public void StartSnapping(int onStartdir)
    {
        StopMoving();
        if (currentLayer is null) return;
        var isInRange = position >= 0 && position <= scrollLength;
        var onward = isInRange && onStartdir > 0 && currentCoef < 1 - SwipeShare ? 0
            : isInRange && onStartdir < 0 && currentCoef > SwipeShare ? 1
            : MathF.Round(currentCoef);
        var (from, to) = (position, (floor + onward) * LayerHeight);
        Move(SnapSeconds,
            share => ScrollTo(share < 1 ? float.Lerp(to, from, MathF.Pow(LeftAfterFrame, share * SnapSeconds * Clock.FramesPerSecond)) : to),
            TellPlanet);
    }

    /// <summary>Locks the stack meanwhile. It stays locked when it was moving already, or has to snap back from beyond an end.</summary>
    /// <param name="switchDir">So many planets back.</param>
    public void MoveLayersByButton(int switchDir)
    {
        if (IsLocked || currentLayer is null) return;
        LockScroll();
        if (moving is not null) return;
        OnScrollStart?.Invoke();
        var distance = switchDir * LayerHeight;
        var travelled = 0f;
        var goal = position - distance;
        Move(ButtonSeconds, share =>
        {
            if (share == 1 && goal >= 0 && goal <= scrollLength) ScrollTo(goal);
            else HandleScrollPositionByDelta(distance * share - travelled, ignoreLimit: false);
            travelled = distance * share;
        }, () =>
        {
            if (MathF.Round(currentCoef, 2) > 0.1f) StartSnapping(0);
            else
            {
                UnlockScroll();
                TellPlanet();
            }
        });
    }

    /// <summary>Unlocks the stack, and moves to the current mission's planet or the one under construction.</summary>
    public void UpdateCurrentLayer(bool toDevelopPlanet)
    {
        var index = IndexOf(toDevelopPlanet ? nameof(BiomeType.InDevelop) : CurrentPlanetID);
        if (index < 0) return;
        UnlockScroll();
        MoveLayersByButton(floor - index);
    }

    void Move(float seconds, Action<float> step, Action ended)
    {
        moving = new(0, 1, seconds);
        moving.OnLerpUpdate += lerp => step(lerp.Progress);
        moving.OnLerpEnd += _ =>
        {
            moving = null;
            ended();
        };
    }

    void StopMoving()
    {
        moving?.Stop();
        moving = null;
    }

    void TellPlanet() => OnScrollEnd?.Invoke(currentLayer!.GameLocDataItem);
}
