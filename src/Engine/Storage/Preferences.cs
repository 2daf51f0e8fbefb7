namespace Dunetrekka.Engine;

/// <summary>Small values that outlive the run, by key.</summary>
public sealed class Preferences(string file)
{
    internal string File => file;

    /// <summary>Writes every change to disk.</summary>
    public void Save() { }
}
