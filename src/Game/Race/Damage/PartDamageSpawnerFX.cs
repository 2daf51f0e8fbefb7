using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a part's damage pop out of it as a number; small hits in quick succession make one together.</summary>
public sealed class PartDamageSpawnerFX : BasePartFX
{
    /// <summary>Away from what was hit last, but never down, where a number would hide.</summary>
    Vector2 numbersDirection = Vector2.UnitY;
    int damage;
    Routine? combining;

    protected override void OnCreated()
    {
        Part.CollisionEntered += contact =>
            numbersDirection = Vector2.Normalize(new(contact[0].Normal.X, MathF.Max(MathF.Abs(contact[0].Normal.Y), 0.5f)));
        Part.Damaged += (_, amount) => Collect(amount);
    }

    void Collect(int amount)
    {
        damage += amount;
        if (damage >= PhysicPresets.DAMAGE_TO_PUBLISH)
        {
            combining?.Stop();
            Publish();
        }
        else if (combining is not { IsRunning: true }) combining = StartRoutine(PublishSoon());
    }

    IEnumerator<Wait> PublishSoon()
    {
        yield return Wait.Seconds(PhysicPresets.COMBINE_TIME);
        Publish();
    }

    void Publish()
    {
        // Beside the part, or its neighbours would cover the number.
        new SceneObject("Damage", Object.Parent) { Position = Object.Position }.Add<DamageText>()
            .Init(numbersDirection, damage, ColorPresets.GetHPTextColor(Part.HPPercent));
        damage = 0;
    }
}
