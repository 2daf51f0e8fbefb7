#:project RaceRunner/RaceRunner.csproj
#:property PublishAot=false

// Stages the pictures of content/art/ui/hints with the game's own parts and scenery: dotnet run tools/MakeHints.cs
// Each shows wrong beside right, which is the rover that the mission's hint is proven with. Places are art units from the upper left of
// a half, so y goes down; angles go clockwise.
using System.Globalization;
using System.Text.RegularExpressions;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
const double Floor = 790;
const int Film = 12;

var proven = Bench.Run(_ => Hint.Missions.ToDictionary(mission => mission, mission => Rover.Of(Hint.Load(mission))));

Func<double, double> level = _ => Floor;
Part[] chassis = [new("wheel_basic", 0, 0), new("wheel_basic", 3, 0), new("frame_2x1", 0, 1), new("frame_2x1", 2, 1)];

Func<double, double> hill = x => Floor - 270 * Smooth((x - 300) / 620);
Rover weak = new([.. chassis, new("frame_2x2", 0, 2), new("cockpit_basic", 2, 2)]);
var strong = proven["l1_m3"];
Sheet.Write("hill", Film, hill, (s, f) =>
{
    var pose = weak.On(hill, Keys(f, (0, 90), (3, 330), (5, 400), (7, 405), (11, 290)));
    return weak.Draw(s, pose, f < 5 ? null : "worried", spin: f * 50) + (f < 4 ? "" : Dust(s, pose.X - 70, pose.Y + 50, f % 3));
}, (s, f) => strong.Draw(s, strong.On(hill, 110 + f * 44)));

Rover topHeavy = new([.. chassis, new("frame_1x1", 0, 2), new("frame_1x1", 0, 3), new("package_big", -1, 4), new("cockpit_basic", 2, 2)]);
var low = proven["l1_m4"];
Sheet.Write("heavy", Film, level, (s, f) =>
{
    var pose = topHeavy.On(level, Keys(f, (0, 330), (5, 560), (8, 610))) with
    {
        Angle = Keys(f, (1, 0), (4, -14), (6, -36), (8, -74), (9, -68), (10, -74)),
    };
    return topHeavy.Draw(s, pose, f < 3 ? null : f < 8 ? "worried" : "dizzy") + (f < 8 ? "" : Crash(s, 190, Floor - 10, f - 8));
}, (s, f) => low.Draw(s, low.On(level, 150 + f * 40)));

Rover nosy = new([.. chassis, new("cockpit_basic", 1, 2), new("package_glass", 4, 1)]);
Rover broken = new([.. nosy.Parts[..^1], new("package_glass#crate", 4, 1), new("package_glass#straw", 4, 1)]);
var careful = proven["l1_m7"];
Sheet.Write("fragile", Film, level, (s, f) =>
{
    var pose = new Pose(
        Keys(f, (0, 60), (5, 380), (9, 400)), Keys(f, (0, 400), (2, 410), (5, Floor - 251), (7, 610), (9, Floor - 50)),
        Keys(f, (0, 0), (5, 40), (7, 25), (9, 0)));
    return f < 5 ? nosy.Draw(s, pose, f < 2 ? null : "worried") : broken.Draw(s, pose, "dizzy") + Crash(s, 790, Floor - 40, f - 5) + Shards(f - 5);
}, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, 60), (6, 330), (11, 440)), Keys(f, (0, 440), (2, 470), (6, Floor - 50)), Keys(f, (0, -8), (6, 0)));
    return careful.Draw(s, pose) + (f is < 6 or > 8 ? "" : Dust(s, pose.X - 70, Floor, f - 6) + Dust(s, pose.X + 330, Floor, f - 6))
        + (f < 8 ? "" : s.Use("effects/twinkle", pose.X + 160, pose.Y - 200, 1.2 + f % 2 * 0.6));
});

Func<double, double> bump = x => Floor - 75 * Smooth(1 - Math.Abs(x - 640) / 190);
Rover bare = new([.. chassis, new("cockpit_basic", 2, 2)]), wobbly = new([.. bare.Parts, new("package_tall", 0, 2)]);
var propped = proven["l2_m4"];
Sheet.Write("upright", Film, bump, (s, f) =>
{
    var pose = bare.On(bump, 150 + f * 44);
    if (f < 4) return wobbly.Draw(s, pose);
    var crate = new Pose(
        Keys(f, (4, 255), (6, 225), (8, 170)), Keys(f, (4, 495), (6, 570), (8, Floor - 50), (9, Floor - 66), (10, Floor - 50)),
        Keys(f, (4, -22), (6, -58), (8, -90)));
    return bare.Draw(s, pose, "worried") + $"<g transform=\"{crate}\">{s.Use("parts/package_tall", -50, -100)}</g>"
        + (f < 8 ? "" : Crash(s, 110, Floor - 110, f - 8));
}, (s, f) => propped.Draw(s, propped.On(bump, 150 + f * 38)));

Func<double, double> ramp = x => 1060 - (x < 620 ? 230 * Smooth((x - 120) / 620) : 208 * (1 - Smooth((x - 620) / 110)))
    - 250 * Smooth((x - 1000) / 140);
Rover first = new([.. chassis, new("battery_basic", 0, 2), new("cockpit_basic", 1, 2), new("package_small", 3, 2)]);
var repeated = proven["l2_m1"];
Sheet.Write("ghost", 1, ramp, (s, _) => Ghost(s) + first.Draw(s, new(690, 830, 36), "dizzy") + Crash(s, 1050, 960, 0),
    (s, _) => Ghost(s) + repeated.Draw(s, repeated.On(ramp, 260)), zoom: 0.42);

