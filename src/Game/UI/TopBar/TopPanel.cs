namespace Dunetrekka.Game;

/// <summary>The bar above every window and screen. What it shows is up to the uppermost view.</summary>
public sealed partial class TopPanel : Component
{
    public void SetState(State state)
    {
    }
}
