using System.Reflection;

namespace Dunetrekka.Game.Tests;

public class ShelfTests
{
    [Fact]
    public void What_the_game_never_reaches_lies_on_the_shelf()
    {
        var game = typeof(GameManager).Assembly;
        var all = SourceFiles.Of(game).Keys.ToHashSet();
        HashSet<Type> reached = [game.EntryPoint!.DeclaringType!, .. all.Where(IsNamedInTracks)];
        for (var fresh = reached.ToList(); fresh.Count > 0;)
            fresh = [.. fresh.SelectMany(LayersTests.Used).Where(all.Contains).Where(reached.Add)];
        LayersTests.AssertNone("The game never reaches these. Use them, delete them, or move them to src/Shelf",
            from type in all.Except(reached) where !HoldsOnlyValues(type) select type.Name);
    }

    static bool IsNamedInTracks(Type type) => type.IsSubclassOf(typeof(Stretch)) || type.IsSubclassOf(typeof(TrackThing));

    /// <summary>The compiled code has a constant's value in place of its name.</summary>
    static bool HoldsOnlyValues(Type type) =>
        type.GetMembers(Mentions.All).All(member => member is FieldInfo or ConstructorInfo { IsStatic: true });
}