Func<double, double> ledge = x => 920 - 250 * Smooth((x - 690) / 30);
void Lift(string name, Rover raised, Func<Sheet, double, string> vents) => Sheet.Write(name, Film, ledge, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, -160), (4, 340), (6, 300), (9, 280)), 874, Keys(f, (4, 0), (5, -7), (7, 0)));
    return first.Draw(s, pose, f < 2 ? null : f < 4 ? "worried" : "dizzy") + vents(s, 0) + (f < 4 ? "" : Crash(s, 690, 720, f - 4));
}, (s, f) =>
{
    var stop = 685 - raised.Length;
    var pose = new Pose(Keys(f, (0, stop - 260), (3, stop), (7, stop), (11, stop + 440)), Keys(f, (4, 874), (7, 590), (11, 624)), 0);
    return vents(s, Keys(f, (4, 0), (7, 0.75), (10, 0.75), (11, 0.6))) + raised.Draw(s, pose);
}, zoom: 0.5);

Lift("geyser", proven["l1_m6"], Geyser);
Lift("chimney", proven["l6_m3"], Chimneys);

Func<double, double> gorge = x => 760 + 500 * (Smooth((x - 100) / 15) - Smooth((x - 855) / 15));
Rover lanky = new([new("wheel_basic", 0, 0), new("wheel_basic", 7, 0), .. Enumerable.Range(0, 4).Select(i => new Part("frame_2x1", 2 * i, 1)),
    new("battery_basic", 3, 2), new("cockpit_basic", 4, 2)]);
var quick = proven["l1_m8"];
Sheet.Write("bridge", 1, gorge, (s, _) => Slabs(s) + lanky.Draw(s, new(290, 900, -15.5), "worried"),
    (s, _) => Slabs(s) + quick.Draw(s, new(650, 714, 0)) + Trail("M210 500h210M150 580h260M230 660h190", dashes: "none"), zoom: 0.5);

Func<double, double> downhill = x => 600 + 200 * Smooth(x / 1050);
Rover drained = new(
    [.. chassis, new("wheel_basic", 1, 0), new("wheel_basic", 2, 0), new("battery_basic#body", 1, 2), new("cockpit_basic", 2, 2)]);
var charged = proven["l1_m5"];
Sheet.Write("energy", 1, downhill,
    (s, _) => drained.Draw(s, drained.On(downhill, 330), "worried") + s.Use("ui/icons/battery_warning", 290, 170, 1.7),
    (s, _) => charged.Draw(s, charged.On(downhill, 470)) + Trail("M150 400l200 55M90 470l230 63M150 570l170 47", dashes: "none"));

double Canyon(double x) => 860 - 130 * Smooth((x - 100) / 330) * (1 - Smooth((x - 430) / 15)) + 500 * (Smooth((x - 430) / 15) - Smooth((x - 830) / 15));
Rover decked = new(
[
    new("wheel_basic", 0, 0), new("wheel_basic", 5, 0), new("frame_2x1", 0, 1), new("frame_2x1", 2, 1), new("frame_2x1", 4, 1),
    new("battery_basic", 0, 2), new("cockpit_basic", 1, 2), new("package_big", 3, 2), new("package_small", 5, 2),
]);
var light = proven["l2_m6"];
Sheet.Write("canyon", Film, Canyon, (s, f) =>
{
    var pose = f < 4 ? decked.On(Canyon, -400 + f * 110) : new Pose(
        Keys(f, (4, 60), (6, 330), (8, 500), (9, 530)), Keys(f, (4, 812), (5, 787), (6, 715), (7, 690), (9, 700)),
        Keys(f, (4, -6), (5, 4), (6, 20), (7, 42), (8, 66), (9, 84)));
    return decked.Draw(s, pose, f < 5 ? null : f < 9 ? "worried" : "dizzy") + (f < 9 ? "" : Crash(s, 850, 760, f - 9));
}, (s, f) => light.Draw(s, f < 4 ? light.On(Canyon, -300 + f * 107) : new(
    Keys(f, (4, 150), (9, 830), (11, 930)), Keys(f, (4, 806), (5, 734), (6, 684), (7, 660), (8, 690), (9, 760), (10, 814)),
    Keys(f, (4, -10), (5, -12), (6, -8), (7, -3), (8, 0)))), zoom: 0.42);

double Hall(double x) => 980 + 500 * Smooth((x - 400) / 15) - 840 * Smooth((x - 830) / 15);
Rover heavy = new(
[
    new("wheel_basic", 1, 0), new("wheel_basic", 5, 0), new("frame_2x1", 1, 1), new("frame_2x1", 3, 1), new("frame_1x1", 5, 1),
    new("battery_basic", 1, 2), new("package_small", 2, 2), new("cockpit_basic", 3, 2), new("package_small", 5, 2),
]);
var lifted = proven["l4_m6"];
Sheet.Write("hall", Film, Hall, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, -420), (5, 130), (7, 260), (8, 240), (11, 200)), Keys(f, (0, 934), (5, 934), (11, 880)), Keys(f, (7, 0), (11, -24)));
    return Veil(f) + heavy.Draw(s, pose, f < 7 ? null : "dizzy") + (f < 7 ? "" : Crash(s, 800, 800, f - 7));
}, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, -420), (3, -60), (11, 835)), Keys(f, (3, 934), (8, 480), (9, 470), (11, 594)), Keys(f, (3, 0), (5, -6), (9, 0)));
    return Veil(f) + (f is < 3 or > 8 ? "" : Jets(s, pose, f % 2)) + lifted.Draw(s, pose);
}, zoom: 0.42);

Rover high = new(
[
    new("wheel_basic", 0, 0), new("wheel_basic", 4, 0), new("battery_basic", 0, 1), new("cockpit_basic", 1, 1), new("package_big", 3, 1),
    new("package_glass", 0, 2), new("package_tall", 3, 2),
]);
var flat = proven["l4_m8"];
Sheet.Write("low", Film, level, (s, f) =>
{
    var pose = high.On(level, Keys(f, (0, -60), (5, 290), (8, 250)));
    return Ceiling(s) + high.Draw(s, pose, f < 5 ? null : "dizzy") + (f < 5 ? "" : Crash(s, 690, 470, f - 5));
}, (s, f) => Ceiling(s) + flat.Draw(s, flat.On(level, -260 + f * 58)), zoom: 0.5);

