namespace Dunetrekka.Engine;

/// <summary>Shows a particle system in the interface.</summary>
sealed class ParticleGraphic(ParticleSystem particles) : Graphic
{
    public override Bounds DrawnArea => particles.OwnBounds;

    public override void Draw(DrawList list, in DrawState place, Color color) => particles.Draw(list, place, color, Effects);
}
