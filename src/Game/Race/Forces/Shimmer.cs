using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Shows a weightless box: a veil with a bright, wavering rim, in which rings of light rise and motes drift.</summary>
sealed class Shimmer(Vector2 size) : Component, IBeforeDraw
{
    /// <summary>Before the plants, and behind the ground and the rock that cut it to shape.</summary>
    const int SortingOrder = 50;

    public static readonly Shader Veil = new("shimmer", """
        void main()
        {
            vec2 size = values[0].xy, place = uv * size;
            float time = values[0].z;
            vec2 toRim = min(place, size - place) - 0.12 - 0.08 * sin(place.yx * 2.2 - time * 3.0);
            float depth = min(toRim.x, toRim.y);
            float band = smoothstep(0.86, 0.92, sin(place.y * 2.0 + sin(place.x * 0.9 + time) * 1.2 - time * 2.0));
            float rim = 1.0 - smoothstep(0.08, 0.12, depth), halo = 1.0 - smoothstep(0.0, 1.2, depth);
            float alpha = (0.2 + 0.1 * band + 0.25 * halo + 0.4 * rim) * smoothstep(-0.02, 0.02, depth);
            gl_FragColor = vec4(mix(vec3(0.45, 0.95, 0.9), vec3(0.9, 1.0, 1.0), max(rim, band * 0.6)), 1.0) * alpha;
        }
        """, valueCount: 1);

    readonly Shader veil = Veil.Copy();

    public void BeforeDraw() => veil.Values[0] = new(size, (float)(App.Time.Now % Math.Tau), 0);

    protected override void OnCreated()
    {
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)];
        var picture = new SceneObject("Shimmer", Object);
        var mesh = picture.Add(new MeshRenderer { Shader = veil, SortingLayer = DrawOrder.Decor, SortingOrder = SortingOrder });
        mesh.SetShape([.. corners.Select(corner => (corner - new Vector2(0.5f)) * size)], corners, Strip.Triangles(corners.Length));
        picture.Add(new LightMaterialSelector(mesh) { Color = Color.Hex("#8CD8C0") });
        picture.Add(new ParticleSystem(ParticleEffects.Motes(size.X, size.Y))).Play();
    }
}
