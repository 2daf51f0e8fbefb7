namespace Dunetrekka.Game;

/// <summary>Why the connector of a live list that reuses its children is being called.</summary>
public enum ReactiveModifyState { None, Add, Replace }
