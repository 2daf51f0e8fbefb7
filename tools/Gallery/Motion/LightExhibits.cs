using Dunetrekka.Game;
using static Dunetrekka.Game.HeaderWithLinesAnimationUI;

namespace Dunetrekka.Gallery;

/// <summary>What shines behind and over windows.</summary>
static class LightExhibits
{
    /// <summary>All four kinds at once; the buttons play them forwards and backwards.</summary>
    public static void ResultHeaders()
    {
        var canvas = Stand.MakeLandscape();
        List<Action> forwards = [], backwards = [];
        foreach (var (kind, text) in Enum.GetValues<HeaderType>().Zip(["Finish!", "Wrecked!", "Once more", "New record!"]))
        {
            var header = canvas.AddResultHeader(kind.ToString());
            header.Object.Rect!.AnchoredPosition = new(0, 450 - 280 * (int)kind);
            Tween? playing = null;
            forwards.Add(() => Play(() => header.GetAnimation(text, kind)));
            backwards.Add(() => Play(header.GetAnimationBackward));

            void Play(Func<Tween> begin)
            {
                playing?.Kill();
                playing = begin();
            }
        }
        var buttons = canvas.AddRow("Buttons", 16).Pin(At.Bottom, new(0, 16));
        canvas.After(0.3, AddButton("Forwards", forwards));
        canvas.After(2.5, AddButton("Backwards", backwards));

        Action AddButton(string text, List<Action> plays) =>
            buttons.AddButton(text, ButtonColor.Secondary, text).OnClick(() => plays.ForEach(play => play())).Clicked!;
    }

    public static void Hexagons() => Stand.MakeCanvas(Colors.DarkText).AddHexagons("Hexagons");

    public static void Rays()
    {
        var row = Stand.MakeStage(Colors.DarkText).AddRow("Rays", 24).Pin(At.Center);
        Add("as the kit has them", _ => { });
        Add("few, wide and soft", rays =>
        {
            rays.Rays = 7;
            rays.Width = 1.8f;
            rays.Hardness = 0;
        });
        Add("thin, in three colours", rays =>
        {
            rays.Rays = 30;
            rays.Width = 0.6f;
            rays.MiddlePoint = 0.7f;
            rays.MiddleColor = Colors.Primary;
            rays.EndColor = Colors.Bad.WithAlpha(0);
        });

        void Add(string caption, Action<UIRaysShaderComponent> change)
        {
            var rays = row.Captioned(caption, column => column.AddRays("Rays", Colors.Reward).Sized(600, 600));
            change(rays);
            rays.ValuesChanged();
        }
    }
}
