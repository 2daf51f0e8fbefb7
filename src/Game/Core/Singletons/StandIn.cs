namespace Dunetrekka.Game;

/// <summary>Marks a scene's manager that was asked for between two scenes.</summary>
sealed class StandIn : Component
{
    /// <summary>Makes way for the managers of the next scene.</summary>
    public static void DestroyAll()
    {
        foreach (var standIn in App.Scenes.FindAll<StandIn>().ToArray()) standIn.Object.DestroyNow();
    }
}
