using System.Security.Cryptography;
using System.Text;

namespace Dunetrekka.LocalCloud;

/// <summary>All that the rivals do in a tournament, drawn from its id alone.</summary>
sealed class RivalWeek(GameContent content, string tournament, int paidPlaces)
{
    /// <summary>Where the usual distance ends the week.</summary>
    public const int UsualPlace = 30;

    const int Fewest = 60, Most = 80;

    /// <summary>How many are there from the first second, so that no board is empty, and how many after the first hours.</summary>
    const int Openers = 5, EarlyBirds = 15;

    const int Hour = 3600, FirstHours = 4 * Hour, Day = 24 * Hour, Week = 7 * Day;

    /// <summary>How far a week's form lies from a driver's skill, and a taste in rovers from that of the place, to either side.</summary>
    const double Form = 0.15, Taste = 4;

    readonly Random random = new(BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(tournament))));
    readonly RivalField field = content.Rivals.Fields[TournamentId.Mission(tournament)];
    readonly long end = Tournament.End(tournament);

    /// <summary>The rivals in their final order, each with ever better runs.</summary>
    public List<(string Id, List<TournamentRun> Runs)> Entrants()
    {
        var drivers = content.Rivals.Drivers.ToArray();
        random.Shuffle(drivers);
        var entrants = drivers.Take(random.Next(Fewest, Most + 1))
            .Select((driver, number) => (Id: driver.Key, driver.Value.Outfit, Start: Start(number), Form: driver.Value.Skill + Between(-Form, Form)))
            .OrderByDescending(entrant => entrant.Form).ToList();
        return [.. entrants.Select((entrant, index) =>
        {
            var metres = Metres(index + 1, entrants.Count);
            var run = new TournamentRun { Rover = content.RivalRovers[Rover(index + 1, metres)], Skins = entrant.Outfit };
            return (entrant.Id, Runs(run, entrant.Start, metres));
        })];
    }

    long Start(int number) => end - Week + number switch
    {
        < Openers => 0,
        < EarlyBirds => random.Next(FirstHours),
        _ => random.Next(FirstHours, Week - Day),
    };

    /// <summary>The field is dense in the middle, and thins out towards the winner.</summary>
    double Metres(int place, int count)
    {
        const double Lead = 1.02, Thinning = 1.7, Shortest = 0.12;
        if (place == 1) return field.BestDistance * Between(1, Lead);
        var rank = place + Between(-0.5, 0.5);
        return rank < UsualPlace
            ? double.Lerp(field.UsualDistance, field.BestDistance, Math.Pow((UsualPlace - rank) / (UsualPlace - 1), Thinning))
            : field.UsualDistance * double.Lerp(1, Shortest, (rank - UsualPlace) / (count + 1 - UsualPlace));
    }

    /// <summary>The designs share the paid places in the order of their reach, but none stands farther than it comes.</summary>
    string Rover(int place, double metres)
    {
        var rovers = field.Rovers.OrderBy(rover => rover.Value).ToList();
        var weaker = (int)(rovers.Count * (1 - (place + Between(-Taste, Taste)) / paidPlaces));
        return rovers.Skip(weaker).FirstOrDefault(rover => rover.Value >= metres, rovers[^1]).Key;
    }

    List<TournamentRun> Runs(TournamentRun run, long start, double metres)
    {
        const int MostImprovements = 5;
        const double Worst = 0.55, Nearest = 0.97;
        var improvements = Enumerable.Range(0, random.Next(MostImprovements + 1));
        var times = improvements.Select(_ => start + random.Next((int)(end - start))).Append(start).Order();
        var shares = improvements.Select(_ => Between(Worst, Nearest)).Append(1).Order();
        return [.. times.Zip(shares, (time, share) => run with { Time = time, Mileage = (int)(metres * share * 100) })];
    }

    double Between(double least, double most) => double.Lerp(least, most, random.NextDouble());
}