double Drop(double x) => 500 + 510 * Smooth((x - 420) / 15);
Pose Falling(int f) => new(
    Keys(f, (0, -210), (4, 100), (8, 570), (11, 720)), Keys(f, (4, 454), (5, 470), (6, 570), (7, 740), (8, 964)), Keys(f, (4, 0), (6, 7), (8, 0)));
Rover dropped = new(first.Parts[2..]);
var sturdy = proven["l4_m7"];
Sheet.Write("fall", Film, Drop, (s, f) =>
{
    var pose = Falling(f);
    if (f < 8) return first.Draw(s, pose, f < 5 ? null : "worried");
    var wheels = string.Concat(new[] { 520 - (f - 8) * 10, 950 + (f - 8) * 50 }.Select(x => s.Use("parts/wheel_basic#wheel", x, 910)));
    return dropped.Draw(s, pose with { X = 570, Y = 1060 }, "dizzy") + wheels + Crash(s, 720, 960, f - 8);
}, (s, f) => sturdy.Draw(s, Falling(f)) + (f is < 8 or > 10 ? "" : Dust(s, 540, 1000, f - 8)), zoom: 0.48);

var sunk = proven["l4_m2"];
Sheet.Write("gate", Film, level, (s, f) =>
{
    var pose = first.On(level, Keys(f, (0, -60), (5, 290), (8, 250)));
    return Ceiling(s) + first.Draw(s, pose, f < 5 ? null : "dizzy") + (f < 5 ? "" : Crash(s, 560, 440, f - 5));
}, (s, f) => Ceiling(s) + sunk.Draw(s, sunk.On(level, -120 + f * 60)), zoom: 0.5);

Rover unshielded = new(
[
    new("wheel_basic", 0, 0), new("wheel_basic", 4, 0), new("battery_basic", 0, 1), new("package_glass", 1, 1), new("cockpit_basic", 2, 1),
    new("cargo_bomb", 4, 1),
]);
var shielded = proven["l7_m4"];
Sheet.Write("crypt", Film, level, (s, f) =>
{
    var pose = unshielded.On(level, Keys(f, (0, -300), (5, 290), (8, 190)));
    return Ceiling(s) + unshielded.Draw(s, pose, f < 5 ? null : "dizzy") + Pumpkin(s, Keys(f, (0, 1400), (5, 840), (8, 900)))
        + (f < 5 ? "" : Crash(s, 760, Floor - 120, f - 5));
}, (s, f) => Ceiling(s) + shielded.Draw(s, shielded.On(level, Keys(f, (0, -330), (5, 170), (11, 480))))
    + (f < 5 ? Pumpkin(s, 1400 - f * 100) : Splinters(s, f - 5)), zoom: 0.5);

double Shaft(double x) => 860 + 500 * (Smooth((x - 850) / 15) - Smooth((x - 1165) / 15)) - 60 * Smooth((x - 1190) / 500);
var patient = proven["l4_m3"];
Sheet.Write("carts", Film, Shaft, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, -420), (5, 470), (8, 460)), Keys(f, (5, 814), (8, 752)), Keys(f, (5, 0), (8, 18)));
    return Halt(s) + Cart(s, Keys(f, (0, 1600), (5, 1240), (8, 1260))) + patient.Draw(s, pose, f < 4 ? null : f < 5 ? "worried" : "dizzy")
        + (f < 5 ? "" : Crash(s, 1130, 740, f - 5));
}, (s, f) => Halt(s) + Cart(s, Keys(f, (0, 1600), (5, 1090), (7, 1015)), fall: Keys(f, (4, 0), (7, 470)))
    + patient.Draw(s, new(Keys(f, (0, -340), (2, -60), (7, -60), (11, 640)), 814, 0)), zoom: 0.42);

var pushed = proven["l3_m1"];
Sheet.Write("ice", Film, hill, (s, f) =>
{
    var pose = first.On(hill, Keys(f, (0, 60), (4, 330), (6, 380), (11, 120)));
    return Coat(hill, "#8FDCF8", "#F2FCFF") + first.Draw(s, pose, f < 5 ? null : "worried", spin: f * 70);
}, (s, f) =>
{
    var pose = pushed.On(hill, 130 + f * 46);
    return Coat(hill, "#8FDCF8", "#F2FCFF") + pushed.Thrust(s, pose, f % 2) + pushed.Draw(s, pose);
});

var digging = proven["l2_m2"];
Sheet.Write("dune", Film, hill, (s, f) =>
{
    var pose = first.On(hill, Keys(f, (0, 60), (4, 330), (6, 380), (11, 120)));
    return Sand() + first.Draw(s, pose, f < 5 ? null : "worried", spin: f * 70) + (f is < 3 or > 8 ? "" : Dust(s, pose.X - 70, pose.Y + 50, f % 3));
}, (s, f) => Sand() + digging.Draw(s, digging.On(hill, 130 + f * 46)));

string Sand() => Coat(hill, "#F2C98A", "#FFF4D2");

const string AcidLake = """<path d="M334 1040H1002V1600H334Z" fill="#8BDB1F" stroke="#1B2033" stroke-width="14"/><path d="M341 1052H995" stroke="#E2FF8A" stroke-width="12"/>""";
double Abyss(double x) => 860 - 150 * Smooth((x - 20) / 300) * (1 - Smooth((x - 320) / 15)) + 700 * (Smooth((x - 320) / 15) - Smooth((x - 1000) / 15));
Pose TooShort(Rover rover, int f) => f < 3 ? rover.On(Abyss, -300 + f * 110) : new(
    Keys(f, (3, 20), (8, 590)), Keys(f, (3, 800), (5, 640), (6, 660), (8, 860), (11, 1700)), Keys(f, (3, -14), (6, 0), (11, 46)));
