namespace Dunetrekka.Game;

/// <summary>One of the values of a graphic's <see cref="Effects"/>.</summary>
public enum EffectValue { Flash, Grey, Dissolve, Glow }
