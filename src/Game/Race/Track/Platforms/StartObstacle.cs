using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A deck to start from, which carries the garage and has a ramp to the right, and the ship that brought it.</summary>
public sealed class StartObstacle : BasePlatformObstacle
{
    /// <summary>Metres from its object: the far end of the ship, and the foot of the ramp.</summary>
    public const float Left = -17, Right = 2;

    const float DeckLeft = -10.2f, DeckRight = 0.5f, DeckHeight = 0.6f;

    /// <summary>Where the ship stands: on the bank behind the deck.</summary>
    static readonly Vector2 shipPlace = new(-13.5f, 2.66f);

    SpriteRenderer ship = null!, platform = null!;
    List<DecalItem> biomeDecals = [];

    public override List<SchemeItem> ColorScheme =>
        [new([ship], view => view.ShipColor, false), new([platform], view => view.StartPlatformColor, true)];

    public override List<DecalItem> Decals => biomeDecals;

    protected override void OnCreated()
    {
        Object.Layer = LayerPresets.TerrainDirt;
        Object.Add(new PolygonCollider
        {
            Points = [new(DeckLeft, 0), new(Right, 0), new(DeckRight, DeckHeight), new(DeckLeft, DeckHeight)], Material = new("slab"),
        });
        ship = Object.AddWorldPicture("ship#hull");
        ship.Object.LocalPosition = Object.AddWorldPicture("ship#fittings", order: 1).Object.LocalPosition = shipPlace;
        Object.AddWorldPicture("start_platform#frame");
        platform = Object.AddWorldPicture("start_platform#box", order: 1);
        Object.AddWorldPicture("start_platform#deck", order: 2);
        biomeDecals = AddDecals(new(0.9f, 3.26f), order: 3);
        base.OnCreated();
    }
}
