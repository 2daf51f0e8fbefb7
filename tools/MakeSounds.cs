#:project ../src/Engine/Engine.csproj

// Makes the sounds of content/sounds from struck wood, bells and puffs of air: dotnet run tools/MakeSounds.cs
using Dunetrekka.Engine;

(double Ratio, double Level)[] wood = [(1, 1), (2.57, 0.45), (4.95, 0.2)];
(double Ratio, double Level)[] bell = [(1, 1), (1.004, 0.25), (2.76, 0.35), (5.4, 0.12)];
(double Ratio, double Level)[] plain = [(1, 1), (2, 0.2)];

var click = new Take(0.16, seed: 1);
click.Strike(0, 690, decay: 0.022, loudness: 1, wood, bend: 0.1);
click.Puff(0, decay: 0.002, loudness: 0.3, lowest: 1500, highest: 6000);
click.Save("button_click", peak: 0.5);

var coin = new Take(0.9, seed: 2);
coin.Strike(0, 1175, decay: 0.09, loudness: 0.6, bell);
coin.Strike(0.065, 1760, decay: 0.2, loudness: 0.8, bell);
coin.Strike(0, 880, decay: 0.012, loudness: 0.5, wood);
coin.Save("coin", peak: 0.45);

// Two wooden halves snap together, and a spring inside goes on trembling.
var placed = new Take(0.6, seed: 3);
placed.Strike(0, 310, decay: 0.035, loudness: 0.8, wood);
placed.Strike(0.05, 465, decay: 0.045, loudness: 1, wood, bend: 0.06);
placed.Puff(0.05, decay: 0.003, loudness: 0.25, lowest: 900, highest: 5000);
placed.Strike(0.055, 232, decay: 0.13, loudness: 0.35, plain, wobble: 0.09);
placed.Save("part_placed", peak: 0.6);

var landing = new Take(0.55, seed: 4);
landing.Strike(0, 62, decay: 0.09, loudness: 1, plain, bend: -0.9);
landing.Strike(0.004, 180, decay: 0.03, loudness: 0.3, wood);
landing.Puff(0.01, decay: 0.07, loudness: 0.35, lowest: 120, highest: 900);
landing.Strike(0.05, 148, decay: 0.09, loudness: 0.12, plain, wobble: 0.12);
landing.Save("landing", peak: 0.7);

// Coins come in rows, so each is short and light.
var pickup = new Take(0.35, seed: 6);
pickup.Strike(0, 1568, decay: 0.05, loudness: 0.7, bell);
pickup.Strike(0.035, 2093, decay: 0.07, loudness: 0.6, bell);
pickup.Save("coincollectstart", peak: 0.3);

// A spring is wound up, and a lamp goes on.
var energy = new Take(0.9, seed: 7);
energy.Strike(0, 220, decay: 0.16, loudness: 0.8, plain, bend: 2.2);
for (var i = 0; i < 5; i++) energy.Strike(i * 0.045, 520 + i * 130, decay: 0.02, loudness: 0.35, wood);
energy.Strike(0.26, 1320, decay: 0.16, loudness: 0.6, bell);
energy.Save("energycollect", peak: 0.5);

// The lid pops off a wooden box, and everything in it rings.
var box = new Take(1.1, seed: 8);
box.Strike(0, 190, decay: 0.05, loudness: 1, wood, bend: 0.5);
box.Puff(0, decay: 0.03, loudness: 0.4, lowest: 300, highest: 3000);
double[] notes = [1047, 1319, 1568, 2093];
foreach (var (index, note) in notes.Index()) box.Strike(0.08 + index * 0.05, note, decay: 0.12, loudness: 0.4, bell);
box.Save("lootbox", peak: 0.5);

// Three short calls and a long one, on bells with a drum below.
var finish = new Take(1.5, seed: 9);
double[] calls = [0, 0.11, 0.22, 0.36];
foreach (var (index, at) in calls.Index())
{
    var isLast = index == 3;
    foreach (var note in isLast ? new[] { 1047.0, 1319, 1568 } : [784])
        finish.Strike(at, note, decay: isLast ? 0.3 : 0.06, loudness: 0.6, bell);
    finish.Strike(at, isLast ? 131 : 196, decay: 0.05, loudness: 0.7, wood);
}
finish.Save("levelfinish", peak: 0.5);

