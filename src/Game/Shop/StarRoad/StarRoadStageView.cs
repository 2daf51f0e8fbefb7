namespace Dunetrekka.Game;

/// <summary>A stage of the star road: a reward on either side, and the marker on the road between them.</summary>
public sealed class StarRoadStageView(Rect defaultRewardContainer, Rect premRewardContainer) : Component
{
    public void PutReward(Rect cell, bool isPrem) => Put(cell, (isPrem ? premRewardContainer : defaultRewardContainer).Object);

    public void PutMark(Rect marker)
    {
        Put(marker, Object);
        marker.Object.SiblingIndex = Object.Children.Count - 1;
    }

    static void Put(Rect piece, SceneObject parent)
    {
        piece.Object.SetParent(parent, keepPlace: false);
        piece.Pin(At.Center);
    }
}
