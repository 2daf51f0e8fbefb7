namespace Dunetrekka.Game;

/// <summary>Lays a planet's dirt over the picture of its object.</summary>
public sealed class PlatformDirt(SpriteRenderer picture, Sprite dirtTexture, float dirtAlpha) : Component, IBeforeDraw
{
    const int SpriteUV = 0, RepeatsAndAlpha = 1;

    static readonly Shader dirt = new("platform", Shader.Noise + """
        void main()
        {
            vec4 color = picture() * tint;
            vec2 place = (uv - values[0].xw) / (values[0].yz - values[0].xw) * values[1].xy;
            // In blotches, and dark lines stay.
            float blotch = smoothstep(0.42, 0.48, noise(place * 9.0) * 0.7 + noise(place * 23.0) * 0.3);
            float paint = smoothstep(0.13, 0.22, dot(color.rgb, vec3(0.3, 0.59, 0.11)) / max(color.a, 0.01));
            color.rgb = mix(color.rgb, texture2D(texture1, place).rgb * color.a, values[1].z * blotch * paint);
            gl_FragColor = color;
        }
        """, valueCount: 2, textureCount: 1);

    /// <summary>Pictures get their pixels late, and move within their texture when the window changes.</summary>
    public void BeforeDraw()
    {
        picture.Shader!.Values[SpriteUV] = picture.Sprite!.GetAtlasedUV();
        picture.Shader.Textures[0] = dirtTexture.Texture;
    }

    protected override void OnCreated()
    {
        picture.Shader = dirt.Copy();
        picture.Shader.Values[RepeatsAndAlpha] = new(picture.Sprite!.Size / dirtTexture.Size, dirtAlpha, 0);
    }
}
