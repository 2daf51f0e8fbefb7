namespace Dunetrekka.Game;

/// <summary>One badge for many.</summary>
/// <param name="dependencies">Read anew each time, so that badges which join it later count too.</param>
public class CompositeNotifier(IEnumerable<INotifier> dependencies) : INotifier
{
    public bool HasNew => dependencies.Any(badge => badge.HasNew);

    public bool HasFree => dependencies.Any(badge => badge.HasFree);

    public virtual int TargetsCount => TargetsCounts.Sum();

    protected IEnumerable<int> TargetsCounts => dependencies.Select(badge => badge.TargetsCount);
}
