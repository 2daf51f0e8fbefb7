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

    readonly Body head = figure.Bodies["head"].Get<Body>()!, hips = figure.Bodies["hips"].Get<Body>()!;
    readonly HingeJoint rudderJoint = (HingeJoint)joints["rudder"];
    bool isDown;

    /// <summary>While a roof protects him, he can't be hit. His head can still drown.</summary>
    public bool PilotIgnoreCollisions { get; set; }

    /// <summary>Degrees by which he leans back.</summary>
    public float Angle => Engine.Angle.Between(Engine.Angle.Of(Object.Up), Engine.Angle.Of(head.WorldCenterOfMass - hips.Position));

    public void FixedUpdate()
    {
        rudderJoint.MotorOn = false;
        if (isDown) return;
        var (throttle, boost) = (InputController.Instance.HorizontalForce.Value, InputController.Instance.BoostForce.Value);
        head.AddTorque(HeadTorqueByHorizontalInput * throttle);

        if (throttle == 0 && boost == 0) return;
        if (RoverBlackBox.Instance is not { RoverCockpitPE.ElementState: ElementStates.Enabled, RealEnergy.Value: > 0 }) return;
        (rudderJoint.MotorOn, rudderJoint.MaxMotorTorque) = (true, RudderStrength);
        rudderJoint.MotorSpeed = boost > 0 ? -RudderTurboSpeed * boost : -RudderGasSpeed * throttle;
    }

    /// <summary>Ends the race. Only the first hit counts.</summary>
    public void MakeHit(RaceEndReason reason)
    {
        if (isDown) return;
        isDown = true;
        Get<PilotFace>()!.BecomeDizzy();
        if (reason == RaceEndReason.PilotDown) head.Object.Add<HeadbangFX>();
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.PilotHit);
        VibrationManager.Instance.Vibrate(VibrationTypes.LightImpact);
        GameModeManager.Instance.SetGameState(GameModeState.FAIL_NEXT_FRAME, new FailStateContext(reason));
    }

    /// <summary>Throws him out of a cockpit that breaks.</summary>
    public void CatapultPilot()
    {
        isDown = true;
        Get<PilotSkinner>()!.IncreaseSortingOrder(1000);
        var rudder = rudderJoint.ConnectedBody!.Object;
        foreach (var joint in joints.Values)
            if ((joint.Object == Object || joint.Object == rudder) && joint.ConnectedBody!.Object != rudder) joint.DestroyNow();
        foreach (var body in Object.GetAllBelow<Body>())
        {
            body.AddImpulse(CatapultForce * Object.Up);
            body.AddSpin(CatapultTorque * (App.Random.NextSingle() * 2 - 1));
        }
    }

    protected override void OnCreated()
    {
        foreach (var collider in Object.GetAllBelow<Collider>())
        {
            collider.ContactBegan += OnTouched;
            collider.ContactStayed += OnTouched;
        }
        head.Object.Get<Collider>()!.TriggerEntered += OnHeadEntered;
    }

    protected override void OnEnabled() => CameraManager.Instance.SetCameraTarget(GameCameras.Pilot, hips.Object);

    void OnTouched(Contact contact)
    {
        if (!PilotIgnoreCollisions) MakeHit(RaceEndReason.PilotDown);
    }

    void OnHeadEntered(Collider other)
    {
        if (!other.Object.IsFluid() && !other.Object.IsDeathTrigger()) return;
        var isBelow = Object.Position.Y < other.Object.Position.Y;
        MakeHit(isBelow ? RaceEndReason.CriticalAltitudeUp : RaceEndReason.CriticalAltitudeDown);
    }
}
