namespace Dunetrekka.Game;

/// <summary>A cover that comes and goes by its transparency.</summary>
sealed class PlainCover : Cover
{
    public override float FadeSeconds => 0.2f;

    public override void Show(float share) => Object.GetOrAdd<Group>().Alpha = share;
}
