namespace Dunetrekka.Game;

/// <summary>How parts look in the constructor. Copy a look to give a part values of its own.</summary>
public sealed class MaterialHelper
{
    /// <summary>A part that the cockpit can't reach: pale and hatched.</summary>
    public Shader RoverDisconnectedPart { get; } = new(nameof(RoverDisconnectedPart), """
        void main()
        {
            vec4 color = picture() * tint;
            float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
            float hatch = smoothstep(0.4, 0.5, abs(fract((gl_FragCoord.x + gl_FragCoord.y) / 18.0) - 0.5) * 2.0);
            gl_FragColor = vec4(mix(color.rgb, vec3(grey), 0.85), color.a) * mix(0.45, 0.75, hatch);
        }
        """);

    /// <summary>Its first value turns a part red while it overlaps another, from 0 to 1.</summary>
    public Shader RoverConstructorPart { get; } = new(nameof(RoverConstructorPart), """
        void main()
        {
            vec4 color = picture() * tint;
            gl_FragColor = vec4(mix(color.rgb, color.a * vec3(1.0, 0.12, 0.12), values[0].x * 0.55), color.a);
        }
        """, valueCount: 1);
}
