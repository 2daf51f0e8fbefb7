namespace Dunetrekka.Engine;

/// <summary>The shader of everything ordinary.</summary>
static class SpriteShader
{
    /// <summary>Code for batches without effects, which are most: it is several times quicker without a graphics card.</summary>
    public const string PlainCode = "void main() { gl_FragColor = picture() * tint; }";

    /// <summary>Code for batches with effects, whose values every vertex carries.</summary>
    public const string EffectsCode = Shader.Noise + """
        void main()
        {
            vec4 texel = picture();
            vec4 color = texel * tint;
            float flash = fx.x, grey = fx.y, dissolve = fx.z, glow = fx.w;

            color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), grey);
            color.rgb = mix(color.rgb, vec3(texel.a * max(tint.a, max(tint.r, max(tint.g, tint.b)))), flash);
            if (dissolve > 0.0)
            {
                float grain = noise(uv * textureSize / 9.0) * 0.7 + noise(uv * textureSize / 3.0) * 0.3;
                float left = smoothstep(0.15, 0.85, grain) - mix(-0.2, 1.05, dissolve);
                color.rgb = mix(vec3(1.0, 0.9, 0.5) * color.a, color.rgb, smoothstep(0.05, 0.2, left));
                color *= smoothstep(-0.05, 0.05, left);
            }
            if (color == vec4(0.0)) discard; // clear pixels don't belong to the shape of a mask
            gl_FragColor = vec4(color.rgb * (1.0 + glow), color.a * (1.0 - glow));
        }
        """;
}
