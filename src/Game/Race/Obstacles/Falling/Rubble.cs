namespace Dunetrekka.Game;

/// <summary>The colours of something that crumbles, as "#RRGGBB", and what comes off it.</summary>
public sealed record Rubble(string Light, string Base, string Dark)
{
    /// <summary>The colours in which rock is drawn.</summary>
    static readonly Rubble rock = new("#C4BBC8", "#8F86A0", "#5E5878");

    /// <summary>Gives drawings of rock these colours.</summary>
    public Palette Palette => new($"rubble {Base}") { [rock.Light] = Light, [rock.Base] = Base, [rock.Dark] = Dark };

    public static Rubble OfRock(Planet planet) => planet.Name == "sand" ? new("#F2A57C", "#C9694A", "#8E3F3A") : rock;

    public static Rubble Of(SlabKind kind, Planet planet) => kind switch
    {
        SlabKind.Wood => new("#F2BE84", "#C98A52", "#8F5A3A"),
        SlabKind.Floe => new("#FFFFFF", "#8FE0F0", "#4FA6D8"),
        SlabKind.Biscuit => new("#FFFAF0", "#D9914A", "#A85F2E"),
        _ => OfRock(planet),
    };

    /// <summary>Dust that sinks from a line.</summary>
    public ParticleSettings Dust(float width, float rate) => Falling(ParticleEffects.WheelDust(Light, Base), width, rate) with
    {
        Size = (0.14f, 0.3f),
        Lifetime = (0.6f, 1.1f),
        Drag = 2,
        Gravity = 3,
    };

    /// <summary>Pebbles that trickle from a line.</summary>
    public ParticleSettings Pebbles(float width, float rate) => Falling(ParticleEffects.Crumbs(Light, Base, Dark), width, rate) with
    {
        Size = (0.1f, 0.22f),
        Lifetime = (0.8f, 1.2f),
        Gravity = 10,
    };

    public ParticleSettings DustBurst() => Bursting(ParticleEffects.WheelDust(Light, Base)) with { Speed = (1, 5), Size = (0.35f, 0.8f) };

    public ParticleSettings StoneBurst() => Bursting(ParticleEffects.Crumbs(Light, Base, Dark)) with
    {
        Speed = (2, 7),
        Size = (0.14f, 0.38f),
        Lifetime = (0.5f, 0.9f),
    };

    static ParticleSettings Falling(ParticleSettings look, float width, float rate) =>
        look with { Shape = EmitterShape.Edge(width), Rate = rate, MaxCount = 40 };

    static ParticleSettings Bursting(ParticleSettings look) =>
        look with { Shape = EmitterShape.Circle(0.4f, arc: 180), SortingLayer = DrawOrder.Front, SortingOrder = 0 };
}
