namespace Dunetrekka.Game;

public enum StoreStartFault { None, ServicesFail, PurchasingUnavailable, NoProductsAvailable, AppNotKnown, FirstProductUnavailable }
