namespace Dunetrekka.Game;

/// <summary>How parts look in the constructor when they don't look as usual. All parts share them, and so are drawn together.</summary>
public sealed class MaterialHelper
{
    /// <summary>A part that the cockpit can't reach: pale and hatched.</summary>
    public Shader RoverDisconnectedPart { get; } = new(nameof(RoverDisconnectedPart), """
        void main()
        {
            vec4 color = picture() * tint;
            float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
            float hatch = smoothstep(0.4, 0.5, abs(fract((gl_FragCoord.x + gl_FragCoord.y) / 18.0) - 0.5) * 2.0);
            gl_FragColor = vec4(mix(color.rgb, vec3(grey), 0.85), color.a) * mix(0.45, 0.75, hatch) * (1.0 + 2.0 * fx.x);
        }
        """);

    /// <summary>A part that overlaps another, and has to leave: red.</summary>
    public Shader RoverConstructorPart { get; } = new(nameof(RoverConstructorPart), """
        void main()
        {
            vec4 color = picture() * tint;
            float light = dot(color.rgb, vec3(0.3, 0.59, 0.11));
            vec3 red = vec3(min(0.25 * color.a + 1.5 * light, color.a), 0.45 * light, 0.4 * light);
            gl_FragColor = vec4(mix(color.rgb, red, 0.85), color.a);
        }
        """);

    /// <summary>A held part that can't stay where it is: barred in red and white, so that no eye takes it for one that can.</summary>
    public Shader RoverRefusedPart { get; } = new(nameof(RoverRefusedPart), """
        void main()
        {
            vec4 color = picture() * tint;
            float light = dot(color.rgb, vec3(0.3, 0.59, 0.11));
            float bar = smoothstep(0.44, 0.56, abs(fract((gl_FragCoord.x - gl_FragCoord.y) / 36.0) - 0.5) * 2.0);
            float shade = min(0.1 * color.a + 1.7 * light, color.a);
            gl_FragColor = vec4(mix(vec3(0.91, 0.2, 0.13), vec3(1.0, 0.95, 0.84), bar) * shade, color.a);
        }
        """);

    /// <summary>A part that is only suggested: blue light in fine lines.</summary>
    public Shader RoverHologramPart { get; } = new(nameof(RoverHologramPart), """
        void main()
        {
            vec4 color = picture() * tint;
            float ink = color.a - dot(color.rgb, vec3(0.3, 0.59, 0.11));
            float line = 0.85 + 0.15 * sin(gl_FragCoord.y * 1.3);
            gl_FragColor = mix(vec4(0.05, 0.3, 0.45, 0.4) * color.a, vec4(0.6, 0.95, 1.0, 0.9) * color.a, ink * ink) * line;
        }
        """);
}
