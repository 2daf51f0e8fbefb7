namespace Dunetrekka.Game;

public enum ProductType { Consumable, NonConsumable, Subscription }
