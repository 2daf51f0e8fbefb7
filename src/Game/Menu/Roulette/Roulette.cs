using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The festive wheel: a pull pays for a draw of the services, and the wheel comes to rest on what they drew.</summary>
public sealed partial class Roulette(RouletteSector[] sectors, RouletteArm arm, SceneObject wheel, SceneObject lightsWheel, SceneObject[] lights)
    : Component
{
    public static readonly CurrencyItem BellPrice = new(SeasonRules.SpinBells, CurrencyTypes.XMAS_BELL);
    public static readonly CurrencyItem CrystalPrice = new(SeasonRules.SpinCrystals, CurrencyTypes.CRYSTALS);

    const float SectorDegrees = 360f / SectorCount, LightDegrees = 360f / LightCount, SecondsPerSector = 0.06f, SecondsPerLight = 0.07f;
    const float SlowdownSeconds = 3, SlowdownOverflow = 12, ReturnSeconds = 0.4f, SecondsBeforeReward = 0.5f;
    const int FastTurns = 5, SlowTurns = 2;

    Tween? wheelRotation;
    Task<ClaimResult>? draw;

    /// <summary>Where the pointer rests: on a sector, or half way to the next after a spin without a prize.</summary>
    float currentSector;

    public bool IsBusy => draw is not null;

    public RouletteArm Arm => arm;

    public void Show(IReadOnlyList<CompositeResource> rewards)
    {
        for (var i = 0; i < sectors.Length; i++) sectors[i].Show(rewards[i]);
    }

    public void OnRouletteArmGo()
    {
        if (IsBusy || !IsRunning) return;
        if (CurrencyManager.NeedMoreMoney(BellPrice) == 0)
        {
            Spin(BellPrice);
            return;
        }
        UIManager.Instance.OpenWindow(UiWindows.PopUpNotEnoughBell, CurrencyManager.NeedMoreMoney(CrystalPrice) == 0
            ? new NotEnoughBellWindowConfig { CurrencyToShow = CrystalPrice * -1, OnClick = _ => Spin(CrystalPrice) }
            : new() { CurrencyToShow = BellPrice * 0, OnClick = _ => UIManager.Instance.OpenWindow(UiWindows.Shop) });
    }

    /// <param name="enableAll">All of them flash up; otherwise two shine, opposite each other.</param>
    public void SwitchLights(bool enableAll)
    {
        const float Pulse = 1.5f, PulseSeconds = 0.1f;
        for (var i = 0; i < lights.Length; i++)
        {
            lights[i].Active = enableAll || i == 0 || i == lights.Length / 2;
            lights[i].LocalScale = Vector2.One;
            if (enableAll) lights[i].TweenScale(Pulse, PulseSeconds).Looped(2, yoyo: true).InRealTime();
        }
    }

    protected override void OnCreated() => arm.Go += OnRouletteArmGo;

    protected override void OnEnabled()
    {
        wheel.LocalRotation = 0;
        currentSector = 0;
        arm.Interactable = true;
        SwitchLights(enableAll: false);
        StartRoutine(TurnLights());
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        wheelRotation?.Kill();
        if (draw is null) return;
        ShowBalancesAfter(draw);
        SetDraw(null);
    }

    /// <summary>The prize of a spin that was broken off is given all the same, and no window will tell the top bar.</summary>
    static async void ShowBalancesAfter(Task<ClaimResult> claim)
    {
        if ((await claim).IsGranted) CurrencyManager.SyncAllCurrencyBarBalance();
    }

    /// <summary>The services count the sectors from 1, as in "slot_3".</summary>
    static int? SectorOf(ClaimResult claim) =>
        claim.Answer.profileAndRewardResponse.rewards.FirstOrDefault()?.xmas2023_roulette_slot?.Split('_') is [_, var text, ..]
        && int.TryParse(text, out var slot) ? slot - 1 : null;

    void Spin(CurrencyItem price)
    {
        if (IsBusy || !IsRunning) return;
        var request = price == CrystalPrice ? Backend.ProfileGetXmas2023RouletteCrReward() : Backend.ProfileGetXmas2023RouletteReward();
        SetDraw(CoreData.BasicUserProgress!.Claim(request, price, claim =>
        {
            if (!claim.IsGranted || App.Preferences.Has(PrefsPresets.IsBuyXmasRoulette2022)) return;
            App.Preferences.Set(PrefsPresets.IsBuyXmasRoulette2022, "");
            App.Preferences.Save();
        }));
        StartRoutine(Turn(draw!));
    }

    void SetDraw(Task<ClaimResult>? claim)
    {
        draw = claim;
        arm.Interactable = !IsBusy;
        UIManager.Instance.TopPanel.SetButtonsActive(!IsBusy);
    }

    IEnumerator<Wait> Turn(Task<ClaimResult> claim)
    {
        var isAnswered = false;
        wheelRotation = AtFullSpeed(SectorCount).Looped().InRealTime().OnStepComplete(() => isAnswered = claim.IsCompleted);
        yield return Wait.Until(() => isAnswered);

        wheelRotation.Kill();
        wheelRotation = (SectorOf(claim.Result) is { } target ? RunOnto(target) : RunOut()).InRealTime();
        yield return Wait.Ending(wheelRotation);
        if (claim.Result.IsGranted) yield return Wait.RealSeconds(SecondsBeforeReward);

        claim.Result.Present();
        SwitchLights(enableAll: false);
        SetDraw(null);
    }

    Sequence RunOnto(int target)
    {
        var distance = (target - currentSector + SectorCount) % SectorCount;
        var fast = AtFullSpeed(distance + FastTurns * SectorCount);
        currentSector = target;
        return new Sequence()
            .Append(fast)
            .Append(wheel.TweenRotationBy(-SlowTurns * 360 - SlowdownOverflow, SlowdownSeconds).Eased(Ease.OutCubic))
            .Append(() => SwitchLights(enableAll: true))
            .Append(wheel.TweenRotationBy(SlowdownOverflow, ReturnSeconds).Eased(Ease.InOutSine));
    }

    /// <summary>Comes to rest on a peg, so that it seems to promise nothing.</summary>
    Tween RunOut()
    {
        var (from, to) = (currentSector, MathF.Floor(currentSector) + SectorCount / 2 + 0.5f);
        currentSector = to % SectorCount;
        return Tween.Value(from, to, 2 * SecondsPerSector * (to - from), PointAt).Eased(Ease.OutQuad);
    }

    Tween AtFullSpeed(float passing) =>
        Tween.Value(currentSector, currentSector + passing, SecondsPerSector * passing, PointAt).Eased(Ease.Linear);

    void PointAt(float sector) => wheel.LocalRotation = -sector * SectorDegrees;

    IEnumerator<Wait> TurnLights()
    {
        while (true)
        {
            lightsWheel.LocalRotation =
                IsBusy ? MathF.Round(wheel.LocalRotation / LightDegrees) * LightDegrees : (lightsWheel.LocalRotation - LightDegrees) % 360;
            yield return IsBusy ? Wait.NextFrame : Wait.RealSeconds(SecondsPerLight);
        }
    }
}
