namespace Dunetrekka.Game;

public enum TrackMode
{
    None = 0,
    Start = 1,
    Racing = 2,
    End = 3,
}
