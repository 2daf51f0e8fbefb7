namespace Dunetrekka.Engine;

/// <summary>A named movement: a function that poses things for a share of its length, from 0 to 1.</summary>
public sealed record Animation(string Name, float Seconds, Action<float> Pose)
{
    public bool Loops { get; init; }

    /// <summary>The animation that follows when this one has ended.</summary>
    public string? Next { get; init; }

    /// <summary>Shows pictures one after the other and tells of every change.</summary>
    public static Animation Pictures(
        string name, IReadOnlyList<Sprite> pictures, float perSecond, SpriteRenderer on, Action<Sprite>? changed = null) =>
        new(name, pictures.Count / perSecond, share =>
        {
            var picture = pictures[Math.Min((int)(share * pictures.Count), pictures.Count - 1)];
            if (on.Sprite == picture) return;
            on.Sprite = picture;
            changed?.Invoke(picture);
        })
        { Loops = true };
}
