using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Parts with a band but without physics, as ghosts have them: the band follows wheels that are turned by hand.</summary>
static class GhostBandExhibit
{
    public static void Build()
    {
        App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#C9E8EC"), Size = 2.2f });
        foreach (var (id, x) in new[] { ("part_cave_track", -1.3f), ("part_ice_chainsaw", 1.8f) })
        {
            var thing = App.Scenes.Active.Create(id);
            thing.Position = new(x, 0);
            var figure = new Figure(PartBlueprints.All[id], thing, SortingLayers.Default);
            thing.Add(new RoverShadowTrackItem(figure));
            foreach (var wheel in figure.Bodies.Values.Where(body => body.Layer == LayerPresets.RoverPhysicWheels))
                wheel.TweenRotationBy(-720, 4).Eased(Ease.InOutSine).Looped(yoyo: true);
        }
    }
}
