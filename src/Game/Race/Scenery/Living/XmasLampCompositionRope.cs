using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A rope of coloured lamps that sags between two stands.</summary>
/// <param name="rightStand">Its foot, from that of the left one.</param>
public sealed class XmasLampCompositionRope(Vector2 rightStand) : Component
{
    const float Height = 3.6f, SagPerMetre = 0.11f, Spacing = 0.6f;

    static readonly string[] Lamps = ["red", "gold", "green", "blue"];

    protected override void OnCreated()
    {
        var count = (int)(rightStand.Length() / Spacing);
        Vector2[] knots = [.. Enumerable.Range(0, count + 1).Select(i => (float)i / count)
            .Select(share => rightStand * share + new Vector2(0, Height - 4 * share * (1 - share) * SagPerMetre * rightStand.X))];
        Object.Add(new DarkLine(knots, width: 0.05f, DrawOrder.Decor, order: 5));
        foreach (var foot in new[] { Vector2.Zero, rightStand }) Object.AddWorldPicture("lamp_stand").Object.LocalPosition = foot;
        for (var i = 1; i < count; i++)
        {
            var lamp = Object.AddWorldPicture($"rope_lamps#{Lamps[i % Lamps.Length]}").Object;
            lamp.LocalPosition = knots[i];
            lamp.LocalRotation = 14 * MathF.Sin(i * 2.4f);
        }
    }
}