Pose Across(Rover rover, int f) => f < 3 ? rover.On(Abyss, 290 - rover.Wheelbase - (2 - f) * 110) : new(
    Keys(f, (2, 290 - rover.Wheelbase), (9, 920), (11, 1050)), Keys(f, (3, 800), (5, 600), (7, 560), (9, 740), (10, 814)), Keys(f, (3, -14), (6, 0), (9, 5), (10, 0)));

double Slide(double x) => 640 + 330 * Smooth((x + 430) / 560) - 90 * Smooth((x - 160) / 170) * (1 - Smooth((x - 330) / 15))
    + 700 * (Smooth((x - 330) / 15) - Smooth((x - 1010) / 15));
var balanced = proven["l3_m8"];
Sheet.Write("abyss", Film, Slide, (s, f) =>
{
    var pose = f < 5 ? first.On(Slide, -500 + f * 130) : new(
        Keys(f, (5, 170), (8, 550), (11, 710)), Keys(f, (5, 870), (6, 840), (8, 1010), (11, 1750)), Keys(f, (5, -14), (8, 12), (11, 50)));
    return first.Draw(s, pose, f < 6 ? null : "worried");
}, (s, f) =>
{
    var pose = f < 2 ? balanced.On(Slide, -470 + f * 120) : new(
        Keys(f, (2, -230), (4, 40), (9, 930), (11, 1045)),
        Keys(f, (2, 680), (3, 790), (4, 890), (5, 870), (6, 770), (7, 710), (8, 760), (9, 890), (10, 924)),
        Keys(f, (2, 14), (3, 4), (4, -6), (5, -12), (6, -10), (8, 0), (9, 3), (10, 0)));
    return (f < 9 ? balanced.Thrust(s, pose, f % 2) : "") + balanced.Draw(s, pose);
}, zoom: 0.34);

var soaring = proven["l6_m4"];
Sheet.Write("roofs", Film, Abyss, (s, f) => first.Draw(s, TooShort(first, f), f < 6 ? null : "worried"),
    (s, f) => (f < 10 ? soaring.Thrust(s, Across(soaring, f), f % 2) : "") + soaring.Draw(s, Across(soaring, f)), zoom: 0.36);

var wild = proven["l5_m8"];
Sheet.Write("nitro", Film, Abyss, (s, f) => first.Draw(s, TooShort(first, f), f < 6 ? null : "worried") + AcidLake,
    (s, f) => AcidLake + (f < 10 ? wild.Thrust(s, Across(wild, f), f % 2) : "") + wild.Draw(s, Across(wild, f)), zoom: 0.34);

Rover bowed = new([.. first.Parts[..^1], new("package_big", 4, 1)]);
var ramming = proven["l7_m2"];
Sheet.Write("ram", Film, level, (s, f) =>
{
    var pose = bowed.On(level, Keys(f, (0, -260), (4, 240), (8, 150)));
    return Pumpkins(s) + bowed.Draw(s, pose, f < 4 ? null : "dizzy") + (f < 4 ? "" : Crash(s, 800, Floor - 120, f - 4));
}, (s, f) => (f < 5 ? Pumpkins(s) : Splinters(s, f - 5)) + ramming.Draw(s, ramming.On(level, Keys(f, (0, -260), (5, 315), (11, 660)))), zoom: 0.5);

var sawing = proven["l3_m6"];
Sheet.Write("saw", Film, level, (s, f) =>
{
    var pose = first.On(level, Keys(f, (0, -60), (4, 390), (7, 250), (11, 250)));
    return Wall(s) + first.Draw(s, pose, f < 4 ? null : f < 7 ? "dizzy" : "worried") + (f < 4 ? "" : Crash(s, 800, Floor - 130, f - 4));
}, (s, f) =>
{
    var pose = sawing.On(level, Keys(f, (0, -60), (4, 285), (8, 315), (11, 460)));
    return (f < 8 ? Wall(s) : "") + sawing.Draw(s, pose) + (f is < 4 or > 9 ? "" : Dust(s, 850, Floor - 60, f % 3) + Dust(s, 900, Floor - 120, f % 2));
});

Func<double, double> pond = x => 700 + 260 * (Smooth((x - 160) / 260) - Smooth((x - 800) / 260));
var stacked = proven["l5_m2"];
Sheet.Write("acid", Film, pond, (s, f) =>
{
    var pose = first.On(pond, -200 + Math.Min(f, 7) * 90);
    return first.Draw(s, pose, f < 5 ? null : "worried") + Pond() + (f < 6 ? "" : Crash(s, pose.X + 330, pose.Y - 200, f - 6));
}, (s, f) => stacked.Draw(s, stacked.On(pond, -240 + f * 120)) + Pond(), zoom: 0.4);

Func<double, double> shore = x => pond(x + 400);
Rover dissolved = new(stacked.Parts[2..]);
var kitted = proven["l5_m7"];
Sheet.Write("repair", Film, shore, (s, f) =>
{
    var pose = stacked.On(shore, Keys(f, (0, -420), (7, 80), (11, 100)));
    return (f < 7 ? stacked.Draw(s, pose, f < 5 ? null : "worried") : dissolved.Draw(s, pose with { Y = pose.Y + 60 }, "dizzy")) + Lake()
        + (f < 7 ? "" : Crash(s, pose.X + 180, pose.Y, f - 7));
}, (s, f) =>
{
    var pose = kitted.On(shore, Keys(f, (0, -560), (8, 690)));
    return kitted.Draw(s, pose) + Lake() + (f < 9 ? "" : s.Use("effects/twinkle", pose.X + f % 2 * 300, pose.Y - 20, 2.4));
}, zoom: 0.45);

