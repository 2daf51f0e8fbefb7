namespace Dunetrekka.Game;

/// <summary>A catalogue, as those see it who fill it.</summary>
public interface ITemManager<T> : IConfigurableByServer where T : IGameDataItem
{
    void AddGameItem(T dataItem);

    T GetGameItemByID(string itemID);

    /// <summary>All ids in the order in which the items are shown.</summary>
    List<string> GetAllItemsID();

    void Clear();
}
