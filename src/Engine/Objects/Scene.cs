namespace Dunetrekka.Engine;

/// <summary>A named set of objects that is loaded and unloaded as one.</summary>
public sealed class Scene(string name)
{
    internal List<SceneObject> Roots { get; } = [];

    public string Name => name;

    /// <summary>Whether the scene stands, so that its objects can come to life.</summary>
    internal bool IsBuilt { get; private set; }

    /// <summary>Whether the scene is gone for good, so that nothing can join it any more.</summary>
    internal bool IsUnloaded { get; set; }

    public IReadOnlyList<SceneObject> Objects => Roots;

    /// <summary>Makes an empty object at the top of this scene.</summary>
    public SceneObject Create(string objectName)
    {
        var made = new SceneObject(objectName);
        made.MoveTo(this);
        return made;
    }

    internal void Wake()
    {
        IsBuilt = true;
        SceneObject.Wake(Roots);
    }

    public override string ToString() => name;
}
