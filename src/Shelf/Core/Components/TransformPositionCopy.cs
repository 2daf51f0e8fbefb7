namespace Dunetrekka.Game;

/// <summary>Takes over another object's pose: everything below goes to the place and turn of what has the same name there.</summary>
public sealed class TransformPositionCopy : Component
{
    public required SceneObject TargetObject { get; init; }

    public void Copy()
    {
        foreach (var own in Object.Tree())
        {
            if (TargetObject.Tree().FirstOrDefault(other => other.Name == own.Name) is { } target)
            {
                own.LocalPosition = target.LocalPosition;
                own.LocalRotation = target.LocalRotation;
            }
            else App.Log.Error($"Can`t find element by name: {own.Name}");
        }
    }
}
