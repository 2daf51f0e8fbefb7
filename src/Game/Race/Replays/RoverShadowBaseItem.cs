namespace Dunetrekka.Game;

/// <summary>A piece of a rover that a recording follows, and the same piece of its ghost.</summary>
public class RoverShadowBaseItem : Component
{
    /// <summary>The part that it belongs to, unless it is the part itself.</summary>
    public SceneObject? Parent { get; init; }

    public bool IsCockpit { get; set; }

    /// <summary>Unique within a rover.</summary>
    public string ItemName => Parent is null ? Object.Name : $"{Parent.Name}+{Object.Name}";
}