double Vents(double x) => 920;
var squat = proven["l5_m3"];
Sheet.Write("pipes", Film, Vents, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, -400), (4, 260), (7, 430), (11, 450)), Keys(f, (4, 874), (7, 745), (9, 760)), Keys(f, (4, 0), (6, -16), (9, -8)));
    return Geyser(s, f < 3 ? 0 : 0.7) + Ceiling(s) + first.Draw(s, pose, f < 5 ? null : f < 7 ? "worried" : "dizzy") + (f < 7 ? "" : Crash(s, 760, 490, f - 7));
}, (s, f) => Geyser(s, f is < 3 or > 9 ? 0 : 0.35) + Ceiling(s) + squat.Draw(s, squat.On(Vents, -620 + f * 92)), zoom: 0.5);

var climbing = proven["l3_m7"];
double Stairs(double x) => 840 - 70 * (Smooth((x - 640) / 12) + Smooth((x - 980) / 12));
Sheet.Write("steps", Film, Stairs, (s, f) =>
{
    var pose = new Pose(
        Keys(f, (0, -200), (3, 290), (6, 450), (8, 550)), Keys(f, (3, 794), (5, 700), (8, 600), (11, 590)),
        Keys(f, (3, 0), (5, -34), (8, -112), (10, -168)));
    return Coat(Stairs, "#8FDCF8", "#F2FCFF") + first.Draw(s, pose, f < 4 ? null : f < 8 ? "worried" : "dizzy")
        + (f < 9 ? "" : Crash(s, 450, 760, f - 9));
}, (s, f) =>
{
    const int Radius = 96, Wheelbase = 500;
    var x = 90 + f * 42;
    var pose = new Pose(x, Hub(x), double.RadiansToDegrees(Math.Asin((Hub(x + Wheelbase) - Hub(x)) / Wheelbase)));
    return Coat(Stairs, "#8FDCF8", "#F2FCFF") + climbing.Draw(s, pose);

    double Hub(int at) => Enumerable.Range(-Radius, 2 * Radius).Min(side => Stairs(at + side) - Math.Sqrt(Radius * Radius - side * side));
}, zoom: 0.5);

double Trench(double x) => Floor + 150 * (Smooth((x - 700) / 12) - Smooth((x - 1022) / 12));
var bumpered = proven["l3_m4"];
Sheet.Write("push", Film, Trench, (s, f) =>
{
    var pose = first.On(Trench, Keys(f, (0, -420), (4, 60), (7, -30), (11, -30)));
    return Block(s, Keys(f, (4, 560), (7, 600))) + first.Draw(s, pose, f < 4 ? null : "dizzy") + (f < 4 ? "" : Crash(s, 400, Floor - 130, f - 4));
}, (s, f) =>
{
    var x = Keys(f, (0, -340), (2, -200), (7, 140), (8, 180), (11, 590));
    return Block(s, Keys(f, (2, 560), (7, 861))) + bumpered.Draw(s, f < 8 ? bumpered.On(Trench, x) : new(x, Floor - 46, 0));
}, zoom: 0.5);

var highWheeled = proven["l2_m7"];
Func<double, double> mire = x => 700 + 150 * (Smooth((x - 160) / 260) - Smooth((x - 800) / 260));
Sheet.Write("quicksand", Film, mire, (s, f) =>
{
    var pose = first.On(mire, -200 + Keys(f, (0, 0), (6, 580), (11, 640)));
    return first.Draw(s, pose with { Y = pose.Y + Keys(f, (4, 0), (11, 70)) }, f < 5 ? null : "worried", spin: f * 70) + Quicksand();
}, (s, f) => highWheeled.Draw(s, highWheeled.On(mire, -300 + f * 76)) + Quicksand(), zoom: 0.5);

static string Quicksand() => Pond("#D99A4E", "#FFE3A8", floor: 860);

double Crack(double x) => 860 + 500 * (Smooth((x - 640) / 15) - Smooth((x - 900) / 15));
var plank = proven["l2_m3"];
Sheet.Write("crack", Film, Crack, (s, f) =>
{
    var pose = new Pose(Keys(f, (0, -280), (5, 360), (7, 430)), 814, Keys(f, (5, 0), (7, 34), (8, 30)));
    return first.Draw(s, pose, f < 5 ? null : f < 8 ? "worried" : "dizzy") + (f < 7 ? "" : Crash(s, 690, 940, f - 7));
}, (s, f) => plank.Draw(s, new(-560 + f * 95, 814, 0)), zoom: 0.42);

var masted = proven["l2_m5"];
Sheet.Write("mirage", Film, level, (s, f) => Cell(s) + first.Draw(s, first.On(level, -180 + f * 80), f < 8 ? null : "worried"),
    (s, f) => (f < 8 ? Cell(s) : s.Use("effects/twinkle", 560, Floor - 510, 2.4 - (f - 8) * 0.4)) + masted.Draw(s, masted.On(level, -180 + f * 80)), zoom: 0.5);

static string Cell(Sheet s) => s.Use("world/objects/energy_cell", 560, Floor - 510, 1.2);

var roofed = proven["l2_m8"];
Sheet.Write("roof", Film, level, (s, f) =>
{
    var pose = first.On(level, Keys(f, (0, -100), (6, 420)));
    return first.Draw(s, pose, f < 4 ? null : f < 6 ? "worried" : "dizzy") + Stone(s, f, 350) + (f < 6 ? "" : Crash(s, 560, 330, f - 6));
}, (s, f) => roofed.Draw(s, roofed.On(level, -100 + f * 70)) + Stone(s, f, 250), zoom: 0.5);

static string Stone(Sheet s, int frame, double top) =>
    s.Use("world/objects/falling_rock", Keys(frame, (6, 560), (11, 180)), Keys(frame, (2, -120), (6, top), (8, top - 60), (11, Floor - 70)));

