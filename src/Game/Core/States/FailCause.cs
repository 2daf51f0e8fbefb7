namespace Dunetrekka.Game;

/// <summary>What went wrong in a race, as closely as a tip can help against it.</summary>
public enum FailCause
{
    Unknown = 0,

    /// <summary>Rock above the road.</summary>
    LowRock = 1,

    /// <summary>Something loose from above.</summary>
    FallingThing = 2,

    /// <summary>The ground, or what stands on it.</summary>
    Obstacle = 3,

    /// <summary>A piece of the rover itself, mostly a loose one.</summary>
    OwnPart = 4,

    /// <summary>The nose sank in a jump, or the rover went over it.</summary>
    Nosedive = 5,

    /// <summary>The rover went over backwards.</summary>
    Backflip = 6,

    Gap = 7,
    DeepWater = 8,

    /// <summary>A swamp or quicksand.</summary>
    Mire = 9,

    Acid = 10,

    /// <summary>The bomb's time was up.</summary>
    Bomb = 11,

    CargoTornOff = 12,
    BatteryTornOff = 13,
    WheelTornOff = 14,

    /// <summary>The rover stands on its wheels and doesn't get on.</summary>
    Stuck = 15,

    /// <summary>The wheels turned and the rover slid back.</summary>
    NoGrip = 16,

    /// <summary>A wall of ice.</summary>
    Wall = 17,

    /// <summary>A geyser turned the rover over, or pressed it against rock.</summary>
    Geyser = 18,

    /// <summary>A pedal turned the rover over, which its Spinning Top lets it do.</summary>
    WrongPedal = 19,

    /// <summary>It would have been needed for a jump or a climb.</summary>
    RocketTornOff = 20,

    /// <summary>Acid ate parts of the rover.</summary>
    Dissolved = 21,

    /// <summary>A floor that falls was faster than the rover.</summary>
    Bridge = 22,

    /// <summary>The front got to the far side of a gap, and the rest didn't.</summary>
    FarRim = 23,
}
