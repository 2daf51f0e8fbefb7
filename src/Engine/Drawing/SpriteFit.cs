namespace Dunetrekka.Engine;

/// <summary>How a sprite fills a larger or smaller area.</summary>
public enum SpriteFit { Stretched, Sliced, Tiled }
