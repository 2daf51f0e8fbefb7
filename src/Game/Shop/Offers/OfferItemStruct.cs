namespace Dunetrekka.Game;

/// <summary>A tile, and what the ids of the offers that it shows contain.</summary>
public readonly record struct OfferItemStruct(string BaseOfferID, OfferItemUI OfferItem);
