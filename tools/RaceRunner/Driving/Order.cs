using System.Globalization;

namespace Dunetrekka.RaceRunner;

/// <summary>What a driver means to do from a place on, until the next order.</summary>
/// <param name="From">Metres, where the cockpit is.</param>
public sealed record Order(float From)
{
    /// <summary>Kilometres an hour to hold.</summary>
    public float Speed { get; init; } = float.PositiveInfinity;

    /// <summary>Pedals that are held whatever the rover does, in place of those that the driver would choose.</summary>
    public RaceInput? Pedals { get; init; }

    /// <summary>Boost and nitro, while the rover is below its speed.</summary>
    public RaceInput Extras { get; init; }

    /// <summary>Degrees to keep the nose at, instead of along the ground.</summary>
    public float? Tilt { get; init; }

    /// <summary>Seconds to stand still first.</summary>
    public float Wait { get; init; }

    /// <summary>Seconds to drive backwards first, for a run-up.</summary>
    public float Back { get; init; }

    public bool Repairs { get; init; }

    /// <param name="words">Such as "25 boost" or "wait 1.5 gas".</param>
    /// <exception cref="InvalidDataException">A word means nothing.</exception>
    public static Order Parse(float from, string words)
    {
        var order = new Order(from);
        var left = new Queue<string>(words.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        while (left.TryDequeue(out var word))
            order = word switch
            {
                "drive" => order,
                "gas" => order with { Pedals = RaceInput.Gas },
                "coast" => order with { Pedals = RaceInput.None },
                "brake" => order with { Pedals = RaceInput.Brake },
                "boost" => order with { Extras = order.Extras | RaceInput.Boost },
                "nitro" => order with { Extras = order.Extras | RaceInput.Nitro },
                "tilt" => order with { Tilt = Next() },
                "wait" => order with { Wait = Next() },
                "back" => order with { Back = Next() },
                "repair" => order with { Repairs = true },
                _ => order with { Speed = Number(word) },
            };
        return order;

        float Next() => Number(left.TryDequeue(out var word) ? word : "");

        float Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidDataException($"the order \"{words}\" at {from} m can't be followed");
    }
}
