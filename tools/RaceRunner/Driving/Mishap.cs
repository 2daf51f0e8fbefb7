namespace Dunetrekka.RaceRunner;

/// <summary>Damage to the cargo, a lost part, or a blow to the pilot.</summary>
/// <param name="To">A part's word, or "pilot".</param>
/// <param name="What">"BROKEN", "LOST" or "hit"; empty for mere damage.</param>
/// <param name="Damage">Health that it cost.</param>
/// <param name="By">What did it, if that is known.</param>
/// <param name="At">Metres, where the cockpit was.</param>
public sealed record Mishap(string To, string What, int Damage, string By, float At)
{
    /// <summary>Metres. Acid eats all the way through a pool.</summary>
    const float OnePlace = 3, Pool = 50;

    /// <summary>Whether it goes on with what another one began.</summary>
    public bool Continues(Mishap other) =>
        Damage > 0 && other.Damage > 0 && (To, By) == (other.To, other.By) && MathF.Abs(At - other.At) < (By == "acid" ? Pool : OnePlace);

    public override string ToString() =>
        $"{To} {(Damage > 0 ? $"-{Damage}" : What)}{(By == "" ? "" : $" by {By}")} at {At:0}";
}
