namespace Dunetrekka.Game;

/// <summary>Hides changes of scene behind covers as large as the screen.</summary>
public sealed class FaderController : Component
{
    /// <summary>For canvases with what must be seen and clicked while a cover is on.</summary>
    public const int OrderAboveCovers = 510;

    const int SortingOrder = 500;

    static readonly Color Black = Color.Hex("#141A2E"), White = Color.Hex("#FFFAEC");

    readonly Dictionary<FaderTypeEnum, Cover> covers = [];

    /// <summary>Lies on the default cover.</summary>
    public LoadingScreen LoadingScreen { get; private set; } = null!;

    /// <param name="isLoading">Whether the loading screen is there from the first picture on.</param>
    public static FaderController Make(Scene scene, bool isLoading)
    {
        var canvas = scene.AddCanvas("Covers");
        canvas.SortingOrder = SortingOrder;
        var fader = canvas.Object.Add<FaderController>();
        fader.LoadingScreen = fader.Add<PlainCover>(FaderTypeEnum.Default).Object.Add<LoadingScreen>();
        fader.Add<PlainCover>(FaderTypeEnum.Black).AddColor("Color", Black).Stretch();
        fader.Add<PlainCover>(FaderTypeEnum.White).AddColor("Color", White).Stretch().AddBusySign();
        fader.LoadingScreen.Object.Active = App.Assets.IsCovered = isLoading;
        return fader;
    }

    /// <summary>Takes a cover away.</summary>
    public void FadeIn(Action callback, FaderTypeEnum faderType) => Fade(Of(faderType), 1, 0, callback);

    /// <summary>Puts a cover on, which stays until it is taken away again.</summary>
    public void FadeOut(Action callback, FaderTypeEnum faderType) => Fade(Of(faderType), 0, 1, callback);

    /// <param name="exceptFor">A cover that stays as it is.</param>
    public void DisableAllFaders(FaderTypeEnum? exceptFor = null)
    {
        foreach (var (type, cover) in covers)
            if (type != exceptFor) cover.Object.Active = false;
    }

    /// <summary>The clouds, which are large, come when they are first wanted.</summary>
    Cover Of(FaderTypeEnum type) => covers.GetValueOrDefault(type) ?? Add<CloudCover>(type);

    T Add<T>(FaderTypeEnum type) where T : Cover, new()
    {
        var cover = this.AddChild<T>(type.ToString()).Stretch();
        cover.Object.Active = false;
        covers.Add(type, cover);
        return cover;
    }

    void Fade(Cover cover, float from, float to, Action callback)
    {
        cover.Motion?.Kill(complete: true);
        cover.Object.Active = true;
        App.Assets.IsCovered = false;
        cover.Show(from);
        cover.Motion = Tween.Value(from, to, cover.FadeSeconds, Show).Eased(Ease.Linear).BoundTo(this).OnKill(() =>
        {
            if (to == 0 && cover.IsWhole) cover.Object.Active = false;
            App.Assets.IsCovered = to == 1;
            callback();
        });

        void Show(float share)
        {
            if (cover.IsWhole) cover.Show(share);
            else cover.Motion!.Kill();
        }
    }
}

public enum FaderTypeEnum
{
    /// <summary>The loading screen.</summary>
    Default = 0,
    Black = 1,
    White = 2,
    Cloud = 3,
}
