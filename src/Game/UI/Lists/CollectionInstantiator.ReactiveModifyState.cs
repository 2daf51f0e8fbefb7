namespace Dunetrekka.Game;

public static partial class CollectionInstantiator
{
    /// <summary>Why the connector of a live list that reuses its children is being called.</summary>
    public enum ReactiveModifyState { None, Add, Replace }
}
