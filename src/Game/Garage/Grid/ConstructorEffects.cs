using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The dust behind parts that are put down, and the sparks on their new joints. Places are those of the grid.</summary>
public sealed class ConstructorEffects : Component
{
    public const int WELDING_EMMIT_COUNT = 19, DUST_EMMIT_COUNT = 10;

    const int DustOrder = -10, WeldingOrder = 20;

    readonly List<Vector2> weldingQueue = [];
    ParticleSystem dust = null!, welding = null!, flash = null!;

    /// <summary>Lets dust come out from behind a part's edges.</summary>
    public void DustUnderParts(RoverModelElement part)
    {
        var (width, height) = part.SizeInGridCells;
        var half = new Vector2(width, height) / 2;
        dust.Object.LocalPosition = part.Object.LocalPosition;
        for (var i = 0; i < DUST_EMMIT_COUNT; i++)
        {
            var direction = 360 * (i + App.Random.NextSingle()) / DUST_EMMIT_COUNT;
            dust.Settings.Shape = EmitterShape.Cone(direction, angle: 20) with { Position = Angle.Direction(direction) * half * 0.85f };
            dust.Emit(1);
        }
    }

    public void QueueWelding(Vector2 place) => weldingQueue.Add(place);

    /// <summary>Lets sparks run over the joints that were queued, one after the other.</summary>
    public void WeldingParts(RoverModelElement part)
    {
        if (!IsRunning || weldingQueue.Count == 0) return;
        DustUnderParts(part);
        StartRoutine(Weld([.. weldingQueue]));
    }

    /// <summary>Stops the sparks, and forgets the joints that were still to be welded.</summary>
    public void StopWelding()
    {
        StopRoutines();
        weldingQueue.Clear();
    }

    protected override void OnCreated()
    {
        dust = Add("Dust", ParticleEffects.LandingDust() with
        {
            SortingOrder = DustOrder,
            MaxCount = 400,
            Speed = (1.2f, 3.2f),
            Lifetime = (0.2f, 0.42f),
            Size = (0.14f, 0.32f),
            Drag = 8,
            Gravity = -1,
        });
        welding = Add("Welding", ParticleEffects.Sparks() with
        {
            SortingOrder = WeldingOrder,
            Shape = EmitterShape.Point,
            Speed = (1.5f, 5.5f),
            Lifetime = (0.18f, 0.45f),
            Size = (0.14f, 0.34f),
        });
        flash = Add("Flash", new()
        {
            Sprites = [App.Assets.Sprite("effects/twinkle")], SortingOrder = WeldingOrder + 1, Lifetime = 0.22f, Size = 0.8f, Spin = 240,
            SizeOverLife = Curve.Smooth((0, 0.5f), (0.25f, 1), (1, 0)),
        });
    }

    ParticleSystem Add(string name, ParticleSettings settings) =>
        new SceneObject(name, Object).Add(new ParticleSystem(settings with { SortingLayer = DrawOrder.Constructor }));

    IEnumerator<Wait> Weld(Vector2[] places)
    {
        foreach (var place in places)
        {
            yield return Wait.EndOfFrame;
            welding.Object.LocalPosition = flash.Object.LocalPosition = place;
            welding.Emit(WELDING_EMMIT_COUNT);
            flash.Emit(1);
        }
    }
}
