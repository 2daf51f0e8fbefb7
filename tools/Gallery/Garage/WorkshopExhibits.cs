using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The upgrade window in each of its states, the wardrobe and the profile.</summary>
static class WorkshopExhibits
{
    const string Wheel = "part_terra_wheel_basic";

    public static ExhibitGroup Group { get; } = new("Workshop",
    [
        new("upgrade", () => Show(Wheel, level: 1), 1),
        new("upgrading", () => Upgrade(level: 1), 7),
        new("doubling", () => Upgrade(level: 0), 4),
        new("upgrade-extra", () => Show("part_cave_frame_2x1", level: int.MaxValue), 1),
        new("upgrade-cockpit", () => Show("part_terra_cockpit_basic", level: 2), 1),
        new("upgrade-modifier", () => Show("part_terra_engine_basic", level: 0), 1),
        new("upgrade-missing", () => Show("part_ice_chainsaw"), 1),
        new("upgrade-planet", () => Show("part_ice_chainsaw", state: UpgradeWindowState.PlanetMenu), 1),
        new("upgrade-cargo", () => Show("part_package_glass"), 1),
        new("wardrobe", () => Dress(UiWindows.PilotInfo), 2),
        new("driver", () => Dress(UiWindows.PilotStats), 1),
    ]);

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static UIManager Begin()
    {
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var ui = WindowExhibits.Open();
        Winner.Begin();
        Stand.SilenceServices();
        return ui;
    }

    /// <param name="level">None for a part that the player doesn't own; no more than its top level is taken.</param>
    static PartUpgradeWindow Show(string id, int? level = null, UpgradeWindowState state = UpgradeWindowState.Constructor)
    {
        var ui = Begin();
        if (level is { } wanted)
        {
            new CompositeResource { RoverPartCards = new() { [id] = 8 } }.Give(updateBar: true);
            Progress.RoverParts.Value[id].Level.Value = Math.Min(wanted, RoverPartsManager.Instance.PartMaxLevel(id));
        }
        var part = RoverPartsManager.Instance.GetGameItemByID(id).ModelElement;
        return (PartUpgradeWindow)ui.OpenWindow(
            UiWindows.PartProgression, new ConstructorPartWindowConfig { ModelElement = part, UpgradeWindowState = state, LocationName = "Glacia" })!;
    }

    static void Upgrade(int level)
    {
        var window = Show(Wheel, level);
        UIManager.Instance.After(0.6, window.PartUpgradeClick);
    }

    static void Dress(UiWindows window)
    {
        var ui = Begin();
        Progress.AvailablePilotSkins.Value = ["starter_helm", "starter_chest", "starter_pants", "cowboy_helm", "cowboy_pants"];
        Progress.PilotSkin.Value = new Dictionary<SkinPartClothes, string>
        {
            [SkinPartClothes.Helm] = "cowboy_helm", [SkinPartClothes.Chest] = "starter_chest", [SkinPartClothes.Pants] = "starter_pants",
        };
        ui.OpenWindow(window);
    }
}
