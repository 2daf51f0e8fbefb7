namespace Dunetrekka.Game;

/// <summary>Cracks that spread over a picture from where it was hit.</summary>
static class CrackShader
{
    /// <summary>
    /// Its values: the picture's place in its texture; its lower left corner and size in metres; the hit and a turn in degrees; how far
    /// it is broken and how far it has turned white, from 0 to 1.
    /// </summary>
    public const int SpriteUV = 0, Area = 1, HitPos = 2, BrokeFactorAndFill = 3;

    public static Shader Create() => new("cracks", Shader.Noise + """
        void main()
        {
            vec4 color = picture();
            vec2 place = values[1].xy + (uv - values[0].xw) / (values[0].yz - values[0].xw) * values[1].zw;
            vec2 way = place - values[2].xy;
            way += (vec2(noise(place * 5.0), noise(place * 5.0 + 17.0)) - 0.5) * 0.3 * min(length(way), 1.0);
            float far = length(way), reach = sqrt(clamp(values[3].x, 0.0, 1.0)) * values[1].w * 0.8;

            // Rays of unequal length that grow thinner, and here and there a piece of a ring between two of them.
            const float rays = 11.0;
            float turn = fract(atan(way.y, way.x) / 6.2832 + values[2].z / 360.0) * rays;
            float left = 1.0 - far / max(reach * mix(0.6, 1.0, hash(vec2(floor(turn), 3.0))), 0.001);
            float toRay = abs(fract(turn) - 0.5) * 6.2832 / rays * far;
            float wedge = mod(floor(turn + 0.5), rays), ring = far / 0.55 + hash(vec2(wedge, 7.0));
            float toRing = far > reach * 0.6 || hash(vec2(wedge, floor(ring))) < 0.45 ? 1.0 : abs(fract(ring) - 0.5) * 0.55;
            float width = left > 0.0 ? 0.008 + 0.022 * left : -1.0, line = min(toRay, toRing);

            float paint = smoothstep(0.15, 0.3, dot(color.rgb, vec3(0.3, 0.59, 0.11)) / max(color.a, 0.01));
            color.rgb = mix(color.rgb, vec3(color.a), paint * 0.8 * (1.0 - smoothstep(width + 0.015, width + 0.035, line)));
            color.rgb = mix(color.rgb, vec3(0.13, 0.24, 0.47) * color.a, paint * (1.0 - smoothstep(width - 0.008, width + 0.008, line)));
            gl_FragColor = vec4(mix(color.rgb, vec3(color.a), values[3].y), color.a) * tint;
        }
        """, valueCount: 4);
}
