using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// The driver in his cockpit, a jointed doll. He steers, leans into the ride, and the race is over as soon as something hits him.
/// </summary>
public sealed class PilotController(Figure figure, IReadOnlyDictionary<string, Joint> joints) : Component, IFixedUpdate
{
    /// <summary>Newton metres at full throttle; his springs let the head lean some 13° to them.</summary>
    const float HeadTorqueByHorizontalInput = 2;

    /// <summary>Degrees a second at which he pulls the wheel.</summary>
    const float RudderGasSpeed = 150, RudderTurboSpeed = 1000;

    /// <summary>Newton metres; a firmer grip would shake his arms.</summary>
    const float RudderStrength = 1.2f;

    /// <summary>Newton seconds for each part of his body, which weigh some 400 grams each.</summary>
    const float CatapultForce = 3.6f;

    /// <summary>Newton metre seconds at most.</summary>
    const float CatapultTorque = 0.004f;

    /// <summary>Seconds of the game, which is slowed by then: he sees stars for both together.</summary>
    const float CatapultDelay = 0.5f, HeadBangStarsDelay = 0.5f;

    /// <summary>Metres above the neck.</summary>
    const float HeadMiddle = 0.32f;

    readonly Body head = figure.Bodies["head"].Get<Body>()!, hips = figure.Bodies["hips"].Get<Body>()!;
    readonly HingeJoint rudderJoint = (HingeJoint)joints["rudder"];
    bool isDown;

    /// <summary>While a roof protects him, he can't be hit. His head can still drown.</summary>
    public bool PilotIgnoreCollisions { get; set; }

    /// <summary>Is added to his upward direction when he is thrown.</summary>
    public Vector2 CatapultDirection { get; init; }

    /// <summary>The stars around the pilot's head, once he was hit.</summary>
    public HeadbangFX? HeadbangStarsParticles { get; private set; }

    public SceneObject? HeadbangHitTextParticles { get; private set; }

    public IReadOnlyList<Collider> GetBodyPartColliders { get; } = [.. figure.Bodies.Values.SelectMany(body => body.GetAll<Collider>())];

    /// <summary>Degrees by which he leans back.</summary>
    public float Angle => Engine.Angle.Between(Engine.Angle.Of(Object.Up), Engine.Angle.Of(head.WorldCenterOfMass - hips.Position));

    SceneObject Rudder => rudderJoint.ConnectedBody!.Object;

    public void FixedUpdate()
    {
        rudderJoint.MotorOn = false;
        if (isDown) return;
        var throttle = InputController.Instance.HorizontalForce.Value;
        var boost = InputController.Instance.BoostForce.Value;
        head.AddTorque(HeadTorqueByHorizontalInput * throttle);

        if (throttle == 0 && boost == 0) return;
        if (RoverBlackBox.Instance is not { RoverCockpitPE.ElementState: ElementStates.Enabled, RealEnergy.Value: > 0 }) return;
        rudderJoint.MotorOn = true;
        rudderJoint.MaxMotorTorque = RudderStrength;
        rudderJoint.MotorSpeed = boost > 0 ? -RudderTurboSpeed * boost : -RudderGasSpeed * throttle;
    }

    /// <summary>Ends the race. Only the first hit counts.</summary>
    public void MakeHit(RaceEndReason reason)
    {
        if (isDown) return;
        isDown = true;
        Get<PilotFace>()!.BecomeDizzy();
        if (reason == RaceEndReason.PilotDown) ShowHeadbang();
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.PilotHit);
        VibrationManager.Instance.Vibrate(VibrationTypes.LightImpact);
        GameModeManager.Instance.SetGameState(GameModeState.FAIL_NEXT_FRAME, new FailStateContext(reason));
    }

    /// <summary>Loosens him from seat and pedals.</summary>
    public void BreakJoints()
    {
        foreach (var joint in joints.Values)
            if (joint.Object == Object && joint.ConnectedBody!.Object != Rudder) joint.DestroyNow();
    }

    /// <summary>Lets him lose the wheel and throws him up.</summary>
    public void CatapultPilot()
    {
        isDown = true;
        Get<PilotSkinner>()!.IncreaseSortingOrder(1000);
        foreach (var joint in joints.Values)
            if (joint.Object == Rudder) joint.DestroyNow();
        foreach (var body in Object.GetAllBelow<Body>())
        {
            body.AddImpulse(CatapultForce * (Object.Up + CatapultDirection));
            body.AddSpin(CatapultTorque * (App.Random.NextSingle() * 2 - 1));
        }
    }

    /// <summary>Makes his limbs stiff, or lets them dangle.</summary>
    public void EnableMotorOnScelet(bool isEnabled)
    {
        foreach (var joint in joints.Values.OfType<HingeJoint>())
            if (joint != rudderJoint && joint.Object != Rudder) joint.MotorOn = isEnabled;
    }

    protected override void OnCreated()
    {
        foreach (var collider in GetBodyPartColliders)
        {
            var helper = collider.Object.GetOrAdd<PilotCollisionHelper>();
            helper.CollisionAction += OnTouched;
            helper.CollisionStayAction += OnTouched;
        }
        head.Get<PilotCollisionHelper>()!.TriggerAction += OnHeadEntered;
    }

    protected override void OnEnabled()
    {
        isDown = false;
        EnableMotorOnScelet(false);
        CameraManager.Instance.SetCameraTarget(GameCameras.Pilot, hips.Object);
    }

    void ShowHeadbang()
    {
        HeadbangStarsParticles?.Object.Destroy();
        var place = new SceneObject("Headbang", head.Object) { LocalPosition = new(0, HeadMiddle) };
        HeadbangHitTextParticles = HeadbangFX.AddFlash(place);
        var stars = HeadbangStarsParticles = place.Add<HeadbangFX>();
        if (GameModeManager.Instance.State != GameModeState.FUEL_EMPTY) stars.After(CatapultDelay + HeadBangStarsDelay, stars.Hide);
    }

    void OnTouched(Contact contact)
    {
        if (PilotIgnoreCollisions || isDown) return;
        RoverBlackBox.Instance?.Suffer(contact);
        MakeHit(RaceEndReason.PilotDown);
    }

    void OnHeadEntered(Collider other)
    {
        if (!other.Object.IsFluid() && !other.Object.IsDeathTrigger()) return;
        if (!isDown) RoverBlackBox.Instance?.Suffer(other);
        var isBelow = Object.Position.Y < other.Object.Position.Y;
        MakeHit(isBelow ? RaceEndReason.CriticalAltitudeUp : RaceEndReason.CriticalAltitudeDown);
    }
}
