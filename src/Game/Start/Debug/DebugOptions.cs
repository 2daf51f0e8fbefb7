using System.ComponentModel;

namespace Dunetrekka.Game;

/// <summary>What developers and testers can do to the running game. Every public property and method is an entry of the console.</summary>
public sealed partial class DebugOptions : INotifyPropertyChanged
{
    static readonly PerRun<DebugOptions> current = new(() => new());

    public event PropertyChangedEventHandler? PropertyChanged;

    public static DebugOptions Current => current.Value;

    /// <summary>None until the player is logged in; what needs it does nothing then.</summary>
    static UserProgress? Progress => CoreData.BasicUserProgress;

    public void OnPropertyChanged(string name) => PropertyChanged?.Invoke(this, new(name));
}