// A clockwork runs down.
var fail = new Take(1.3, seed: 10);
double[] sinking = [392, 370, 349, 294];
foreach (var (index, note) in sinking.Index())
    fail.Strike(index * 0.17, note, decay: index == 3 ? 0.22 : 0.07, loudness: 0.8, plain, bend: -0.12, wobble: index == 3 ? 0.05 : 0);
fail.Save("levelfail", peak: 0.45);

// Each star rings higher than the one before.
for (var star = 1; star <= 3; star++)
{
    var ring = new Take(0.8, seed: 10 + star);
    var note = 880 * Math.Pow(2, (star - 1) * 4 / 12.0);
    ring.Strike(0, note / 2, decay: 0.03, loudness: 0.6, wood);
    ring.Strike(0.01, note, decay: 0.16, loudness: 0.8, bell);
    ring.Strike(0.05, note * 1.5, decay: 0.1, loudness: 0.4, bell);
    ring.Save($"levelfinishstars_{star}", peak: 0.4);
}

// Every firing knocks on a small wooden box; what rings past the end goes on at the beginning.
var engine = new Take(2, seed: 5) { IsLoop = true };
double[] cylinders = [1, 0.78, 0.92, 0.7];
const int Firings = 112;
for (var i = 0; i < Firings; i++)
{
    var at = (i + engine.Chance(0.02)) * 2 / Firings;
    var loudness = cylinders[i % 4] * (1 + engine.Chance(0.1));
    engine.Strike(at, 92 * (1 + engine.Chance(0.015)), decay: 0.016, loudness, plain, bend: -0.4);
    engine.Strike(at, 236 * (1 + engine.Chance(0.01)), decay: 0.008, loudness * 0.45, wood);
    engine.Puff(at + 0.002, decay: 0.005, loudness * 0.22, lowest: 300, highest: 2200);
}
engine.Save("engine", peak: 0.6);

// What tyres do to the ground: many small puffs, with bubbles where it is wet.
Skid("tyresskidground", seed: 31, grains: 700, decay: 0.005, lowest: 300, highest: 2600);
Skid("tyresskidsand", seed: 32, grains: 900, decay: 0.014, lowest: 1100, highest: 6500);
Skid("tyresskidsnow", seed: 33, grains: 320, decay: 0.009, lowest: 500, highest: 2200);
Skid("tyresskidliquid", seed: 34, grains: 260, decay: 0.035, lowest: 250, highest: 1800, bubbles: 24, pitch: 620);
Skid("tyresskidacid", seed: 35, grains: 160, decay: 0.03, lowest: 200, highest: 1300, bubbles: 60, pitch: 340);

void Skid(string name, int seed, int grains, double decay, double lowest, double highest, int bubbles = 0, double pitch = 0)
{
    var skid = new Take(2, seed) { IsLoop = true };
    for (var i = 0; i < grains; i++)
        skid.Puff(1 + skid.Chance(1), decay * (1 + skid.Chance(0.4)), 0.6 + skid.Chance(0.4), lowest, highest);
    for (var i = 0; i < bubbles; i++)
        skid.Strike(1 + skid.Chance(1), pitch * (1 + skid.Chance(0.4)), decay: 0.03, 0.05 + skid.Chance(0.03), plain, bend: 0.7);
    skid.Save(name, peak: 0.5);
}

// Two wooden notes: down into the pause, and up out of it.
Pause("pauseenable", seed: 41, 523, 349);
Pause("pausedisable", seed: 42, 349, 523);

void Pause(string name, int seed, double first, double second)
{
    var pause = new Take(0.35, seed);
    pause.Strike(0, first, decay: 0.035, loudness: 0.7, wood);
    pause.Strike(0.075, second, decay: 0.06, loudness: 0.9, wood);
    pause.Save(name, peak: 0.4);
}

// A roller blind rattles down and knocks against its sill.
var blind = new Take(0.55, seed: 43);
for (var i = 0; i < 6; i++) blind.Strike(i * 0.035, 330 + i * 45, decay: 0.014, loudness: 0.25 + i * 0.06, wood);
blind.Puff(0, decay: 0.06, loudness: 0.25, lowest: 250, highest: 1400);
blind.Strike(0.22, 196, decay: 0.06, loudness: 1, wood);
blind.Save("openraceendwindow", peak: 0.45);

