namespace Dunetrekka.Engine;

/// <summary>The time that a tween follows.</summary>
enum Pace { Game, Real, Physics }
