namespace Dunetrekka.Engine;

/// <summary>Shows a particle system in the world.</summary>
sealed class ParticleRenderer(ParticleSystem particles) : Renderer
{
    public override Bounds WorldBounds => particles.WorldBounds;

    public override void Draw(DrawList list, in DrawState place) => particles.Draw(list, place, Color, Effects);
}

/// <summary>Shows a particle system in the interface.</summary>
sealed class ParticleGraphic(ParticleSystem particles) : Graphic
{
    public override Bounds DrawnArea => particles.OwnBounds;

    public override void Draw(DrawList list, in DrawState place, Color color) => particles.Draw(list, place, color, Effects);
}
