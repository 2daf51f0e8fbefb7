namespace Dunetrekka.Game;

public enum PurchaseFailureReason { UserCancelled, PaymentDeclined, ExistingPurchasePending, SignatureInvalid, Unknown }
