using System.Numerics;
using Dunetrekka.Game.Tests.Garage;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>Mouse and keys.</summary>
partial class RandomPlayer
{
    static readonly Key[] Keys =
        [Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Space, Key.Left, Key.Right, Key.Up, Key.Down, Key.N, Key.R, Key.Backspace];

    readonly Dictionary<string, int> touches = [];

    void Act()
    {
        var isRacing = State is WAITING_RUN or GAME_RUNING;
        switch (random.Next(100))
        {
            case < 8 when isRacing: DriveToFinish(); break;
            case < 45 when isRacing: Press(Key.Right, frames: random.Next(30, 400)); break;
            case < 3 when State == IN_MAIN_MENU: SetOut(); break;
            case < 8: Press(Key.Escape); break;
            case < 62: Click(); break;
            case < 68: Click(times: 2); break;
            case < 71: ClickAnywhere(); break;
            case < 80: Drag(); break;
            case < 85: Scroll(); break;
            case < 86: Write(); break;
            case < 98: Press(Any(Keys), frames: random.Next(1, 12)); break;
            default: Wait(random.Next(2, 8)); break;
        }
        Host.Step(random.Next(3) == 0 || IsHasty && random.Next(10) > 0 ? random.Next(8) : random.Next(20, 60));
    }

    /// <summary>Loads the cargo and starts, as far as nothing is in the way: chance alone would seldom race.</summary>
    void SetOut()
    {
        for (var tries = 0; tries < 8 && State == IN_MAIN_MENU && !App.IsQuitting; tries++)
        {
            var cargo = App.Scenes.FindAll<TaskPartMoverUI>().FirstOrDefault(item => item.IsAvailable);
            if (!IsInGarage) Press(Key.Escape);
            else if (cargo is null) Press(Key.Enter);
            else Drag("cargo", cargo.PartImageRect, BesideRover());
            Host.StepSeconds(0.8);
        }
    }

    void Click(int times = 1)
    {
        var (name, place) = Choose(piece => piece is IPointerClick or IPointerDown);
        Note($"clicks {name} {times}x");
        for (var i = 0; i < times; i++)
        {
            Host.Step(i * random.Next(12));
            Host.Click(place);
        }
    }

    void ClickAnywhere()
    {
        var place = Anywhere();
        Note($"clicks at {place}");
        Host.Click(place);
    }

    void Drag()
    {
        var (name, from) = Choose(piece => piece is IDrag);
        Drag(name, from, State == IN_MAIN_MENU && random.Next(2) == 0 ? BesideRover() : Anywhere());
    }

    /// <summary>Now and then something else happens before the button is let go.</summary>
    void Drag(string name, Vector2 from, Vector2 to)
    {
        Note($"drags {name} to {to}");
        const int Moves = 8;
        for (var i = 0; i <= Moves; i++)
        {
            App.Input.SetPointer(Pointer.LeftButton, Vector2.Lerp(from, to, i / (float)Moves), true);
            Host.Step(random.Next(1, 4));
        }
        switch (random.Next(8))
        {
            case 0: Press(Any(Keys)); break;
            case 1: Disturb(); break;
        }
        App.Input.SetPointer(Pointer.LeftButton, to, false);
        Host.Step();
    }

    void Scroll()
    {
        var (name, place) = Choose(piece => piece is IDrag);
        var steps = random.Next(-12, 7);
        Note($"scrolls {name} by {steps}");
        App.Input.SetPointer(Pointer.LeftButton, place, false);
        App.Input.AddScroll(new(0, steps));
        Host.Step();
    }

    void Press(Key key, int frames = 1)
    {
        Note($"presses {key} for {frames} frames");
        Host.Press(key, frames);
    }

    void Write()
    {
        Note("writes");
        App.Input.Type("<b>\"Ünï\\ {0}");
        Host.Step();
    }

    void Wait(int seconds)
    {
        Note($"waits {seconds} s");
        Host.StepSeconds(seconds);
    }

    /// <summary>The one cheat: without it hardly a race would be won.</summary>
    void DriveToFinish()
    {
        Press(Key.Right, frames: 30);
        if (State != GAME_RUNING || TrackController.Instance.TrackObjectsController is not { Finish: { } finish } track) return;
        var place = finish.Position.X - 3;
        var rover = RoverBuilder.Instance;
        Note("is put before the finish");
        rover.Object.Position = new Vector2(place, track.Plan.Surface.HeightAt(place) + 2.7f) - rover.GetCenterOfRealRover();
        Host.Press(Key.Right, frames: 150);
    }

    /// <summary>Chooses among what the pointer can reach; the less often touched is the likelier. Any place if there is nothing.</summary>
    (string Name, Vector2 Place) Choose(Func<Component, bool> fits)
    {
        var screen = new Bounds(Vector2.Zero, App.Screen.Size);
        var pieces = App.Scenes.FindAll<Component>().Where(piece => piece.IsRunning && fits(piece)).Select(piece => piece.Object).Distinct()
            .Where(piece => piece.Rect is { } rect && screen.Contains(rect.WorldCenter) && piece.IsInReach())
            .Select(piece => (Name: PathOf(piece), Place: piece.Rect!.WorldCenter)).ToList();
        if (pieces.Count == 0) return ("nothing", Anywhere());
        var chosen = pieces.MinBy(piece => (1 + touches.GetValueOrDefault(piece.Name)) * random.NextSingle());
        touches[chosen.Name] = touches.GetValueOrDefault(chosen.Name) + 1;
        return chosen;

        static string PathOf(SceneObject piece) => piece.Parent?.Parent?.Parent is null ? piece.Name : $"{PathOf(piece.Parent)}/{piece.Name}";
    }

    Vector2 BesideRover()
    {
        var area = Any(Building.Constructor.Elements).Area;
        return Building.OnScreen(area.Center.X + random.Next(-1, 2), area.Max.Y + random.Next(-1, 3) / 2f);
    }

    Vector2 Anywhere() => App.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());
}
