namespace Dunetrekka.Game;

/// <summary>The player's stars on the way to the next reward, and a gift while rewards can be taken.</summary>
public sealed class TopBarStarRoadButtonUI(
    CustomButton button, CurrencySlot stars, Label goal, CustomSliderUI way, Image gift, NotificationMark rewards) : Component
{
    public CustomButton Button => button;

    public CurrencySlot Stars => stars;

    /// <summary>Leaves out what invites to the star road, and lets the pointer through.</summary>
    public bool IsProgressOnly
    {
        set
        {
            button.Object.GetOrAdd<Group>().CatchesPointer = !value;
            gift.Object.Active = !value;
        }
    }

    public void UpdateData(int collectedStars)
    {
        var nothing = new CompositeResource();
        int[] stages = [.. RewardRoadManager.Instance.StarRoadResources.Where(stage => stage.Value != nothing).Select(stage => stage.Key)];
        var last = stages.LastOrDefault(stage => stage <= collectedStars);
        var next = stages.FirstOrDefault(stage => stage > collectedStars);
        stars.FormattedCount = collectedStars;
        goal.Text = $"/ {(next > 0 ? next : last)}";
        way.FillTo(next > 0 ? (collectedStars - last) / (float)(next - last) : 1);
        rewards.Count = CoreData.BasicUserProgress?.StarRoadNotifier.TargetsCount ?? 0;
    }
}
