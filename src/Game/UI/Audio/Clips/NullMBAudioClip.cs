namespace Dunetrekka.Game;

/// <summary>The handle of no sound, so that nobody has to ask whether there is one.</summary>
public sealed class NullMBAudioClip : AbstractMBAudioClip
{
    static readonly PerRun<NullMBAudioClip> instance = new(() => new());

    NullMBAudioClip() { }

    public override event Action? Ended { add { } remove { } }

    public static AbstractMBAudioClip Null => instance.Value;

    public override Voice? Source => null;
}