// A knock on a hollow head, which nods for a while.
var bonk = new Take(0.45, seed: 44);
bonk.Strike(0, 392, decay: 0.03, loudness: 1, wood, bend: -0.25);
bonk.Strike(0.01, 262, decay: 0.08, loudness: 0.6, plain, bend: 0.3, wobble: 0.14);
bonk.Save("pilothit", peak: 0.5);

// Ice rings like thick glasses in a box.
var crack = new Take(0.4, seed: 45);
crack.Strike(0, 290, decay: 0.02, loudness: 0.9, wood);
Splinter(crack, count: 5, within: 0.07);
crack.Save("icewallobstaclehit", peak: 0.45);

var shatter = new Take(0.8, seed: 46);
shatter.Strike(0, 150, decay: 0.05, loudness: 1.2, wood, bend: -0.4);
shatter.Puff(0, decay: 0.03, loudness: 0.5, lowest: 400, highest: 3000);
Splinter(shatter, count: 22, within: 0.38);
shatter.Save("icewallobstacledestroy", peak: 0.5);

void Splinter(Take ice, int count, double within)
{
    for (var i = 0; i < count; i++)
    {
        var share = (double)i / count;
        ice.Strike(share * within, 1150 * (1 + ice.Chance(0.4)), decay: 0.035, 0.4 * (1 - share * 0.7), bell);
    }
}

// The same thud on every ground, and what the ground adds to it.
var ground = Thud(seed: 51, loudness: 1);
ground.Strike(0, 245, decay: 0.018, loudness: 0.6, wood);
ground.Puff(0, decay: 0.01, loudness: 0.5, lowest: 200, highest: 1500);
ground.Save("partgroundhit", peak: 0.55);

var sand = Thud(seed: 52, loudness: 0.8);
sand.Puff(0, decay: 0.035, loudness: 1, lowest: 500, highest: 3200);
sand.Save("partsandhit", peak: 0.55);

var snow = Thud(seed: 53, loudness: 0.9);
for (var i = 0; i < 7; i++) snow.Puff(i * 0.014, decay: 0.006, loudness: 1.1 - i * 0.12, lowest: 400, highest: 1900);
snow.Save("partsnowhit", peak: 0.55);

var splash = Thud(seed: 54, loudness: 0.5);
splash.Puff(0.005, decay: 0.045, loudness: 1, lowest: 250, highest: 1700);
double[] drops = [340, 520, 430, 650];
foreach (var (index, drop) in drops.Index()) splash.Strike(0.05 + index * 0.05, drop, decay: 0.025, loudness: 0.3, plain, bend: 0.8);
splash.Save("partliquidhit", peak: 0.55);

Take Thud(int seed, double loudness)
{
    var thud = new Take(0.4, seed);
    thud.Strike(0, 96, decay: 0.035, loudness, plain, bend: -0.6);
    return thud;
}

// A peg jumps out of its hole, and the spring behind it is free. Many parts can come off at once, so each is soft.
var peg = new Take(0.45, seed: 55);
peg.Strike(0, 465, decay: 0.025, loudness: 1, wood, bend: 0.3);
peg.Strike(0.045, 294, decay: 0.04, loudness: 0.7, wood);
peg.Strike(0.03, 220, decay: 0.09, loudness: 0.4, plain, bend: -0.2, wobble: 0.12);
peg.Save("partdisconnect", peak: 0.2);

// A wooden toy bursts, and its pieces tumble down.
var burst = new Take(0.9, seed: 56);
burst.Strike(0, 74, decay: 0.08, loudness: 1.2, plain, bend: -0.7);
burst.Puff(0, decay: 0.05, loudness: 1, lowest: 120, highest: 1500);
burst.Strike(0, 210, decay: 0.03, loudness: 0.7, wood);
for (var i = 0; i < 9; i++)
    burst.Strike(0.09 + i * 0.055 + burst.Chance(0.02), 380 * (1 + burst.Chance(0.35)), decay: 0.018, loudness: 0.45 - i * 0.04, wood);
burst.Save("partbrokenexplosion", peak: 0.55);

