using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The day's chests that ads open. It hides while it has no list that it can show.</summary>
public sealed class AdLadderController(HeadAdLadderItem headItem, IReadOnlyList<UIAdLadderItem> items, UITimer timer) : Component
{
    public const string HeadID = "ad_5";

    /// <summary>How many chests there is room for beside the head.</summary>
    public const int Rows = 4;

    /// <returns>Ends its listening to the buttons.</returns>
    public IDisposable Setup(Props props)
    {
        var chests = props.Configs ?? [];
        var head = chests.Find(chest => chest.ID == HeadID);
        var others = chests.FindAll(chest => chest != head);
        Object.Active = head is not null && others.Count <= items.Count && chests.TrueForAll(chest => chest.Currency.Count > 0);
        if (!Object.Active) return Disposable.Empty;

        var clicks = new CompositeDisposable();
        var watched = CoreData.BasicUserProgress!.ADCounter;
        var canClaimHead = head!.Active && watched >= others.Count;
        clicks.Add(headItem.Setup(new(new(head, canClaimHead, () => Click(head, headItem.ButtonWorldPos)), watched, others.Count)));
        timer.SetTime(props.NextReset, TextPresets.GetLocalization(InGameText.MISSION_RESET_FORMAT));
        CollectionInstantiator.Update(items, others, (item, chest) =>
            clicks.Add(item.Setup(new(chest, chest.Active, () => Click(chest, item.ButtonWorldPos)))));
        return clicks;

        void Click(ShopOfferConfig chest, Vector2 place)
        {
            if (props.CanWatchAd()) props.OnClick(chest.ID);
            else UIManager.Instance.ShowTooltip(TextPresets.GetLocalization(InGameText.ADS_NOT_READY), place);
        }
    }

    /// <param name="Configs">None while the services have not answered.</param>
    /// <param name="OnClick">Gets the id of the chest.</param>
    public sealed record Props(List<ShopOfferConfig>? Configs, DateTime NextReset, Action<string> OnClick, Func<bool> CanWatchAd);
}
