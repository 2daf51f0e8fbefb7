namespace Dunetrekka.Game;

/// <summary>On a part whose picture is animated: the animation tells here when it shows another sprite.</summary>
public sealed class SpriteChangeEvt : Component
{
    public event Action<Sprite>? OnSpriteImageChanged;

    public void SpriteImageChanged(Sprite sprite) => OnSpriteImageChanged?.Invoke(sprite);
}
