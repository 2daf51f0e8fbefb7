namespace Dunetrekka.Engine;

/// <summary>Cuts off whatever lies below its object and outside of its rectangle, which should stand upright.</summary>
public sealed class ClipArea : Component;
