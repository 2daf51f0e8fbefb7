using System.Globalization;
using System.Text;

namespace Dunetrekka.Game;

/// <summary>
/// A piece of a rover that a recording follows, and the same piece of its ghost. It writes its state as a frame such as
/// "x800;y450;r0;s0;", and plays a row of such frames.
/// </summary>
public class RoverShadowBaseItem : Component
{
    public const string PREF_X_COORD = "x", PREF_Y_COORD = "y", PREF_ROTATION = "r", PREF_STATE = "s";

    readonly Samples x = new(), y = new(), rotation = new();
    readonly List<ShadowParam> pairs = [];
    int? brokenAt;

    /// <summary>The part that it belongs to, unless it is the part itself.</summary>
    public SceneObject? Parent { get; init; }

    public bool IsCockpit { get; set; }

    /// <summary>Unique within a rover.</summary>
    public string ItemName => Parent is null ? Object.Name : $"{Parent.Name}+{Object.Name}";

    public string TakeFrame => ParamsToString(TakeParams(), new()).ToString();

    /// <summary>How many frames it has to play.</summary>
    public int RecordCount { get; private set; }

    protected bool IsOnBrokenLayer => Object.Layer == LayerPresets.BrokenRoverPhysicParts;

    /// <summary>Appends pairs to a text.</summary>
    public static StringBuilder ParamsToString(List<ShadowParam> pairs, StringBuilder text)
    {
        foreach (var (key, value, second) in pairs)
        {
            Append(key, value);
            if (second is { } other) Append(key, other);
            text.Append(';');
        }
        return text;

        void Append(string key, int number)
        {
            // Interpolation would box each number until the runtime has optimised it.
            Span<char> digits = stackalloc char[11];
            number.TryFormat(digits, out var length, provider: CultureInfo.InvariantCulture);
            text.Append(key).Append(digits[..length]);
        }
    }

    /// <summary>The pairs that describe the piece now, in a list that the next call fills anew.</summary>
    public virtual List<ShadowParam> TakeParams()
    {
        pairs.Clear();
        pairs.Add(new(PREF_X_COORD, FloatRounding.ToIntFromFloat(Object.LocalPosition.X)));
        pairs.Add(new(PREF_Y_COORD, FloatRounding.ToIntFromFloat(Object.LocalPosition.Y)));
        pairs.Add(new(PREF_ROTATION, (int)Angle.Positive(Object.LocalRotation)));
        pairs.Add(new(PREF_STATE, IsOnBrokenLayer && !IsCockpit ? 1 : 0));
        return pairs;
    }

    /// <summary>Adds a frame to those that the piece plays. Throws if the frame is of no use.</summary>
    public void MakeSequence(string frame)
    {
        RecordCount++;
        MakeSequence(frame.Split(';'));
    }

    /// <summary>Poses the piece on the way to a record. They count from 1, and before the first lies the pose of the design.</summary>
    public virtual void Show(int record, float share)
    {
        Object.LocalPosition = new(x.At(record, share), y.At(record, share));
        Object.LocalRotation = rotation.AngleAt(record, share);
    }

    /// <summary>Does what happens at once when a record is reached.</summary>
    public virtual void OnRecordComplete(int record)
    {
        if (record == brokenAt) Object.Active = false;
    }

    /// <summary>Called after the last record.</summary>
    public virtual void OnSequenceComplete() { }

    /// <summary>An angle in hundredths of a degree.</summary>
    protected static int Hundredths(float degrees) => FloatRounding.ToIntFromFloat(Angle.Positive(degrees));

    /// <summary>What follows a key in the first piece that begins with it.</summary>
    protected static string? ValueOf(string[] pieces, string key)
    {
        foreach (var piece in pieces)
            if (piece.StartsWith(key, StringComparison.Ordinal)) return piece[key.Length..];
        return null;
    }

    protected static float? NumberOf(string[] pieces, string key) =>
        ValueOf(pieces, key) is { } text ? FloatRounding.ToFloatFromIntStr(text) : null;

    protected virtual void MakeSequence(string[] pieces)
    {
        x.Add(Object.LocalPosition.X, NumberOf(pieces, PREF_X_COORD) ?? Object.LocalPosition.X);
        y.Add(Object.LocalPosition.Y, NumberOf(pieces, PREF_Y_COORD) ?? Object.LocalPosition.Y);
        rotation.Add(Object.LocalRotation, WholeOf(PREF_ROTATION) ?? Object.LocalRotation);
        if (WholeOf(PREF_STATE) == 1) brokenAt ??= RecordCount;

        int? WholeOf(string key) => ValueOf(pieces, key) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : null;
    }
}

/// <summary>One pair of a frame. A second number follows the key once more: "a0150a080;".</summary>
public readonly record struct ShadowParam(string Key, int Value, int? Second = null);
