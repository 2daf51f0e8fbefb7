namespace Dunetrekka.Game;

/// <summary>What a badge asks whenever it is shown.</summary>
public interface INotifier
{
    /// <summary>Whether there is something that the player hasn't seen yet.</summary>
    bool HasNew => false;

    /// <summary>Whether there is something to take for nothing.</summary>
    bool HasFree => false;

    /// <summary>How many things wait for the player.</summary>
    int TargetsCount => 0;
}

/// <summary>One badge for many.</summary>
/// <param name="dependencies">Read anew each time, so that badges which join it later count too.</param>
public class CompositeNotifier(IEnumerable<INotifier> dependencies) : INotifier
{
    public bool HasNew => dependencies.Any(badge => badge.HasNew);

    public bool HasFree => dependencies.Any(badge => badge.HasFree);

    public virtual int TargetsCount => TargetsCounts.Sum();

    protected IEnumerable<int> TargetsCounts => dependencies.Select(badge => badge.TargetsCount);
}
