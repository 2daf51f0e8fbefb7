namespace Dunetrekka.Game;

/// <summary>The player's stars on the way to the next reward, and a gift while rewards can be taken.</summary>
public sealed class TopBarStarRoadButtonUI(
    PushButton button, CurrencySlot stars, Label goal, ProgressBar way, Image gift, Badge rewards) : Component
{
    public PushButton Button => button;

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

    public void UpdateData(StarRoadProgress progress)
    {
        stars.FormattedCount = progress.Stars;
        goal.Text = $"/ {progress.NextGoal}";
        way.FillTo(progress.Share);
        rewards.Count = progress.RewardsWaiting;
    }
}
