using System.Numerics;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The pilot in all his outfits: at ease, frightened and dizzy.</summary>
static class PilotExhibit
{
    const float Gap = 2.5f, Frightening = 70;

    public static void Build()
    {
        Workshop.Stock();
        AssetLoader.LoadDataItemAssets("catalogue/skins.json", SkinsManager.Instance);
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        App.Physics.Gravity = default;
        var outfits = SkinsManager.Instance.GetAllItemsID().GroupBy(id => id.Split('_')[0]).ToArray();
        for (var column = 0; column < outfits.Length; column++)
        {
            Seat(outfits[column], new(column * Gap, 2 * Gap));
            Seat(outfits[column], new(column * Gap, Gap)).Rotation = Frightening;
            Seat(outfits[column], new(column * Gap, 0)).GetBelow<PilotFace>()!.BecomeDizzy();
        }
        var camera = App.Scenes.Active.Create("Camera").Add(new Camera { Background = Color.Hex("#C9E8EC"), Size = 5.2f });
        camera.Object.Position = new(Gap * (outfits.Length - 1) / 2, Gap + 0.2f);
    }

    static SceneObject Seat(IEnumerable<string> outfit, Vector2 place)
    {
        var cockpit = RoverPartsManager.Instance.GetGameItemByID("part_sand_cockpit_buggy").RoverPartPhysicsEl.Instantiate(RoverBuilder.Instance.Object);
        cockpit.Position = place;
        cockpit.GetBelow<PilotSkinner>()!.UpdateSkin(outfit);
        return cockpit;
    }
}
