namespace Dunetrekka.Game;

/// <summary>"_root" stays for the whole run, the others come and go beside it.</summary>
public static class SceneNames
{
    public const string Root = "_root", Loading = "loading", Uber = "uber";
}
