namespace Dunetrekka.Engine;

/// <summary>Shows what lies below its object only where the object's own graphic has drawn. Masks don't nest.</summary>
public sealed class Mask : Component;
