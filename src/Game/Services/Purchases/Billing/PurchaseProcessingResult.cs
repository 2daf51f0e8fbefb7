namespace Dunetrekka.Game;

/// <summary>A pending purchase stays open at the store until it is confirmed.</summary>
public enum PurchaseProcessingResult { Complete, Pending }
