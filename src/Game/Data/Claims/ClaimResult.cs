namespace Dunetrekka.Game;

/// <summary>How asking the services for a reward has ended.</summary>
public sealed class ClaimResult
{
    /// <summary>An answer without rewards is a refusal.</summary>
    internal ClaimResult(ProfileAndRewardResponse answer)
        : this(answer.profileAndRewardResponse.rewards.Count > 0 ? ClaimOutcome.Granted : ClaimOutcome.Refused) => Answer = answer;

    ClaimResult(ClaimOutcome outcome) => Outcome = outcome;

    public ClaimOutcome Outcome { get; }

    public bool IsGranted => Outcome == ClaimOutcome.Granted;

    public bool IsRefused => Outcome == ClaimOutcome.Refused;

    /// <summary>What was granted, to be shown: a bundle for each chest.</summary>
    public List<CompositeResource> Rewards => Answer.profileAndRewardResponse.rewards.ConvertAll(CompositeResource.Parse);

    /// <summary>All that was granted, in one bundle.</summary>
    public CompositeResource Sum => Rewards.Aggregate(new CompositeResource(), (sum, reward) => sum + reward);

    /// <summary>What the services answered; empty when there was no answer.</summary>
    public ProfileAndRewardResponse Answer { get; } = new();

    /// <summary>What the answer tells of the player.</summary>
    public Profile Profile => Answer.profileAndRewardResponse.profile;

    internal static ClaimResult Failed => new(ClaimOutcome.Failed);

    /// <summary>A refusal without asking the services.</summary>
    internal static ClaimResult Refused => new(ClaimOutcome.Refused);
}

public enum ClaimOutcome
{
    /// <summary>The player has the rewards, and has paid for them.</summary>
    Granted,

    /// <summary>The services said no, and the player keeps the money. It is up to the caller to tell the player.</summary>
    Refused,

    /// <summary>There is no answer, and the game starts over or ends. The caller lets go of what it holds, and shows nothing.</summary>
    Failed,
}
