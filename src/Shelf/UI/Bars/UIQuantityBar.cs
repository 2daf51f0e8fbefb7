namespace Dunetrekka.Game;

/// <summary>A small plate that tells how many there are of something.</summary>
public sealed class UIQuantityBar(Label quantityText) : Component
{
    public void SetQuantity(string quantity) => quantityText.Text = quantity;

    public void SetVisible(bool active) => Object.Active = active;
}
