namespace Dunetrekka.Game;

/// <summary>Paints mud, acid and frost on a part.</summary>
static class DirtShader
{
    /// <summary>
    /// Values: the picture's lower left corner and size in its texture; the fluid's colour and, in its alpha, a number that makes the
    /// stains differ; the colour of their rims; frost and acid power from 0 to 1 and the place of the acid as a share of the part;
    /// the part's cells. The further texture is the mask of what the fluid has touched.
    /// </summary>
    public static Shader Make() => new("dirt", Shader.Noise + """
        void main()
        {
            vec4 color = picture() * tint;
            vec2 place = (uv - values[0].xy) / values[0].zw;
            vec2 metres = place * values[4].xy;
            float grain = noise(metres * 3.2 + values[1].a) * 0.65 + noise(metres * 7.0 + values[1].a) * 0.35;
            // Dark lines stay, so that the drawing can still be read.
            float paint = smoothstep(0.12, 0.3, dot(color.rgb, vec3(0.3, 0.59, 0.11)) / max(color.a, 0.01));

            // More stays low on the part.
            vec2 splash = vec2(noise(metres * 4.0) - 0.5, noise(metres * 5.0 + 9.0) - 0.5) * 0.35 / values[4].xy;
            float wet = texture2D(texture1, vec2(place.x, 1.0 - place.y) + splash).a;
            float stain = wet * (grain + 0.16 * (1.0 - place.y)) - 0.47;
            vec3 fluid = mix(values[2].rgb, values[1].rgb, smoothstep(0.03, 0.05, stain));
            color.rgb = mix(color.rgb, fluid * color.a, smoothstep(0.0, 0.015, stain) * paint * 0.92);

            float burn = values[3].y * 0.75 + grain * 0.35 - 0.2 - length((place - values[3].zw) * values[4].xy);
            vec3 acid = mix(vec3(0.45, 0.63, 0.17), vec3(0.85, 0.97, 0.56), smoothstep(0.06, 0.1, burn));
            color.rgb = mix(color.rgb, acid * color.a, smoothstep(0.0, 0.03, burn) * paint * step(0.001, values[3].y));

            vec2 rim = min(metres, values[4].xy - metres);
            float frost = values[3].x * 1.15 - min(rim.x, rim.y) * 1.1 - grain * 0.8 + 0.1;
            vec3 ice = mix(vec3(0.53, 0.81, 0.95), vec3(0.9, 0.98, 1.0), smoothstep(0.05, 0.08, frost));
            color.rgb = mix(color.rgb, ice * color.a, smoothstep(0.0, 0.03, frost) * mix(0.1, 0.72, paint) * step(0.001, values[3].x));

            color.rgb = mix(color.rgb, vec3(color.a), fx.x);
            gl_FragColor = color;
        }
        """, valueCount: 5, textureCount: 1);
}
