namespace Dunetrekka.Game;

/// <summary>Lets a part flash when it is hit; hits within half a second make one flash.</summary>
public sealed class PartDamageShineFX : BasePartFX
{
    public const double ShineDuration = 0.1;

    const float Brightness = 0.75f;
    const double ShinePause = 0.4;

    Routine? shine;

    protected override void OnCreated() => Part.Damaged += (_, _) =>
    {
        if (shine is not { IsRunning: true }) shine = StartRoutine(Shine());
    };

    IEnumerator<Wait> Shine()
    {
        SetFlash(Brightness);
        yield return Wait.Seconds(ShineDuration);
        SetFlash(0);
        yield return Wait.Seconds(ShinePause);
    }

    void SetFlash(float flash)
    {
        foreach (var picture in Part.Figure.Pictures.Values) picture.Effects = picture.Effects with { Flash = flash };
    }
}
