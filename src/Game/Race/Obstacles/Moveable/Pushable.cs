using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What a kind of thing to push is like.</summary>
/// <param name="Size">Metres, as it is drawn.</param>
/// <param name="Mass">Kilograms at that size.</param>
public sealed record Pushable(Vector2 Size, float Mass, float Friction, bool IsRound = false, float Hardness = 1)
{
    public static Pushable Of(PushableKind kind) => kind switch
    {
        PushableKind.Log => new(new(0.8f), Mass: 12, Friction: 0.4f, IsRound: true),
        PushableKind.Boulder => new(new(1.2f, 1), Mass: 25, Friction: 0.5f),
        PushableKind.Gift => new(new(0.8f), Mass: 3, Friction: 0.3f, Hardness: 0.25f),
        PushableKind.Cart => new(new(2, 1.6f), Mass: 50, Friction: 0.002f),
        PushableKind.Puffball => new(new(0.7f), Mass: 2, Friction: 0.3f, IsRound: true),
        _ => new(new(3, 1.2f), Mass: 60, Friction: 0.1f, Hardness: 0.6f),
    };
}

/// <summary>What may lie in the way.</summary>
public enum PushableKind { Log, Boulder, Gift, Cart, Puffball, IceBlock }
