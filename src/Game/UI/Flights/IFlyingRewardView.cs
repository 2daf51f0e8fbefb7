using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A view whose reward flies from its icon to the top bar.</summary>
public interface IFlyingRewardView
{
    /// <summary>The middle of the icon on the screen.</summary>
    Vector2 IconItemPosition { get; }

    Vector2 IconItemSize { get; }

    CurrencyItem Reward { get; }
}