Sheet.Write("chest", 1, level,
    (s, _) => s.Use("ui/chests/chest_common", 480, Floor - 425, 1.5)
        + string.Concat(new[] { (70, 0), (170, 4), (270, 0), (120, -80), (220, -84), (170, -160) }
            .Select(at => s.Use("ui/icons/keycard", at.Item1, Floor - 125 + at.Item2, 1.5))),
    (s, _) => s.Use("ui/chests/chest_common_open", 430, Floor - 470, 1.5) + s.Use("ui/icons/keycard", 220, 560, 1.5)
        + Trail("M375 630h70", dashes: "none") + s.Use("ui/icons/card_common", 290, 180, 1.8) + s.Use("ui/icons/card_epic", 540, 70, 2)
        + s.Use("ui/icons/card_rare", 810, 150, 1.8) + s.Use("effects/twinkle", 500, 160, 1.6) + s.Use("effects/twinkle", 790, 120, 1.2));

string Ghost(Sheet s) => Trail("M420 760Q700 520 960 590", dashes: "4 44") + $"<g opacity=\"0.55\">{first.Draw(s, new(1000, 620, 10))}</g>";

static string Geyser(Sheet s, double jets) => string.Concat(
    from x in new[] { 280, 440, 600 }
    let jet = s.Use("world/objects/geyser#column", x, 920, jets) + s.Use("world/objects/geyser#head", x, 920, jets)
    select (jets > 0 ? jet : "") + s.Use("world/objects/geyser#vent", x, 920, 0.85));

static string Chimneys(Sheet s, double steam) => string.Concat(
    from x in new[] { 120, 280, 440, 600 }
    let top = 880 - 400 * steam
    let plume = $"""<path d="M{x - 26} 870Q{x - 30} {top + 90:0} {x - 48} {top:0}H{x + 48}Q{x + 30} {top + 90:0} {x + 26} 870Z" fill="#FFFFFF" fill-opacity="0.75"/>"""
        + s.Use("effects/puff", x - 34, top + 8, 1.3) + s.Use("effects/puff", x + 34, top + 4, 1.3) + s.Use("effects/puff", x, top - 22, 1.6)
    select (steam > 0 ? plume : "") + $"""
        <path d="M{x - 74} 924L{x - 34} 862Q{x} 850 {x + 34} 862L{x + 74} 924Z" fill="#C9482F" stroke="#1B2033" stroke-width="12" stroke-linejoin="round"/>
        <path d="M{x - 28} 880L{x - 46} 910" stroke="#F08A66" stroke-width="12" stroke-linecap="round"/>
        """);

