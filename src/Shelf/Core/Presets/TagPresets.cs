namespace Dunetrekka.Game;

public static class TagPresets
{
    public const string
        Level = "Level",
        Hero = "Hero",
        Ice = "Ice",
        Lava = "Lava",
        BrokenObject = "BrokenObject",
        DisabledRoverPhysicParts = "DisabledRoverPhysicParts",
        Cabin = "Cabin",
        Item = "Item",
        SoundActive = "SoundActive",
        SoundFree = "SoundFree";
}
