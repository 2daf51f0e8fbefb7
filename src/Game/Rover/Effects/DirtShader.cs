namespace Dunetrekka.Game;

/// <summary>Paints mud, acid and frost on a part. Its further texture is the mask of what a fluid has touched.</summary>
static class DirtShader
{
    /// <summary>The picture's left, right, upper and lower edge in its texture.</summary>
    public const int SpriteUV = 0;

    /// <summary>The colours of stains, clear until there is a mask, and of their rims.</summary>
    public const int FluidColor = 1, FluidColorOutline = 2;

    /// <summary>Frost and acid from 0 to 1, and the acid's place in metres from the middle.</summary>
    public const int PowersAndHitPos = 3;

    /// <summary>The picture's metres, and a number that makes the stains differ.</summary>
    public const int SizeAndKind = 4;

    public static Shader Make() => new("dirt", Shader.Noise + """
        void main()
        {
            vec4 color = picture() * tint;
            vec2 place = (uv - values[0].xw) / (values[0].yz - values[0].xw);
            vec2 size = values[4].xy, metres = place * size;
            float grain = noise(metres * 3.2 + values[4].z) * 0.65 + noise(metres * 7.0 + values[4].z) * 0.35;
            // Dark lines stay, so that the drawing can still be read.
            float light = dot(color.rgb, vec3(0.3, 0.59, 0.11)) / max(color.a, 0.01);
            float paint = smoothstep(0.13, 0.22, light);

            // More stays low on the part, and the drawing's light and shade show through.
            vec2 splash = vec2(noise(metres * 4.0) - 0.5, noise(metres * 5.0 + 9.0) - 0.5) * 0.35 / size;
            float wet = texture2D(texture1, vec2(place.x, 1.0 - place.y) + splash).a * values[1].a;
            float stain = wet * (grain + 0.16 * (1.0 - place.y)) - 0.5;
            vec3 fluid = mix(values[2].rgb, values[1].rgb, smoothstep(0.03, 0.05, stain)) * (1.2 + light * 0.7);
            color.rgb = mix(color.rgb, fluid * color.a, smoothstep(0.0, 0.015, stain) * paint * 0.92);

            float burn = values[3].y * 0.5 + grain * 0.6 - 0.42 - length(metres - size * 0.5 - values[3].zw);
            vec3 acid = mix(vec3(0.45, 0.63, 0.17), vec3(0.85, 0.97, 0.56), smoothstep(0.06, 0.1, burn));
            color.rgb = mix(color.rgb, acid * color.a, smoothstep(0.0, 0.03, burn) * paint * step(0.001, values[3].y));

            vec2 rim = min(metres, size - metres);
            float frost = values[3].x * 1.15 - min(rim.x, rim.y) * 1.1 - grain * 0.8 + 0.1;
            vec3 ice = mix(vec3(0.53, 0.81, 0.95), vec3(0.9, 0.98, 1.0), smoothstep(0.05, 0.08, frost));
            color.rgb = mix(color.rgb, ice * color.a, smoothstep(0.0, 0.03, frost) * mix(0.1, 0.72, paint) * step(0.001, values[3].x));

            color.rgb = mix(color.rgb, vec3(color.a), fx.x);
            gl_FragColor = vec4(color.rgb * (1.0 + fx.w), color.a * (1.0 - fx.w));
        }
        """, valueCount: 5, textureCount: 1);
}
