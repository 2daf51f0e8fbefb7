namespace Dunetrekka.Engine;

/// <summary>Which side of the parent a <see cref="ContentAspectRatioFitter"/> starts from; it covers the parent either way.</summary>
public enum AspectMode { WidthControlsHeight = 1, HeightControlsWidth = 2 }
