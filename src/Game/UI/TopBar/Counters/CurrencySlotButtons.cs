namespace Dunetrekka.Game;

/// <summary>What can be clicked on a counter: its "+", or else all of it.</summary>
/// <param name="end">Keeps the number away from the edge while there is no "+".</param>
/// <param name="tipPoint">Where the bubble points.</param>
public sealed class CurrencySlotButtons(CustomButton plus, CustomButton whole, Rect end, Rect tipPoint)
{
    public event Action Clicked
    {
        add
        {
            plus.Clicked += value;
            whole.Clicked += value;
        }
        remove
        {
            plus.Clicked -= value;
            whole.Clicked -= value;
        }
    }

    public void Show(bool isActive, bool hasPlus)
    {
        plus.Object.Active = isActive && hasPlus;
        whole.Object.Active = isActive && !hasPlus;
        end.Object.Active = !plus.Object.Active;
        if (hasPlus) tipPoint.Pin(At.BottomRight, new(-plus.Object.Rect!.Width / 2, 0));
        else tipPoint.Pin(At.Bottom);
    }
}
