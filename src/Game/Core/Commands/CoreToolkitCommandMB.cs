namespace Dunetrekka.Game;

/// <summary>Carries the routines of commands.</summary>
public sealed class CoreToolkitCommandMB : MBSingletonDD<CoreToolkitCommandMB>;
