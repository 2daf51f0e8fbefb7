using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Race;

public class DebrisTests
{
    [Theory]
    [InlineData(LayerPresets.Default, true)]
    [InlineData(LayerPresets.TerrainDust, true)]
    [InlineData(LayerPresets.RoverPhysicWheels, false)]
    public void Pieces_and_numbers_take_a_slab_for_ground(int layer, bool isGround)
    {
        using var run = new TestRun();
        _ = new TestRace(run.Host, "first", "flat");
        var (slab, piece, number) = (Put(10), Put(12), Put(11));
        slab.Layer = layer;
        slab.Add(new BoxCollider { Size = new(20, 1) });
        piece.Layer = LayerPresets.BrokenRoverPhysicParts;
        piece.Add(new CircleCollider { Radius = 0.2f, Material = new("rubber", bounce: 0.9f) });
        piece.Add<Body>();
        piece.Add<BrokenPartDestroyer>();
        number.Add<DamageText>().Init(default, 10, Color.White);

        run.Host.StepSeconds(1.4);
        Assert.Equal(isGround, number.Position.Y > 10);
        run.Host.StepSeconds(4);
        Assert.Equal(isGround, piece.Active);

        SceneObject Put(float height)
        {
            var thing = run.Create();
            thing.Position = new(50, height);
            return thing;
        }
    }
}
