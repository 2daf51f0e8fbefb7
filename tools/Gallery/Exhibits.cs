using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Everything the gallery can show. To add something, write a method that builds it and name it here.</summary>
static class Exhibits
{
    const string SpritePrefix = "sprite:", DrivePrefix = "drive:", TrackPrefix = "track:", GaragePrefix = "garage:", SolvePrefix = "solve:";
    const string RivalPrefix = "rival:", RacePrefix = "race:";

    public static IReadOnlyList<ExhibitGroup> Groups { get; } =
    [
        new("Art",
        [
            new("art", ArtExhibits.All, 3),
        ]),
        new("Interface kit",
        [
            new("buttons", KitExhibits.Buttons),
            new("plates", KitExhibits.Plates),
            new("bars", KitExhibits.Bars),
            new("cards", KitExhibits.Cards),
            new("marks", WidgetExhibits.Marks, 2),
            new("sliders", WidgetExhibits.Sliders, 2),
            new("countdown", WidgetExhibits.Countdowns, 1),
            new("flips", WidgetExhibits.Flips, 1.2f),
            new("catalogue", WidgetExhibits.Catalogue, 1),
            new("cells", RewardCellExhibits.Rewards, 2),
            new("outfits", RewardCellExhibits.Outfits, 2),
            new("lists", KitExhibits.Lists, 3),
            new("binding", ListExhibits.Binding),
            new("popup", KitExhibits.Popup),
        ]),
        new("End of a race",
        [
            new("banner", () => ResultExhibits.Banner(RaceEndReason.Finish), 1.6f),
            new("banner:fail", () => ResultExhibits.Banner(RaceEndReason.PilotDown), 1.6f),
            new("banner:planet", ResultExhibits.PlanetBanner, 2.6f),
            new("banner:record", ResultExhibits.RecordBanner, 1.3f),
            new("finish", () => ResultExhibits.Finish(stars: 2, isFirst: false), 7),
            new("finish:bonus", () => ResultExhibits.Finish(stars: 3, isFirst: true), 8),
            new("fail", () => ResultExhibits.Fail(RaceEndReason.PilotDown, hasLinks: true), 5),
            new("fail:energy", () => ResultExhibits.Fail(RaceEndReason.FuelEmpty), 5),
            new("fail:cargo", () => ResultExhibits.Fail(RaceEndReason.MissingCargoOrPackage), 5),
            new("fail:gave-up", () => ResultExhibits.Fail(RaceEndReason.PilotGaveUp), 5),
            new("record", () => ResultExhibits.Endless(isRecord: true), 4),
            new("record:missed", () => ResultExhibits.Endless(isRecord: false), 4),
            new("checkpoint", () => ResultExhibits.CheckpointOffer(crystals: 35), 5),
            new("checkpoint:poor", () => ResultExhibits.CheckpointOffer(crystals: 2), 7.5f),
            new("checkpoint:banner", ResultExhibits.CheckpointBanner, 1.5f),
            new("properties", ResultExhibits.Properties, 2.5f),
        ]),
        new("Windows",
        [
            new("stack", WindowExhibits.Stack, 1),
            new("topbar", WindowExhibits.TopBar, 1.2f),
            new("counters", CounterExhibit.Build, 1),
            new("flights", FlightExhibits.Flights, 1.6f),
            new("accrual", FlightExhibits.Accrual, 1.7f),
            new("tooltip", WindowExhibits.Tooltip),
            new("busy", WindowExhibits.Busy, 1),
            new("quit", WindowExhibits.QuitPrompt, 1),
            new("pause", WindowExhibits.Pause, 1),
            new("profile", WindowExhibits.OtherProfile, 1),
            new("restart", WindowExhibits.RestartProposal, 1),
            new("debug", WindowExhibits.Debug),
        ]),
        new("Race screen",
        [
            new("hud", HudExhibits.Waiting, 2),
            new("hud-driving", HudExhibits.Driving, 7),
            new("ghosts", GhostExhibit.Build, 4),
            new("hud-endless", HudExhibits.Endless, 3),
            new("hud-map", HudExhibits.Surroundings, 2),
            new("hud-jolts", HudExhibits.Jolts, 3.2f),
            new("hud-empty", HudExhibits.OutOfEnergy, 3),
            new("repair", HudExhibits.Repairing, 4),
            new("gauges", HudExhibits.Gauges, 2),
        ]),
        WorkshopExhibits.Group,
        TutorialExhibits.Group,
        ShopExhibits.Group,
        StarRoadExhibits.Group,
        SettingsExhibits.Group,
        TaskExhibits.Group,
        MapExhibits.Group,
        RouletteExhibits.Group,
        JourneyExhibits.Group,
        PopupExhibits.Group,
        new("Motion",
        [
            new("motions", ViewMotionExhibit.Build, 1.5f),
            new("entrances", EntranceExhibit.Build, 1.5f),
            new("accents", AccentExhibit.Build, 2.5f),
            new("header", LightExhibits.ResultHeaders, 2.2f),
            new("hexagons", LightExhibits.Hexagons, 3),
            new("rays", LightExhibits.Rays, 1),
            new("tips", TipExhibits.Tips, 1.2f),
            new("alert", TipExhibits.Alert, 1),
        ]),
        new("Rewards",
        [
            new("reveal", RewardExhibits.Reveal, 4),
            new("pack", RewardExhibits.Pack, 1.2f),
            new("chest", RewardExhibits.Chest, 3.8f),
            new("prizes", RewardExhibits.PopUp, 1.5f),
            new("planet", RewardExhibits.Planet, 5.5f),
            new("present", RewardExhibits.Present, 1),
        ]),
        new("Outside services",
        [
            new("cushion", () => ServiceExhibits.Ad(0), 3.9f),
            new("penguin", () => ServiceExhibits.Ad(1), 3.2f),
            new("squares", () => ServiceExhibits.Ad(2), 3.6f),
            new("store", ServiceExhibits.Store, 1),
            new("faq", ServiceExhibits.Questions, 1),
            new("support", ServiceExhibits.Message, 1),
        ]),
        new("Covers",
        [
            new("loading", CoverExhibits.Loading, 5.5f),
            new("covers", CoverExhibits.Covers, 3),
            new("consent", CoverExhibits.Consent, 3),
            new("withdrawal", CoverExhibits.Withdrawal, 2),
            new("offline", CoverExhibits.ConnectionProblem, 2),
            new("trouble", CoverExhibits.NetworkTrouble, 2),
            new("full disk", CoverExhibits.FullDisk, 2),
            new("error", CoverExhibits.FatalError, 2),
            new("update", CoverExhibits.Update, 2),
        ]),
        new("Interface toolkit",
        [
            new("texts", TextExhibits.All, 2),
            new("layouts", LayoutExhibits.Layouts),
            new("insets", InsetExhibit.Build, 1.5f),
            new("slices", LayoutExhibits.Slices),
            new("images", ImageExhibits.All, 2),
        ]),
        new("World",
        [
            new("gates", () => GateExhibit.Build("l2_m1"), 4),
            new("geysers", () => ForceExhibit.Geysers("l1_m1", GeyserFluid.Water), 4),
            new("steam", () => ForceExhibit.Geysers("l6_m1", GeyserFluid.Steam), 4),
            new("acid-geysers", () => ForceExhibit.Geysers("l5_m1", GeyserFluid.Acid), 4),
            new("scenery", () => ForceExhibit.Scenery("l1_m1"), 5),
            new("christmas", () => ForceExhibit.Scenery("l6_m1"), 5),
            new("night", () => ForceExhibit.Scenery("l7_m1"), 5),
            new("lamplight", () => ForceExhibit.Scenery("l4_m1", "crawler"), 5),
            new("weightless", ForceExhibit.Weightless, 5),
            new("solve", () => SolveExhibit.Build("l1_m1"), 3),
            new("pickups", PickupExhibit.Build, 8),
            new("effects", SpriteExhibits.Effects, 3),
            new("world", SpriteExhibits.World, 3),
            new("components", ComponentExhibits.All, 1.5f),
            new("particles", ParticleExhibits.All, 2.45f),
            new("jets", ParticleExhibits.Jets, 1.5f),
            new("confetti", ParticleExhibits.OnCanvas, 1.5f),
        ]),
        ObstacleExhibits.Group,
        new("Rovers",
        [
            new("drive", DriveExhibit.Build, 3),
            new("pools", () => DriveExhibit.Build("first:pools"), 3),
            new("bands", GhostBandExhibit.Build, 1.5f),
            new("parts", PartExhibits.All, 2),
            new("designs", PartExhibits.Designs, 2),
            new("garage", () => GarageExhibits.Menu("l1_m3"), 3),
            new("garage-endless", () => GarageExhibits.Menu("l1_m3", isEndless: true), 3),
            new("building", () => GarageExhibits.Lists("l1_m3"), 3),
            new("looks", GarageExhibits.Looks, 2),
            new("ghost", GarageExhibits.Ghost, 2),
            new("pilots", PilotExhibit.Build, 1.5f),
        ]),
        new("Scenery",
        [
            new("grounds", () => SceneryExhibits.Show("kinds:l1_m1"), 3),
            new("terra", () => SceneryExhibits.Show("l1_m2"), 3),
            new("sand", () => SceneryExhibits.Show("l2_m2"), 3),
            new("ice", () => SceneryExhibits.Show("l3_m2"), 3),
            new("cave", () => SceneryExhibits.Show("l4_m2"), 3),
            new("acid", () => SceneryExhibits.Show("l5_m2"), 3),
            new("xmas", () => SceneryExhibits.Show("l6_m2"), 3),
            new("halloween", () => SceneryExhibits.Show("l7_m2"), 3),
        ]),
        new("Sound",
        [
            new("sounds", SoundExhibits.Effects),
            new("music", SoundExhibits.MusicAndEngine),
        ]),
    ];

