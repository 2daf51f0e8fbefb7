namespace Dunetrekka.Game;

public enum PurchaseFault { None, Declined, Deferred, EmptyReceipt, UnreadableReceipt, WrongSignature, DeliveredTwice }
