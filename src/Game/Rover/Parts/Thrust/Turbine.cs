namespace Dunetrekka.Game;

/// <summary>A rocket. Cut off in a running race it flies away by itself and bursts.</summary>
public abstract class Turbine : Thruster, IBeforeDraw
{
    protected const float Strength = 300;

    /// <summary>Seconds that a turbine lasts on its own.</summary>
    const float DeadDelay = 3;

    /// <summary>Metres by which a firing turbine trembles.</summary>
    const float ShakeWidth = 0.02f;

    PictureMotion.Cause trembling = null!;
    bool isFiring;

    public virtual void BeforeDraw() => trembling.Offset =
        isFiring ? ShakeWidth * Angle.Direction(360 * App.Random.NextSingle()) : default;

    protected Flame AddFlame(string point, SceneObject? holder = null) => AddEffect(point, new Flame(FireRate), holder);

    protected void SetPlayTurboEffects(bool isOn)
    {
        isFiring = isOn;
        SetPlayTurboSound(isOn);
    }

    /// <summary>Newtons of a turbine that has only itself to move.</summary>
    protected float OwnForce(float strength, float deltaTime) =>
        strength * deltaTime / MathF.Max(Part.PartRigidbody2D.Velocity.Length(), MIN_FORCE_SPEED);

    protected IEnumerator<Wait> CoDestroy()
    {
        yield return Wait.Seconds(DeadDelay);
        Part.BringDamageToPart(float.MaxValue);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        trembling = PictureMotion.AddCause(Part.Figure.Pictures["body"]);
    }

    protected override void SetupProperties()
    {
        base.SetupProperties();
        Power = MathF.Truncate(Power);
    }
}