static string Slabs(Sheet s) => string.Concat(
    from i in Enumerable.Range(0, 6)
    let fall = Math.Max(4 - i, 0)
    select $"<g transform=\"{new Pose(175 + 125 * i, 778 + 55 * fall + 5 * fall * fall, fall * (i % 2 * 16 - 8))}\">{s.Use("world/objects/slabs#wood", 0, 0)}</g>");

static string Veil(int frame) => """
    <path d="M-20 60H836V1400H418V968H-20Z" fill="#73F2E6" fill-opacity="0.4" stroke="#E6FFFF" stroke-width="14"/>
    """ + string.Concat(
    from i in Enumerable.Range(0, 10)
    select $"""<circle cx="{40 + i * 83}" cy="{120 + (i * 370 + (Film - frame) * 25) % 820}" r="{8 + i % 3 * 4}" fill="#E6FFFF"/>""");

static string Ceiling(Sheet s) => """
    <path d="M470 -40L590 440H1250V-40Z" fill="#91594A" stroke="#1B2033" stroke-width="20" stroke-linejoin="round"/>
    """ + $"""<g transform="translate(1000 472) rotate(180)">{s.Use("world/terra/ceiling_edge", 0, 0)}{s.Use("world/terra/ceiling_edge", -400, 0)}</g>""";

static string Jets(Sheet s, Pose pose, int flicker) => string.Concat(
    from x in new[] { -100, 500 }
    select $"<g transform=\"{pose} translate({x} -60) rotate(-90) scale({0.8 + flicker * 0.2:0.#} 0.8)\">{s.Use("parts/turbine_flame", -200, -50)}</g>");

static string Coat(Func<double, double> ground, string colour, string gleam)
{
    var line = string.Join(' ', Enumerable.Range(0, 81).Select(i => $"{i * 15},{ground(i * 15) + 14:0.#}"));
    return $"""
        <polyline points="{line}" fill="none" stroke="{colour}" stroke-width="36"/><polyline points="{line}" transform="translate(0 -8)" fill="none" stroke="{gleam}" stroke-width="10"/>
        """;
}

static string Block(Sheet s, double x) => s.Use("world/objects/ice_block", x, Floor - 66 + (x > 850 ? 150 : 0));

static string Pumpkins(Sheet s) => string.Concat(
    from y in new[] { 80, 235 }
    from layer in new[] { "skin", "happy" }
    select s.Use("world/objects/pumpkin#" + layer, 900, Floor - y, 1.2));

static string Pumpkin(Sheet s, double x) =>
    $"<g transform=\"{new Pose(x, Floor - 80, x * 0.7)}\">{s.Use("world/objects/pumpkin#skin", 0, 0, 1.2)}{s.Use("world/objects/pumpkin#happy", 0, 0, 1.2)}</g>";

string Cart(Sheet s, double x, double fall = 0)
{
    var y = Math.Min(Shaft(x), 860) + fall;
    return s.Use("world/objects/cart", x, y - 90) + s.Use("world/objects/cart_wheel", x - 60, y - 40) + s.Use("world/objects/cart_wheel", x + 60, y - 40);
}

static string Halt(Sheet s) => s.Use("world/objects/signs#danger", 765, 860, 1.2);

static string Splinters(Sheet s, int age) => age > 4 ? "" : string.Concat(
    from i in Enumerable.Range(0, 6)
    let y = Math.Min(Floor - 20, Floor - 120 - (40 + i * 17 % 50) * age + 16 * age * age)
    select s.Use("world/objects/pumpkin_bits#" + (i % 3 == 0 ? "stem" : "shell"), 900 + (i * 26 - 40) * (age + 1), y, 1.3));

static string Wall(Sheet s) => s.Use("world/objects/ice_wall", 880, Floor, 1.3);

static string Pond(string colour = "#8BDB1F", string gleam = "#E2FF8A", double floor = 970) => $"""
    <path d="M200 716H1030Q900 {floor} 780 {floor}H440Q330 {floor} 200 716Z" fill="{colour}" fill-opacity="0.7"/><path d="M190 716H1035" stroke="{gleam}" stroke-width="12"/>
    """;

static string Lake() => $"<g transform=\"translate(-400 0)\">{Pond()}</g>";

static string Trail(string path, string dashes) =>
    $"""<path d="{path}" fill="none" stroke="#3B4870" stroke-width="16" stroke-linecap="round" stroke-dasharray="{dashes}"/>""";

static string Dust(Sheet s, double x, double y, int age) =>
    s.Use("effects/puff", x - age * 26, y - 26 - age * 10, 1.1 + age * 0.2) + s.Use("effects/puff", x - 56 - age * 34, y - 16 - age * 16, 0.7);

static string Crash(Sheet s, double x, double y, int age) => (age < 2 ? s.Use("effects/bonk", x, y, 1 + age * 0.4) : "") + string.Concat(
    from side in new[] { -1, 0, 1 }
    where age > 0
    select s.Use("effects/star", x + side * (70 + age * 8), y - 110 - age * 12 + Math.Abs(side) * 40, 1.2));

static string Shards(int age) => string.Concat(
    from shard in new[] { (Speed: 34, Lift: 70), (Speed: 20, Lift: 105), (Speed: -14, Lift: 90), (Speed: 27, Lift: 40) }
    let y = Math.Min(Floor - 14, Floor - 60 - shard.Lift * age + 19 * age * age)
    select $"""<path d="M-24 16L-6 -26L26 12Z" transform="{new Pose(830 + shard.Speed * age, y, age * shard.Lift)}" """
        + """fill="#8FDCF8" stroke="#1B2033" stroke-width="6" stroke-linejoin="round"/>""");

static double Smooth(double share) => (1 - Math.Cos(Math.PI * Math.Clamp(share, 0, 1))) / 2;

static double Keys(int frame, params (int Frame, double Value)[] keys)
{
    var next = Array.FindIndex(keys, key => key.Frame >= frame);
    if (next <= 0) return keys[next == 0 ? 0 : ^1].Value;
    var (from, to) = (keys[next - 1], keys[next]);
    return double.Lerp(from.Value, to.Value, (frame - from.Frame) / (double)(to.Frame - from.Frame));
}

/// <summary>A drawing of art/parts in its lower left cell.</summary>
/// <param name="Turn">Clockwise, for parts of one cell.</param>
record Part(string Art, int Column, int Row, int Turn = 0);

record Pose(double X, double Y, double Angle)
{
    public override string ToString() => $"translate({X:0} {Y:0}) rotate({Angle:0.#})";
}

/// <summary>Its first two parts are the rear and the front wheel; its pose is that of the rear axle.</summary>
/// <param name="Mark">Of the hint that it belongs to.</param>
record Rover(Part[] Parts, string? Mark = null)
{
    public static Rover Of(Hint hint)
    {
        var parts = RoverDesigns.Open(RoverDrawing.Read(hint.Rover)).ConvertAll(part =>
            new Part(PartBlueprints.All[part.ElementID].Art, (int)part.Area.Min.X, (int)MathF.Floor(part.Area.Min.Y), -part.Rotation));
        var wheels = parts.Where(part => part.Art.Contains("wheel")).OrderBy(part => part.Column).ToList();
        Part[] ordered = [wheels[0], wheels[^1], .. wheels[1..^1], .. parts.Except(wheels)];
        return new([.. ordered.Select(part => part with { Column = part.Column - wheels[0].Column, Row = part.Row - wheels[0].Row })], hint.Mark);
    }

    public double Wheelbase => 100 * (Parts[1].Column - Parts[0].Column);

    /// <summary>From the rear axle to the nose.</summary>
    public double Length => Parts.Max(part => part.Column + 1) * 100 - Radius;

    double Radius => Parts[0].Art == "wheel_big" ? 100 : 50;

    public Pose On(Func<double, double> ground, double x)
    {
        var angle = 0.0;
        // Half a step at a time, as whole ones would swing to and fro on steep ground.
        for (var i = 0; i < 30; i++) angle = (angle + Math.Asin((AxleAt(x + Wheelbase * Math.Cos(angle)) - AxleAt(x)) / Wheelbase)) / 2;
        return new(x, AxleAt(x), double.RadiansToDegrees(angle));

        double AxleAt(double at) => ground(at) - (Radius - 4) * double.Hypot(1, ground(at + 0.5) - ground(at - 0.5));
    }

    /// <summary>The flames of what drives it ahead.</summary>
    public string Thrust(Sheet sheet, Pose pose, int flicker) => string.Concat(
        from part in Parts
        where part.Art is "turbine_basic" or "nitro"
        let nozzle = $"translate({part.Column * 100 - Radius + 4} {Radius - 50 - part.Row * 100})"
        select $"<g transform=\"{pose} {nozzle} scale({0.8 + flicker * 0.2:0.#} 0.8)\">{sheet.Use("parts/turbine_flame", -200, -50)}</g>");

    public string Draw(Sheet sheet, Pose pose, string? mood = null, double? spin = null)
    {
        if (Mark is not null) sheet.Marks.Add(Mark);
        return $"<g transform=\"{pose} translate({-Radius} {Radius})\">" + string.Concat(Parts.Select(part =>
        {
            var art = "parts/" + part.Art;
            var (x, y) = (part.Column * 100, -part.Row * 100 - sheet.HeightOf(art));
            if (part.Art.Contains("wheel"))
                return $"<g transform=\"rotate({spin ?? double.RadiansToDegrees(pose.X / Radius):0} {x + Radius} {y + Radius})\">"
                    + $"{At(art + "#wheel")}</g>{At(art + "#shine")}{At(art + "#fork")}{At(art + "#body")}";
            if (part.Turn != 0) return $"<g transform=\"rotate({part.Turn} {x + 50} {y + 50})\">{At(art)}</g>";
            if (!part.Art.StartsWith("cockpit")) return At(art);
            return At(art + "#back") + At("parts/pilot_seated") + (mood is null ? "" : At("parts/pilot_faces#" + mood))
                + At(art + "#front") + At(art + "#glass");

            string At(string name) => sheet.Use(name, x, y);
        })) + "</g>";
    }
}

/// <summary>One file: every frame is a group, and the drawings that they use are copied in once.</summary>
class Sheet
{
    const int Width = 1200, Height = 520, Half = 592;

    readonly SortedDictionary<string, string> drawings = [];

    /// <summary>Comments that tell which rovers it shows.</summary>
    public SortedSet<string> Marks { get; } = [];

    public static void Write(
        string name, int frames, Func<double, double> ground, Func<Sheet, int, string> wrong, Func<Sheet, int, string> right,
        double zoom = 0.56)
    {
        var sheet = new Sheet();
        var line = string.Join(' ', Enumerable.Range(-1, (int)(Half / zoom / 15) + 4).Select(i => $"{i * 15},{ground(i * 15):0.#}"));
        var scenery = $"""
            <g id="scenery">
              {sheet.Use("world/terra/sky", -40, 0, 0.62)}{sheet.Use("world/terra/layer2", -130, -20, 0.62)}
              <g transform="scale({zoom})" stroke-linejoin="round">
                <polygon points="{line} 2000,2000 -15,2000" fill="#91594A"/>
                <g fill="none">
                  <polyline points="{line}" transform="translate(0 110)" stroke="#835045" stroke-width="36"/>
                  <polyline points="{line}" transform="translate(0 20)" stroke="#1B2033" stroke-width="50"/>
                  <polyline points="{line}" transform="translate(0 24)" stroke="#2F9160" stroke-width="28"/>
                  <polyline points="{line}" transform="translate(0 12)" stroke="#7CC644" stroke-width="20"/>
                  <polyline points="{line}" transform="translate(0 6)" stroke="#BCE95A" stroke-width="8"/>
                </g>
              </g>
            </g>
            """;
        var groups = Enumerable.Range(0, frames).Select(frame => $"""
            <g id="f{frame + 1}">
            {Side(0, wrong(sheet, frame), "#E8452C", "M-17 -17L17 17M17 -17L-17 17")}
            {Side(Width - Half, right(sheet, frame), "#7FBF2E", "M-20 1L-6 16L20 -16")}
            </g>
            """).ToList();
        File.WriteAllText($"content/art/ui/hints/{name}.svg", $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Width} {Height}">
            <!-- Made by tools/MakeHints.cs -->
            {string.Join('\n', sheet.Marks)}
            <defs>
            <clipPath id="half"><rect x="4" y="4" width="{Half - 8}" height="{Height - 8}" rx="28"/></clipPath>
            {string.Join('\n', sheet.drawings.Values)}
            {scenery}
            </defs>
            {string.Join('\n', groups)}
            </svg>

            """);

        string Side(int left, string action, string color, string mark) => $"""
            <g transform="translate({left} 0)">
              <g clip-path="url(#half)"><use href="#scenery"/><g transform="scale({zoom})">{action}</g></g>
              <rect x="4" y="4" width="{Half - 8}" height="{Height - 8}" rx="28" fill="none" stroke="{color}" stroke-width="8"/>
              <g transform="translate(68 68)" stroke-linecap="round" stroke-linejoin="round">
                <circle r="44" fill="{color}" stroke="#1B2033" stroke-width="6"/>
                <path d="{mark}" fill="none" stroke="#1B2033" stroke-width="22"/><path d="{mark}" fill="none" stroke="#FFF3D6" stroke-width="12"/>
              </g>
            </g>
            """;
    }

    /// <summary>A drawing of content/art, or a group of it, with its own 0, 0 at this place.</summary>
    public string Use(string name, double x, double y, double scale = 1)
    {
        var file = name.Split('#')[0];
        var id = Path.GetFileName(file);
        if (!drawings.ContainsKey(id))
        {
            var inner = Regex.Match(Read(file), "<svg[^>]*>(.*)</svg>", RegexOptions.Singleline).Groups[1].Value;
            inner = Regex.Replace(Regex.Replace(inner, "(?s)<!--.*?-->", ""), @"\s*\n\s*", " ").Replace("xlink:href", "href");
            drawings[id] = $"<g id=\"{id}\">{Regex.Replace(inner, "( id=\"|href=\"#|url\\(#)", "${1}" + id + "-")}</g>";
        }
        return $"<use href=\"#{Path.GetFileName(name).Replace('#', '-')}\" transform=\"translate({x:0} {y:0}) scale({scale:0.##})\"/>";
    }

    public int HeightOf(string name) => int.Parse(Regex.Match(Read(name.Split('#')[0]), @"viewBox=""\S+ \S+ \S+ (\d+)").Groups[1].Value);

    static string Read(string file) => File.ReadAllText($"content/art/{file}.svg");
}
