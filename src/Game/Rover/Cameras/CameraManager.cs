using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>Holds the views of the world and turns the main camera to one of them.</summary>
public sealed class CameraManager : MBSingleton<CameraManager>, IUpdate
{
    const float ShakeWidth = 0.25f, ShakeTime = 0.7f;

    /// <summary>Metres beyond the finish that can be seen.</summary>
    const float RightTrackCameraOffset = 25;

    /// <summary>Kilometres an hour at which the view is widest.</summary>
    const float MaxRoverSpeed = 90;

    static readonly PerRun<bool> isDisableExplosionEffect = new(false);
    static readonly PerRun<Camera> mainCamera = new((Camera)null!);

    /// <summary>Half the height of the race's view, by the speed's share.</summary>
    static readonly Curve cameraFovCurve = Curve.Smooth((0, 5.8f), (0.35f, 7), (1, 9.5f));

    static readonly Vector2 RaceFraming = new(0.36f, 0.42f);

    readonly Dictionary<Camera, uint> cullingMasks = [];
    readonly CameraView constructor = new() { Size = 4.2f, Framing = new(0.5f, 0.47f) };
    readonly CameraView inventory = new();
    readonly CameraView raceFinish = new() { Size = 10, Framing = new(0.5f, 0.42f) };
    readonly CameraView pilot = new() { Size = 4, Framing = new(0.5f, 0.42f), Damping = new(0.2f) };
    readonly RaceLookout lookout = new();
    readonly Subject<Unit> explosions = new();

    GameCameras currentCamera = GameCameras.Race;
    CoreToolkitLerp? shake;
    float? cachedSpeedFactor;

    /// <summary>The one camera that stays while scenes come and go.</summary>
    public static Camera MainCamera { get => mainCamera.Value; set => mainCamera.Value = value; }

    /// <summary>Keeps the picture still, to try things out.</summary>
    public static bool IsDisableExplosionEffect
    {
        get => isDisableExplosionEffect.Value;
        set => isDisableExplosionEffect.Value = value;
    }

    public Camera EngineCamera => MainCamera;

    /// <summary>Each time that the picture shakes.</summary>
    public Observable<Unit> Explosions => explosions;

    /// <summary>Whether the picture is on its way to another view.</summary>
    public bool IsCameraMovingByBlending => Rig.IsBlending;

    /// <summary>Follows the rover, and sees more the faster it is.</summary>
    public CameraView Race { get; } = new() { Size = 5.8f, Framing = RaceFraming, Damping = new(0.15f, 0.4f), EaseIntoLimits = 6 };

    CameraRig Rig => EngineCamera.Object.GetOrAdd<CameraRig>();

    public void SelectCamera(GameCameras newCamera)
    {
        switch (newCamera)
        {
            case GameCameras.RoverConstructor: Rig.Show(constructor); break;
            case GameCameras.RoverInventory:
                inventory.Target = constructor.Target;
                Rig.Show(inventory, 0.5f);
                break;
            case GameCameras.Race: Rig.Show(Race, 0.5f); break;
            case GameCameras.RaceFinish:
                raceFinish.Target = RoverBlackBox.Instance?.Object;
                Rig.Show(raceFinish, 1.75f);
                break;
            case GameCameras.Pilot: Rig.Show(pilot, 0.5f); break;
            case GameCameras.Repair:
                constructor.Size = MathF.Max(constructor.Size, RoverFraming.SmallestSize(EngineCamera.Aspect));
                constructor.Framing = RoverFraming.Frame(new(0.5f, 0.4f), constructor.Size, EngineCamera.Aspect);
                Rig.Show(constructor, 0.5f);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(newCamera), newCamera, null);
        }
        currentCamera = newCamera;
    }

    public void SetCameraTarget(GameCameras cameraId, SceneObject target)
    {
        var view = cameraId switch
        {
            GameCameras.RoverConstructor => constructor,
            GameCameras.Race => Race,
            GameCameras.RaceFinish => raceFinish,
            GameCameras.Pilot => pilot,
            _ => null,
        };
        view?.Target = target;
        if (view == Race) FrameRace();
    }

    /// <summary>Lets the garage's grid fill a rectangle of the interface.</summary>
    public void ResizeConstructorCameraByUI(Rect fakeUiGrid)
    {
        var area = fakeUiGrid.WorldArea;
        var screen = App.Screen.Size;
        constructor.Size = inventory.Size = Lattice.Area.Height / 2 / (area.Height / screen.Y);
        constructor.Framing = inventory.Framing = area.Center / screen;
    }

    /// <summary>Keeps the race's view on a track.</summary>
    /// <param name="finish">Where it ends, if it does.</param>
    public void SetCameraBounds(float? finish)
    {
        const float Left = -25, Far = 1000;
        var right = finish + RightTrackCameraOffset ?? Far * 100;
        Race.Limits = [new(right, -Far), new(Left, -Far), new(Left, Far), new(right, Far)];
    }

    public void Update()
    {
        if (currentCamera != GameCameras.Race || RoverBlackBox.Instance is not { } rover) return;
        var target = MathF.Abs(rover.RealSpeedGlobal.Value / MaxRoverSpeed);
        var factor = cachedSpeedFactor ?? target;
        factor += (target - factor) * Math.Min(0.125f * MathF.Abs(factor - target), 1);
        cachedSpeedFactor = factor;
        Race.Size = cameraFovCurve.At(factor);
        lookout.Lead(Race, rover);
    }

    /// <summary>Shakes the picture when parts blow off the rover.</summary>
    public void ExplosionCamera()
    {
        if (IsDisableExplosionEffect || currentCamera != GameCameras.Race || shake is not null) return;
        explosions.OnNext(default);
        shake = new(ShakeWidth, 0, ShakeTime);
        shake.OnLerpUpdate += lerp => Race.Shake = lerp.Value;
        shake.OnLerpEnd += _ => shake = null;
    }

    /// <summary>Hides the world behind the interface, or shows it again.</summary>
    public void ToggleMainCamera()
    {
        foreach (var camera in EngineCamera.Object.GetAllBelow<Camera>(includeInactive: true))
        {
            if (camera.CullingMask != 0) cullingMasks[camera] = camera.CullingMask;
            camera.CullingMask = camera.CullingMask != 0 ? 0 : cullingMasks.GetValueOrDefault(camera, LayerMask.All);
        }
    }

    void FrameRace()
    {
        var (size, aspect) = (cameraFovCurve.At(0), EngineCamera.Aspect);
        Race.Framing = RoverFraming.Frame(RaceFraming, size, aspect);
        Race.Lead = default;
        var onItsBack = RoverFraming.FrameOnItsBack(RaceFraming, size, aspect);
        lookout.LeadOnItsBack = (Race.Framing - onItsBack) * new Vector2(aspect, 1) * 2 * size;
    }
}

/// <summary>The views of the world.</summary>
public enum GameCameras
{
    None = 0,
    RoverConstructor = 1,
    RoverInventory = 2,
    Race = 3,
    RaceFinish = 4,
    Pilot = 5,
    Repair = 6,
}
