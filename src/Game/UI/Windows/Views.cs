namespace Dunetrekka.Game;

public static class Views
{
    /// <summary>Composes a view that fills its parent and is closed at first.</summary>
    public static T AddView<T>(this Component parent, string name, T view) where T : ViewUI
    {
        var place = parent.AddRect(name).Stretch();
        place.Object.Active = false;
        place.Object.Add(view).Compose();
        return view;
    }
}
