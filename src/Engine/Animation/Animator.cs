namespace Dunetrekka.Engine;

/// <summary>Plays one of several named animations, begun by name or by what the game reports. Switched off, it holds its pose.</summary>
public sealed class Animator : Component, IUpdate
{
    readonly Dictionary<string, Animation> animations = [];
    readonly Dictionary<string, int> values = [];
    readonly List<(string Parameter, int? Value, string Animation)> changes = [];
    Animation? playing;
    float share;

    /// <summary>Name of the animation that plays or has come to its end.</summary>
    public string? State => playing?.Name;

    /// <summary>Adds an animation; the first one plays from the start.</summary>
    public Animator Add(Animation animation)
    {
        animations.Add(animation.Name, animation);
        playing ??= animation;
        return this;
    }

    /// <summary>Begins an animation whenever a trigger is pulled.</summary>
    public Animator When(string trigger, string animation) => When(trigger, null, animation);

    /// <summary>Begins an animation whenever a value changes to the given one.</summary>
    public Animator When(string parameter, int value, string animation) => When(parameter, (int?)value, animation);

    public Animator When(string parameter, bool value, string animation) => When(parameter, value ? 1 : 0, animation);

    /// <summary>Begins an animation at a share of its length, from 0 to 1.</summary>
    public void Play(string name, float from = 0)
    {
        playing = animations[name];
        share = from;
        playing.Pose(share);
    }

    public void Trigger(string name) => Report(name, null);

    public void Set(string parameter, int value)
    {
        if (values.TryGetValue(parameter, out var old) && old == value) return;
        values[parameter] = value;
        Report(parameter, value);
    }

    public void Set(string parameter, bool value) => Set(parameter, value ? 1 : 0);

    public void Update()
    {
        if (playing is null || share >= 1 && !playing.Loops) return;
        share = playing.Seconds > 0 ? share + App.Time.Delta / playing.Seconds : 1;
        if (playing.Loops) share %= 1;
        playing.Pose(MathF.Min(share, 1));
        if (share >= 1 && playing.Next is { } next) Play(next);
    }

    Animator When(string parameter, int? value, string animation)
    {
        changes.Add((parameter, value, animation));
        return this;
    }

    void Report(string parameter, int? value)
    {
        foreach (var change in changes)
            if (change.Parameter == parameter && change.Value == value)
            {
                Play(change.Animation);
                return;
            }
    }
}
