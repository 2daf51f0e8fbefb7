namespace Dunetrekka.Game;

/// <summary>The gate at the end of a track. The first part of the rover that enters it ends the race, and it lights up.</summary>
public sealed class FinishObst : BasePlatformObstacle
{
    public const float HalfWidth = 3;

    const float WaitingLines = 0.25f, PassedLines = 0.75f;

    SpriteRenderer[] platformItems = [], otherItems = [];
    SpriteRenderer lines = null!, checker = null!, poleLine = null!;
    ParticleSystem confetti = null!;
    Sequence? finishSequence;

    public override List<SchemeItem> ColorScheme =>
        [new(platformItems, view => view.FinishPlatformColor, true), new(otherItems, view => view.FinishFlagColor, false)];

    public override List<DecalItem> Decals => [];

    public override void SetDefaultState()
    {
        finishSequence?.Kill();
        GoDark();
        base.SetDefaultState();
    }

    public void FinishAnimation() => finishSequence = new Sequence()
        .Append(lines.TweenAlpha(PassedLines, 0.25f))
        .Append(poleLine.Object.TweenScaleY(1, 0.75f).Eased(Ease.OutQuart))
        .Insert(0.15, checker.TweenAlpha(1, 1))
        .BoundTo(this);

    protected override void OnCreated()
    {
        lines = Object.AddWorldPicture("finish#lines");
        Object.AddWorldPicture("finish#posts", order: 1);
        Object.AddWorldPicture("finish#post_front", DrawOrder.Front);
        Object.AddWorldPicture("finish#arch", order: 4);
        checker = Object.AddWorldPicture("finish#checker", order: 5);
        Object.AddWorldPicture("finish#emblem", order: 7);
        poleLine = Object.AddWorldPicture("finish#pole_lines", DrawOrder.Front, 2);
        otherItems = [Object.AddWorldPicture("finish#stripes", order: 2), Object.AddWorldPicture("finish#stripes_front", DrawOrder.Front, 1)];
        platformItems = [Object.AddWorldPicture("finish#feet", order: 6), Object.AddWorldPicture("finish#foot_front", DrawOrder.Front, 3)];
        confetti = new SceneObject("Confetti", Object) { LocalPosition = new(0, 3) }.Add(new ParticleSystem(ParticleEffects.Confetti()));
        AddGateTrigger(1, 0.5f, Pass);
        GoDark();
        base.OnCreated();
    }

    void GoDark()
    {
        lines.Color = lines.Color.WithAlpha(WaitingLines);
        checker.Color = checker.Color.WithAlpha(0);
        poleLine.Object.LocalScale = new(1, 0);
    }

    void Pass()
    {
        IsActive = false;
        FinishAnimation();
        confetti.Play();
        GameModeManager.Instance.SetGameState(GameModeState.FINISH);
    }
}
