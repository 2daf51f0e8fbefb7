using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The chest that opens after all the others. Until then a bar stands in the place of its button.</summary>
public sealed class HeadAdLadderItem(UIAdLadderItem item, SceneObject progressContainer, CardSliderAnimationUI slider) : Component
{
    public Vector2 ButtonWorldPos => item.ButtonWorldPos;

    public IDisposable Setup(Props props)
    {
        progressContainer.Active = props.AdLadderItemProps is { CanClaim: false, Config.Active: true };
        slider.SetValue(props.WatchedAds, props.AdsToClaim);
        return item.Setup(props.AdLadderItemProps);
    }

    public sealed record Props(UIAdLadderItem.Props AdLadderItemProps, int WatchedAds, int AdsToClaim);
}
