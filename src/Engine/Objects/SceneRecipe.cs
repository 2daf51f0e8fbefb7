namespace Dunetrekka.Engine;

/// <summary>How a scene comes to be: what to fetch beforehand, in the background, and what to build then.</summary>
public sealed record SceneRecipe(string Name, Action<Scene> Build, Func<IProgress<float>, Task>? Prepare = null);
