namespace Dunetrekka.Game;

/// <summary>The stars that a stage of the star road takes; dull until the player has that many.</summary>
public sealed class StarRoadMarkerUI(Label starCountText, Image marker, Sprite reached, Sprite locked) : Component
{
    public void Init(int starCount)
    {
        starCountText.Text = starCount.ToString();
        marker.Sprite = (CoreData.BasicUserProgress?.CollectedStars.CurrentValue ?? 0) < starCount ? locked : reached;
    }
}
