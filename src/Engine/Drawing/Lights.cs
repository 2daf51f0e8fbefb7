using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// The lights that are on. Each camera draws them into a texture of half its size, which is then laid over the lit layers.
/// Its middle grey leaves colours as they are.
/// </summary>
sealed class Lights
{
    readonly List<Light> lights = [];

    readonly Shader glow = new("light", """
        void main()
        {
            float way = length(uv), near = max(1.0 - way, 0.0);
            float turn = degrees(acos(clamp(uv.x / max(way, 0.0001), -1.0, 1.0)));
            float cone = 1.0 - smoothstep(fx.y * 0.7, fx.y, turn);
            gl_FragColor = vec4(tint.rgb * fx.x * 0.5 * near * near * cone, 0.0);
        }
        """);

    readonly Shader overlay = new("lit", "void main() { gl_FragColor = picture(); }") { IsLight = true };

    /// <summary>How a light is drawn into the texture.</summary>
    public DrawState Shining => new(null, Shader: glow);

    /// <summary>How the texture is laid over the world.</summary>
    public DrawState Laying(Texture texture) => new(texture, Order: int.MaxValue, Shader: overlay);

    public void Add(Light light) => lights.Add(light);

    public void Remove(Light light) => lights.Remove(light);

    /// <summary>Draws what the camera's world is lit with; returns nothing when that would change no colour.</summary>
    public Texture? Draw(DrawList list, Camera camera, in Eye eye)
    {
        var everywhere = new Vector3();
        var hasGlobal = false;
        var hasPoint = false;
        foreach (var light in lights)
        {
            if (!eye.Layers.Includes(light.Object.Layer)) continue;
            if (light.Radius is { } radius)
            {
                if (light.Intensity <= 0 || !eye.Sees(light, Bounds.Around(light.Object.Position, new(radius * 2)))) continue;
                Add(list, light, radius);
                hasPoint = true;
            }
            else
            {
                everywhere += new Vector3(light.Color.R, light.Color.G, light.Color.B) * light.Intensity;
                hasGlobal = true;
            }
        }
        if (!hasGlobal) everywhere = Vector3.One;
        if (!hasPoint && everywhere == Vector3.One) return null;
        everywhere /= 2;

        var texture = camera.LightTexture();
        list.EndPass(camera.ToClip, new(texture.Width, texture.Height), texture, new Color(everywhere.X, everywhere.Y, everywhere.Z));
        return texture;
    }

    /// <summary>Lays the light over all layers that it reaches.</summary>
    public void Lay(DrawList list, Texture texture, Camera camera)
    {
        var layers = App.Drawing.SortingLayers;
        var last = layers.LastLit is { } name ? layers.IndexOf(name) : layers.Names.Count;
        var quad = list.Quads(Laying(texture) with { Layer = last });
        Quad.Fill(quad, Camera.ClipSpace, camera.FromClip, Vector2.Zero, Vector2.One, Vertex.Pack(Color.White));
    }

    void Add(DrawList list, Light light, float radius)
    {
        const float AllAround = 360;
        var halfSpread = light.Spread >= AllAround ? AllAround : light.Spread / 2;
        var toWorld = Matrix3x2.CreateRotation(Angle.ToRadians(light.Object.Rotation));
        toWorld.Translation = light.Object.Position;
        var (left, top) = halfSpread < 90 ? (0, Angle.Direction(halfSpread).Y) : (-1, 1);
        var area = new Bounds(new Vector2(left, -top) * radius, new Vector2(1, top) * radius);
        Quad.Fill(
            list.Quads(Shining), area, toWorld, new(left, top), new(1, -top), Vertex.Pack(light.Color), new(light.Intensity, halfSpread));
    }
}
