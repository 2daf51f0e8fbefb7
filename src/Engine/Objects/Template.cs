using System.Runtime.CompilerServices;

namespace Dunetrekka.Engine;

/// <summary>
/// The one way to copy things: a name and a function that builds the object. Every copy is built afresh,
/// so it shares no run-time state with another.
/// </summary>
public sealed class Template(string name, Func<SceneObject> make)
{
    static readonly PerRun<ConditionalWeakTable<Template, SceneObject>> models = new(() => []);

    /// <param name="build">Fills an empty object of that name.</param>
    public Template(string name, Action<SceneObject> build) : this(name, () => Build(name, build)) { }

    public string Name => name;

    /// <summary>One built example that never comes to life, for reading values off a template.</summary>
    public SceneObject Model
    {
        get
        {
            if (!models.Value.TryGetValue(this, out var model)) models.Value.Add(this, model = make());
            return model;
        }
    }

    /// <summary>Builds a copy below a parent (or at the top of the active scene) and brings it to life, unless it is to stay off.</summary>
    public SceneObject Instantiate(SceneObject? parent = null, bool active = true)
    {
        var copy = make();
        copy.Name += "(Clone)";
        copy.Template = this;
        if (!active) copy.Active = false;
        if (parent is null) copy.MoveTo(App.Scenes.Active);
        else copy.SetParent(parent, keepPlace: false);
        return copy;
    }

    /// <summary>Builds a copy like <see cref="Instantiate(SceneObject?, bool)"/>, and returns one of its components.</summary>
    public T Instantiate<T>(SceneObject? parent = null, bool active = true) where T : Component =>
        Instantiate(parent, active).Get<T>() ?? throw new InvalidOperationException($"The template {name} has no {typeof(T).Name}.");

    static SceneObject Build(string name, Action<SceneObject> build)
    {
        var built = new SceneObject(name);
        build(built);
        return built;
    }
}
