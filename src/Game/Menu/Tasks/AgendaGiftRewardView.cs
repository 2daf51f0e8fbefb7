using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The bubble that shows what is in a gift, until the next click.</summary>
public sealed class AgendaGiftRewardView(Stack container, OutfitPicture pilotSkin, UIBubbleWindowAnimation animation) : Component, ILateUpdate
{
    CompositeResource? lastReward;
    bool showThisFrame;

    public static AgendaGiftRewardView AddTo(Component parent)
    {
        const float ArrowLength = 32;
        var point = parent.AddRect("Contents").Sized(0, 0);
        point.Object.Active = false;
        point.Object.Add(new Group { CatchesPointer = false });
        var bubble = point.AddBubble("Bubble", "").Pin(At.Bottom, new(0, ArrowLength));
        bubble.Label.Object.Active = false;
        var row = bubble.AddRow("Rewards", 20);
        var currencies = row.AddRow("Currencies", 20).WithItems(CurrencyView.AddTo);
        var skin = OutfitPicture.AddTo(row, CurrencyView.PictureSize);
        return point.Object.Add(new AgendaGiftRewardView(currencies, skin, point.Object.Add<UIBubbleWindowAnimation>()));
    }

    /// <summary>Closes the bubble when it shows that reward already.</summary>
    /// <param name="position">Where its arrow points on the screen.</param>
    public void Show(CompositeResource reward, Vector2 position)
    {
        if (Object.Active && reward == lastReward)
        {
            Hide();
            return;
        }
        showThisFrame = true;
        lastReward = reward;
        Object.Active = true;
        Object.Position = position;
        container.Object.Active = reward.CurrencyItems.Count > 0;
        CollectionInstantiator.Update(container, reward.CurrencyItems,
            (CurrencyView cell, KeyValuePair<CurrencyTypes, int> money) => cell.Init(money));
        pilotSkin.Show(reward.PilotSkins);
        animation.StartOpenAnimation();
    }

    public void Hide() => Object.Active = false;

    public void LateUpdate()
    {
        if (!showThisFrame && App.Input.Primary.WentUp) Hide();
        showThisFrame = false;
    }
}
