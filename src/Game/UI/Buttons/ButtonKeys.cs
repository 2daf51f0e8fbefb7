namespace Dunetrekka.Game;

public static class ButtonKeys
{
    /// <summary>Makes a button the one that Enter presses.</summary>
    public static T AsMain<T>(this T button) where T : Button
    {
        button.Object.Add<MainButton>();
        return button;
    }

    /// <summary>Makes a button one that spends, destroys or takes long: quick clicks and strokes that were meant for something else don't press it.</summary>
    public static T AsWary<T>(this T button) where T : Button
    {
        button.Object.Add<WaryButton>();
        return button;
    }

    /// <summary>Whether a click on its middle would reach it.</summary>
    public static bool IsInReach(this SceneObject piece)
    {
        List<Graphic> hits = [];
        App.Interface.HitsAt(piece.Rect!.WorldCenter, hits);
        for (var hit = hits.FirstOrDefault()?.Object; hit is not null; hit = hit.Parent)
            if (hit == piece) return true;
        return false;
    }
}
