namespace Dunetrekka.Game;

public enum ObjectsAllocationType
{
    /// <summary>Evenly from the path's start to its end.</summary>
    Uniform = 0,

    /// <summary>One behind the other by their widths, turned along the path.</summary>
    InOrder = 1,
}
