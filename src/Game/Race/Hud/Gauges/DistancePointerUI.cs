using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A sign that points at something ahead which is near but out of view. Its own rectangle is the band in which it moves.</summary>
public sealed class DistancePointerUI(Group marker, Label distance) : Component, ILateUpdate
{
    public const float PointerFadeTime = 0.3f;

    /// <summary>Metres from which on a mission's end is too far for its height to matter.</summary>
    const float LongMission = 200;

    Vector2 currentTarget;
    bool isTargetNear;
    float startRoverOffset;
    int? showedDistance;
    Tween? fade;

    /// <summary>Metres ahead of the cockpit.</summary>
    public int MaxDistance { get; init; } = 31;

    /// <summary>Whether it also shows on the first metres, however far the target is.</summary>
    public bool ShowNearStart { get; init; }

    public float ShowNearStartMaxDistance { get; init; } = 10;

    public bool IsActive { get; private set; }

    static float RoverX => RoverBlackBox.Instance?.Object.Position.X ?? 0;

    static Camera Camera => CameraManager.Instance.EngineCamera;

    bool NeedVisiblePointer => RoverBlackBox.Instance is { } rover
        && (ShowNearStart && RoverX <= startRoverOffset + ShowNearStartMaxDistance
            || currentTarget.X > RoverX && currentTarget.X - rover.CockpitPosition.Value.X <= MaxDistance
            && Camera.WorldToViewport(currentTarget).X is < 0 or > 1);

    public void EnablePointer()
    {
        IsActive = true;
        isTargetNear = false;
    }

    public void SetTarget(float x, float y)
    {
        startRoverOffset = RoverX;
        currentTarget = new(x, y);
    }

    public void DisablePointer()
    {
        IsActive = isTargetNear = false;
        currentTarget = default;
        fade?.Kill();
        marker.Alpha = 0;
        marker.Object.Active = false;
    }

    public void LateUpdate()
    {
        if (!IsActive) return;
        if (NeedVisiblePointer != isTargetNear) Fade(isTargetNear = !isTargetNear);
        if (!isTargetNear) return;
        Place();
        var metres = (int)(currentTarget.X - RoverX);
        if (metres != showedDistance) distance.Text = TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, metres);
        showedDistance = metres;
    }

    protected override void OnCreated()
    {
        marker.Alpha = 0;
        marker.Object.Active = false;
    }

    protected override void OnEnabled() => GameModeManager.Instance.OnGameStateChangeAction += NoteStart;

    protected override void OnDisabled() => GameModeManager.Instance?.OnGameStateChangeAction -= NoteStart;

    void NoteStart(GameModeState state, BaseGameModeStateContext? context)
    {
        if (state == GameModeState.WAITING_RUN) startRoverOffset = RoverX;
    }

    void Fade(bool isShown)
    {
        showedDistance = null;
        marker.Object.Active = true;
        fade?.Kill();
        fade = marker.TweenAlpha(isShown ? 1 : 0, PointerFadeTime).OnComplete(() => marker.Object.Active = isShown);
    }

    void Place()
    {
        var band = Object.Rect!;
        var sign = marker.Object.Rect!;
        var reach = MathF.Max(band.Height - sign.Height, 0) / 2;
        var height = ShowNearStart && CoreData.BasicUserProgress?.CurrentMission.DataItem.Length >= LongMission
            ? reach
            : Object.WorldToLocal(Camera.WorldToScreen(currentTarget)).Y - band.Area.Center.Y;
        sign.AnchoredPosition = sign.AnchoredPosition with { Y = Math.Clamp(height, -reach, reach) };
    }
}
