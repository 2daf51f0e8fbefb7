namespace Dunetrekka.Game;

/// <summary>The shop's badge. Its offers all count the same keycards, so they aren't added up.</summary>
/// <param name="dependencies">At least one.</param>
public sealed class GlobalShopNotifier(IEnumerable<INotifier> dependencies) : CompositeNotifier(dependencies)
{
    public override int TargetsCount => TargetsCounts.Max();
}
