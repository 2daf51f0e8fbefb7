namespace Dunetrekka.Game;

/// <summary>Covers its parent until all pictures there are drawn, so that nobody sees them pop up one by one, and fades away.</summary>
sealed class Curtain : Component
{
    const float FadeSeconds = 0.25f;

    /// <summary>Completes when everything below an object can be seen.</summary>
    public static Task Drawing(SceneObject thing) =>
        App.Assets.Drawing(thing.GetAllBelow<Image>(includeInactive: true).Select(image => image.Sprite).OfType<Sprite>());

    protected override async void OnStart()
    {
        var cloth = Get<Picture>()!;
        var drawing = Drawing(Object.Parent!);
        if (drawing.IsCompleted) Object.Destroy();
        else
        {
            await drawing;
            cloth.TweenAlpha(0, FadeSeconds).InRealTime().OnComplete(Object.Destroy);
        }
    }
}
