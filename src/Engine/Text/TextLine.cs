namespace Dunetrekka.Engine;

/// <summary>A line of a laid-out text: its letters from first up to end, and its baseline below the text's upper edge.</summary>
readonly record struct TextLine(int First, int End, float Width, float Baseline);
