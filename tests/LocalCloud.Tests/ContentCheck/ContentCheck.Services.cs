namespace Dunetrekka.LocalCloud.Tests;

public sealed partial class ContentCheck
{
    static readonly string[] adChests = ["ad_1", "ad_2", "ad_3", "ad_4", "ad_5"];

    void CheckStarter()
    {
        var at = At("server/starter", "rover");
        var starter = content.Starter;
        NeedsSkins(starter.Skins, At("server/starter", "skins"));
        foreach (var skin in skins)
            At("catalogue/skins", skin).Needs(
                skin == skin.ToLowerInvariant() && skin.Split('_')[^1] is "helm" or "chest" or "pants",
                "its id must be lower case and end with _helm, _chest or _pants");
        var parts = content.StarterRover.Select(placed => placed.ID).ToList();
        NeedsParts(parts, at);
        var packages = SubGameConfig.Ids(config.Missions.GetValueOrDefault(starter.Mission)?.Partpackages ?? "");
        at.Needs(packages.Length > 0, $"there is no mission {starter.Mission} with packages");
        at.Needs(parts.Where(content.IsPackage).Order().SequenceEqual(packages.Order()), "it must carry the packages of the mission");
        foreach (var (part, count) in parts.Where(part => !content.IsPackage(part)).CountBy(part => part))
            at.Needs(config.PartsConfig.GetValueOrDefault(part)?.Amount >= count, $"it has more of {part} than the player gets");
    }

    void CheckDailyOffers()
    {
        At("server/ad_chests", "chests").Needs(content.AdChests.Keys.SequenceEqual(adChests), "they must be ad_1 to ad_5");
        foreach (var (id, chest) in content.AdChests)
            At("server/ad_chests", id).Needs(chest.Coins + chest.Crystals + chest.Keycards > 0, "it holds no currency");
        foreach (var (slot, offers) in content.Deals)
        {
            var at = At("server/deals", slot);
            at.Needs(offers.Count > 0, "it offers nothing");
            foreach (var offer in offers)
            {
                at.Needs(Read(offer.Price, at).Currencies.Count <= 1, "a price is one currency");
                at.Needs(offer.Cards > 0 || Read(offer.Reward, at).Currencies.Count == 1, "it must give one currency or cards");
            }
        }
    }

    void CheckRivals()
    {
        foreach (var (id, driver) in content.Rivals.Drivers)
        {
            var at = At("server/rivals", id);
            at.Needs(driver is { Name.Length: > 0, Skill: >= 0 and <= 1 }, "it needs a name, and a skill from 0 to 1");
            NeedsSkins(driver.Outfit, at);
        }
        foreach (var (mission, field) in content.Rivals.Fields)
        {
            var at = At("server/rivals", mission);
            at.Needs(field.Rovers.Count > 0, "it needs rovers");
            at.Needs(field.UsualDistance > 0 && field.UsualDistance < field.BestDistance, "its usualDistance must lie below its bestDistance");
        }
        foreach (var (name, rover) in content.RivalRovers)
        {
            var at = At($"server/rovers/{name}", "parts");
            NeedsParts(rover.Select(placed => placed.ID), at);
            at.Needs(!rover.Exists(placed => content.IsPackage(placed.ID)), "rivals carry no cargo");
        }
    }
}
