namespace Dunetrekka.Game;

/// <summary>A propeller's blade, seen from the side.</summary>
public sealed class Blade : Component
{
    /// <summary>Degrees about its shaft, which lies along x.</summary>
    public float Turn
    {
        get;
        set
        {
            field = value;
            Object.LocalScale = new(1, MathF.Cos(Angle.ToRadians(value)));
        }
    }

    public static Blade Of(Figure propeller) => propeller.Pictures["blade"].Object.Parent!.GetOrAdd<Blade>();
}
