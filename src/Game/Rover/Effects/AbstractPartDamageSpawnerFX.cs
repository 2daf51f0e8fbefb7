using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a part's damage pop out of it as a number; small hits in quick succession make one together.</summary>
public abstract class AbstractPartDamageSpawnerFX : BasePartFX
{
    int damage;
    Routine? combining;

    /// <summary>The template of a <see cref="DamageText"/>.</summary>
    public Template Prototype { get; set; } = null!;

    protected abstract Vector2 NumbersDirection { get; }

    protected abstract Vector2 SpawnPos { get; }

    protected override void OnCreated() => Part.Damaged += (_, amount) => Collect(amount);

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
        var text = Prototype.Instantiate<DamageText>(Object.Parent, active: false);
        text.Object.Position = SpawnPos;
        text.Object.Active = true;
        text.Init(NumbersDirection, damage, ColorPresets.GetHPTextColor(Part.HPPercent));
        damage = 0;
    }
}
