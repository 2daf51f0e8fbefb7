namespace Dunetrekka.Game;

/// <summary>Widens its rectangle until it reaches beyond the safe area to the edge of the screen, like the ground of a side panel.</summary>
/// <param name="source">What it lies behind: at the left edge when its pivot is at its left, else at the right one.</param>
public sealed class RectWithOutsideSafeAreaUI(Rect source) : SafeAreaContainerUI
{
    public override void ApplySafeArea()
    {
        var checker = ResolutionChangeChecker.Instance;
        var edge = source.Pivot.X == 0 ? checker.CurrentSafeArea.Min.X : checker.CurrentSafeArea.Max.X;
        Object.Rect!.Width = checker.CurrentReferenceResolution.Length() * edge / App.Screen.Size.X + source.Width;
    }
}
