namespace Dunetrekka.Game;

public enum SceneryKind
{
    Waterfall,
    HoveringStone,
    Bush,
    LampRope,
}
