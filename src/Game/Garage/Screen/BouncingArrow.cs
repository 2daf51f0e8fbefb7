namespace Dunetrekka.Game;

/// <summary>Lets the upgrade arrow on its object hop while it is shown, in step with all the others.</summary>
public sealed class BouncingArrow(UpgradeArrowAnimationUI arrow) : Component
{
    Sequence? hops;

    protected override void OnEnabled()
    {
        hops = arrow.GetArrowPointerAnimation().Looped();
        hops.GoTo((float)App.Time.Now);
    }

    protected override void OnDisabled()
    {
        hops?.Rewind();
        hops?.Kill();
    }
}
