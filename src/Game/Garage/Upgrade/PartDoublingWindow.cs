namespace Dunetrekka.Game;

/// <summary>Announces that a level has brought one more copy of a part.</summary>
public sealed class PartDoublingWindow : WindowUI
{
    const float DoublingAnimDelay = 0.3f, PartDelay = 0.05f, TextDelay = 0.1f, TextFadeTime = 0.2f, ContinueDelay = 1.2f,
        ContinueFadeTime = 0.3f;

    ConstructorPartWindowConfig? config;
    Graphic rays = null!, halo = null!;
    Label header = null!, partName = null!, extraOne = null!;
    FadeScaleAnimationUI headerAnim = null!;
    PartDoublingAnimationUI partAnim = null!;
    ParticleSystem stars = null!;
    CustomButton continueButton = null!;
    Group continueGroup = null!;
    Sequence? mainAnim;

    public override void SetWindowConfig(BaseWindowConfig config) => this.config = config as ConstructorPartWindowConfig;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        SetDefaultState(config!.ModelElement.PartDataItem);
        mainAnim = new Sequence().Surviving().InRealTime().BoundTo(this)
            .AppendInterval(DoublingAnimDelay)
            .Append(partAnim.GetAnimationSequence().Delayed(PartDelay)
                .OnStart(() => AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Interface, AudioClipsEnum.PartUpgradeFlash)))
            .Append(headerAnim.GetAnimationSequence())
            .Append(() => continueButton.Object.Active = true);
        var idle = mainAnim.Duration;
        mainAnim.Insert(idle, partAnim.GetIdleAnimationSequence().OnStart(ShowStars))
            .Insert(idle + TextDelay, partName.TweenAlpha(1, TextFadeTime))
            .Insert(idle + TextDelay, extraOne.TweenAlpha(1, TextFadeTime))
            .Insert(idle + ContinueDelay, continueGroup.TweenAlpha(1, ContinueFadeTime));
    }

    public override void Close()
    {
        mainAnim?.Rewind();
        RoverTweenExtensions.KillAndNull(ref mainAnim);
        base.Close();
    }

    protected internal override void Compose()
    {
        this.AddColor("Ground", Colors.Sunk).Stretch();
        var stage = this.AddChild<Stage>("Stage");
        rays = stage.AddRays("Rays", Color.White).Pin(At.Center, new(0, 40), new(2000));
        halo = stage.AddHalo("Halo", Color.White).Pin(At.Center, new(0, 40), new(1100));
        stars = stage.AddParticles("Stars", RewardParticles.Fountain() with { Bursts = [new(30)], Shape = EmitterShape.Circle(1.2f) }, 130);
        partAnim = PartDoublingAnimationUI.AddTo(stage).Pin(At.Center, new(0, 40));
        header = stage.AddLabel("Header", "", Texts.HeroButton).Pin(At.Center, new(0, 440), new(1600, 150));
        headerAnim = header.Object.Add<FadeScaleAnimationUI>();
        extraOne = stage.AddLabel("ExtraOne", "", Texts.HeroButton with { Size = 170, Color = Colors.Reward })
            .Pin(At.Center, new(300, -90), new(300, 220));
        partName = stage.AddLabel("Name", "", Texts.Title).Pin(At.Center, new(0, -270), new(1200, 100));
        continueButton = stage.AddBigButton("Continue").AsMain().Wide().WithText("").Pin(At.Bottom, new(0, 100));
        continueGroup = continueButton.Object.Add<Group>();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = halo.Rect });
    }

    protected override void InitTextFields()
    {
        header.Text = TextPresets.GetLocalization(InGameText.RECEIVE_EXTRA_PART);
        extraOne.Text = TextPresets.GetLocalization(InGameText.EXTRA_ONE);
        continueButton.Text = TextPresets.GetLocalization(InGameText.CONTINUE);
    }

    protected override void InitButtons() => Listen(continueButton.Clicks, Close);

    void SetDefaultState(RoverPartDataItem part)
    {
        halo.Color = ColorPresets.GetShadowColorByPartRarity(part.Rarity);
        rays.Color = Color.Lerp(halo.Color, Color.White, 0.3f).WithAlpha(0.5f);
        partName.Text = TextPresets.GetLocalization(part.LocalizationName);
        partName.Color = extraOne.Color = ColorPresets.TRANSPARENT;
        continueButton.Object.Active = stars.Object.Active = partName.Object.Active = false;
        continueGroup.Alpha = 0;
        partAnim.SetIcon(part.IconModelElement);
        partAnim.SetInitialValues();
        headerAnim.SetInitialValues();
    }

    void ShowStars()
    {
        partName.Object.Active = stars.Object.Active = true;
        stars.Play();
    }
}