    /// <summary>
    /// An exhibit by its name, any picture of content/art as "sprite:parts/cockpit_basic", the track of a mission as "track:l2_m3",
    /// its garage as "garage:l2_m3", its race as "race:l2_m3", its proof as "solve:l2_m3", a rival's rover as "rival:ice_scout",
    /// or a rover on some ground as "drive:courier:hills:ice".
    /// </summary>
    public static Exhibit? Find(string name) =>
        name.StartsWith(SpritePrefix) ? new(name, () => ArtExhibits.Single(name[SpritePrefix.Length..]))
            : name.StartsWith(DrivePrefix) ? new(name, () => DriveExhibit.Build(name[DrivePrefix.Length..]), 3)
            : name.StartsWith(TrackPrefix) ? new(name, () => SceneryExhibits.Show(name[TrackPrefix.Length..]), 3)
            : name.StartsWith(SolvePrefix) ? new(name, () => SolveExhibit.Build(name[SolvePrefix.Length..]), 3)
            : name.StartsWith(RivalPrefix) ? new(name, () => MapExhibits.ShowRival(name[RivalPrefix.Length..]), 1.5f)
            : name.StartsWith(RacePrefix) ? new(name, () => HudExhibits.HoldThrottle(HudExhibits.Race(name[RacePrefix.Length..])), 5)
            : name.StartsWith(GaragePrefix) ? new(name, () => GarageExhibits.Lists(name[GaragePrefix.Length..]), 3)
            : Groups.SelectMany(group => group.Exhibits).FirstOrDefault(exhibit => exhibit.Name == name);
}
