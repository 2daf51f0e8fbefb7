namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>The three stars of a mission, as far as they are won.</summary>
    public static Stack AddStars(this Component parent, string name, int count, float size)
    {
        var row = parent.AddRow(name, size * 0.06f);
        for (var i = 0; i < 3; i++) row.AddIcon(i < count ? "star" : "star_empty", size);
        return row;
    }
}