// The engine's knocks come slower and slower, and the last one is a sigh.
var empty = new Take(1.2, seed: 57);
var (cough, pause) = (0.0, 0.055);
for (var i = 0; i < 7; i++, cough += pause, pause *= 1.25)
{
    empty.Strike(cough, 150 - i * 11, decay: 0.03, loudness: 1 - i * 0.08, plain, bend: -0.4);
    empty.Strike(cough, 236 - i * 14, decay: 0.014, loudness: 0.5, wood);
}
empty.Puff(cough - 0.06, decay: 0.07, loudness: 1.1, lowest: 200, highest: 1100);
empty.Save("outoffuel", peak: 0.5);

// Air rushes through a tin funnel that flutters.
var boost = new Take(1.5, seed: 58) { IsLoop = true };
for (var i = 0; i < 900; i++) boost.Puff(0.75 + boost.Chance(0.75), decay: 0.03, 0.6 + boost.Chance(0.3), lowest: 160, highest: 900);
for (var i = 0; i < 48; i++) boost.Strike(i / 32.0, 118 * (1 + boost.Chance(0.03)), decay: 0.02, 0.8 + boost.Chance(0.2), plain);
boost.Save("boostactive", peak: 0.25);

/// <summary>A piece of sound to which things are added.</summary>
sealed class Take(double seconds, int seed)
{
    const int Rate = 48000;

    readonly double[] samples = new double[(int)(seconds * Rate)];
    readonly Random random = new(seed);

    public bool IsLoop { get; init; }

    /// <summary>A random value between −most and most.</summary>
    public double Chance(double most) => (random.NextDouble() * 2 - 1) * most;

    /// <summary>Something that rings: its partials fade, the high ones sooner.</summary>
    /// <param name="bend">How much higher the pitch ends than it begins, as a share.</param>
    /// <param name="wobble">How far the pitch swings like a spring, as a share.</param>
    public void Strike(double at, double pitch, double decay, double loudness, (double Ratio, double Level)[] partials, double bend = 0, double wobble = 0)
    {
        const double Attack = 0.0008, Swings = 19;
        foreach (var (ratio, level) in partials)
        {
            var (phase, fade) = (0.0, decay / Math.Sqrt(ratio));
            for (var i = 0; i < fade * 9 * Rate; i++)
            {
                var time = (double)i / Rate;
                var begun = 1 - Math.Exp(-time / decay);
                var hertz = pitch * ratio * (1 + bend * (begun - (bend < 0 ? 1 : 0)) + wobble * Math.Sin(time * Swings * Math.Tau) * (1 - begun));
                phase += hertz / Rate;
                Add(at, i, Math.Sin(phase * Math.Tau) * level * loudness * Math.Min(1, time / Attack) * Math.Exp(-time / fade));
            }
        }
    }

    /// <summary>A puff of noise between two pitches.</summary>
    public void Puff(double at, double decay, double loudness, double lowest, double highest)
    {
        var (soft, softer, deep) = (0.0, 0.0, 0.0);
        for (var i = 0; i < decay * 9 * Rate; i++)
        {
            var time = (double)i / Rate;
            soft += Share(highest) * (Chance(3) - soft);
            softer += Share(highest) * (soft - softer);
            deep += Share(lowest) * (softer - deep);
            Add(at, i, (softer - deep) * loudness * Math.Min(1, time / decay * 4) * Math.Exp(-time / decay));
        }

        static double Share(double hertz) => 1 - Math.Exp(-hertz * Math.Tau / Rate);
    }

    public void Save(string name, double peak)
    {
        var middle = samples.Average();
        for (var i = 0; i < samples.Length; i++) samples[i] -= middle;
        if (!IsLoop)
            for (var i = 1; i <= Rate / 100; i++) samples[^i] *= (i - 1) / (Rate / 100.0);

        var scale = peak * short.MaxValue / samples.Max(Math.Abs);
        WavFile.Write($"content/sounds/{name}.wav", Rate, channels: 1, [.. samples.Select(sample => (short)Math.Round(sample * scale))]);
        Console.WriteLine(name);
    }

    void Add(double at, int offset, double value)
    {
        var place = (int)(at * Rate) + offset;
        if (IsLoop) samples[(place + samples.Length) % samples.Length] += value;
        else if (place < samples.Length) samples[place] += value;
    }
}
