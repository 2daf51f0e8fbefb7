namespace Dunetrekka.LocalCloud;

/// <summary>Rovers as the player built them, and what the pilot wears.</summary>
static class Garage
{
    public static void Save(Player player, string garage, List<SubclassRoverModelElement> rover)
    {
        if (garage == "garage_1") player.Rover = rover;
        else if (garage == "garage_2") player.FarmingRover = rover;
        else throw new Refusal($"there is no {garage}");
    }

    /// <summary>One piece for each place, "set_helm", "set_chest" and "set_pants", of those that the player owns.</summary>
    public static void Dress(Player player, List<string> skins)
    {
        var owned = player.Skins.Where(skin => skins.Contains(skin, StringComparer.OrdinalIgnoreCase));
        player.WornSkins = [.. owned.DistinctBy(skin => skin[skin.LastIndexOf('_')..])];
    }
}
