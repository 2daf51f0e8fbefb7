using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The health of one part: a bar, and a number that counts and pulses when it changes, also while time stands still.</summary>
public sealed class RPEHealthUI(Label healthText, CustomSliderUI healthBar) : Component
{
    /// <summary>A count with more looks like a leak.</summary>
    const int MostPulses = 4;

    const float SecondsPerPoint = 0.2f, PulseScale = 1.5f;

    IDisposable? subscription;
    Tween? animation;
    int shown, maxHealth;

    /// <summary>Whether a count that reaches full health ends on a word.</summary>
    public bool MaxValueAsText { get; init; }

    public Color NormalTextColor { get; init; } = Colors.Text;

    public Color NormalBarColor { get; init; } = Colors.Good;

    public RoverPhysicsElement RoverPhysicsElement
    {
        set
        {
            maxHealth = value.MaxHealth;
            if (subscription is null) Show(value.Health.CurrentValue, maxAsText: false);
            subscription?.Dispose();
            subscription = value.Health.Subscribe(CountTo).EndWith(this);
        }
    }

    void CountTo(int health)
    {
        animation?.Kill();
        healthText.Object.LocalScale = Vector2.One;
        if (shown == health) return;
        var pulses = Math.Min(Math.Abs(shown - health), MostPulses);
        animation = new Sequence()
            .Append(Tween.Count(shown, health, pulses * SecondsPerPoint, count => Show(count, MaxValueAsText)).Eased(Ease.Linear))
            .Join(healthText.Object.TweenScale(PulseScale, SecondsPerPoint / 2).Looped(2 * pulses, yoyo: true))
            .InRealTime().BoundTo(this);
    }

    void Show(int health, bool maxAsText)
    {
        var share = healthBar.NormalizedValue = maxHealth > 0 ? (float)health / maxHealth : 0;
        healthBar.FillRect.Color = ColorPresets.GetGPBackgroundColor(share, NormalBarColor);
        healthText.Color = ColorPresets.GetHPTextColor(share, NormalTextColor);
        healthText.Text = maxAsText && health >= maxHealth ? TextPresets.GetLocalization(InGameText.MAXIM) : health.ToString();
        shown = health;
    }
}
