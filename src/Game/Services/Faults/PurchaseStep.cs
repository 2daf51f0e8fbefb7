namespace Dunetrekka.Game;

/// <summary>How far a purchase has come. The player has ordered it with a click on the store's Buy.</summary>
public enum PurchaseStep { None, Ordered, Paid, Credited, Confirmed }
