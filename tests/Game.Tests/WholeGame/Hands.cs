using System.Numerics;
using System.Runtime.CompilerServices;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>Pointer, wheel and keys of somebody who touches only what is in reach, and waits a while for it to come.</summary>
sealed class Hands(TestRun run)
{
    /// <summary>In seconds.</summary>
    const double Patience = 15, Glance = 0.25;

    HeadlessHost Host => run.Host;

    public static IEnumerable<T> Shown<T>() where T : Component => App.Scenes.FindAll<T>();

    public static Vector2 MiddleOf(Component piece) => piece.Object.Rect!.WorldCenter;

    public void Wait(double seconds) => Host.StepSeconds(seconds);

    /// <param name="meanwhile">Is done again and again until then.</param>
    public void WaitUntil(Func<bool> condition, Action? meanwhile = null, double seconds = Patience,
        [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var end = App.Time.RealNow + seconds; !condition(); Wait(Glance))
        {
            if (App.Time.RealNow > end) Assert.Fail($"Waited in vain for {what}. {Sight()}");
            meanwhile?.Invoke();
        }
    }

    /// <summary>The first of some pieces that the pointer gets at, once it stands still. Lists are scrolled for it.</summary>
    public T Reach<T>(Func<IEnumerable<T>> pieces, string what) where T : Component
    {
        var found = default(T);
        Vector2? place = null;
        WaitUntil(IsAtRest, () =>
        {
            if (found is null && pieces().FirstOrDefault() is { } hidden) ScrollTowards(hidden);
        }, what: what);
        return found!;

        bool IsAtRest()
        {
            var before = place;
            found = pieces().FirstOrDefault(piece => piece.Object.IsInReach());
            place = found is null ? null : MiddleOf(found);
            return before - place is { } way && way.Length() < 10;
        }
    }

    public T Reach<T>(T piece) where T : Component => Reach<T>(() => [piece], piece.Object.Name);

    public void Click(Component piece) => Click(MiddleOf(Reach(piece)));

    public void Click<T>(Func<T, bool> which) where T : Component => Click(MiddleOf(Reach(() => Shown<T>().Where(which), typeof(T).Name)));

    /// <summary>Clicks the button of that name or text.</summary>
    public void Click(string button) =>
        Click(MiddleOf(Reach(() => Shown<CustomButton>().Where(one => one.Object.Name == button || one.Text == button), $"\"{button}\"")));

    public void Click(Vector2 point)
    {
        Host.Click(point);
        Wait(Glance);
    }

    /// <summary>Sets off sideways, or a list would scroll.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        const int Frames = 4;
        Vector2[] way = [from, from + new Vector2(40, 0), Vector2.Lerp(from, to, 0.5f), to];
        foreach (var point in way)
        {
            App.Input.SetPointer(Pointer.LeftButton, point, isDown: true);
            Host.Step(Frames);
        }
        App.Input.SetPointer(Pointer.LeftButton, to, isDown: false);
        Wait(Glance);
    }

    public void Press(Key key)
    {
        Host.Press(key);
        Wait(Glance);
    }

    static string Sight()
    {
        var views = Shown<ViewUI>().Select(view => view.GetType().Name);
        var buttons = Shown<CustomButton>().Where(button => button.Object.IsInReach()).Select(button => $"{button.Object.Name} \"{button.Text}\"");
        return $"{GameModeManager.Instance.State}, with {string.Join(", ", views)}; in reach: {string.Join(", ", buttons)}";
    }

    /// <summary>Turns the wheel over the piece's list, until the piece has come well into view or the list is at its end.</summary>
    void ScrollTowards(Component piece)
    {
        const int MostNotches = 30;
        if (piece.Object.GetAbove<StrongScrollRect>() is not { } list) return;
        var view = list.ViewRect.WorldArea;
        App.Input.SetPointer(Pointer.LeftButton, view.Center, isDown: false);
        for (var i = 0; i < MostNotches && piece.IsRunning; i++)
        {
            var way = (MiddleOf(piece) - view.Center) / view.Size;
            var notch = list.Vertical ? way.Y : -way.X;
            if (Math.Abs(notch) < 0.3f) return;
            App.Input.AddScroll(new(0, Math.Sign(notch)));
            Host.Step();
        }
    }
}
