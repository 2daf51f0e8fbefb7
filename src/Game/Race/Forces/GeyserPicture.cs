using System.Numerics;
using static Dunetrekka.Game.GeyserObst.GeyserStates;

namespace Dunetrekka.Game;

/// <summary>A geyser as it is seen: a row of jets as wide as its pillar, which follow that up, with their bubbles, foam and spray.</summary>
sealed class GeyserPicture(GeyserThing values, SceneObject pillar) : Component, IBeforeDraw
{
    /// <summary>Metres of the drawing: up to the top of its head, and of its column.</summary>
    const float DrawnHeight = 4.6f, DrawnColumn = 3.7f;

    const float JetSpacing = 1.35f;

    /// <summary>Metres behind the rover from which its foam and spray are saved.</summary>
    const float OutOfSight = 40;

    /// <summary>Light, base and dark of the fluid, then of the vent, in the order of <see cref="GeyserFluid"/>. Water is drawn.</summary>
    static readonly string[][] Tones =
    [
        ["#E6FDFF", "#7FD9F5", "#3FA3DC", "#CDBDC2", "#9B8794", "#675A74"],
        ["#FFFFFF", "#EEF3F6", "#BFD0DC", "#F08A66", "#C8503A", "#8A3030"],
        ["#F0FF9E", "#B9E836", "#7FB522", "#C78CA8", "#8F5586", "#5A2F5E"],
    ];

    readonly List<(SpriteRenderer Vent, SceneObject Jet, SceneObject Column, SceneObject Head)> jets = [];
    ParticleSystem bubbling = null!, foam = null!, sprayTop = null!, sprayBottom = null!, foamBottom = null!;
    GeyserObst.GeyserStates state;

    /// <summary>How much of the jets is left, from 1 to 0.</summary>
    public float AlphaClip { get; set; }

    public SpriteRenderer MiddleVent => jets[jets.Count / 2].Vent;

    public void Show(GeyserObst.GeyserStates newState)
    {
        state = newState;
        var isLeftBehind = RoverBlackBox.Instance?.CockpitPosition.Value.X > Object.Position.X + OutOfSight;
        Run(bubbling, state is Prepare);
        Run(foamBottom, state is Overshoot or Active);
        foreach (var system in (ReadOnlySpan<ParticleSystem>)[foam, sprayTop, sprayBottom]) Run(system, state is Prepare or Overshoot or Active);
        foreach (var jet in jets)
        {
            jet.Jet.Active = state is Overshoot or Active or Cooldown;
            jet.Vent.Object.LocalScale = Vector2.One;
        }

        void Run(ParticleSystem system, bool plays)
        {
            if (plays && !isLeftBehind) system.Play();
            else system.Stop();
        }
    }

    public void BeforeDraw()
    {
        if (state == Sleep) return;
        for (var i = 0; i < jets.Count; i++)
        {
            var (vent, _, column, head) = jets[i];
            if (state == Prepare) vent.Object.LocalScale = new(1 - Swing(34, i) * 0.04f, 1.15f + Swing(34, i) * 0.15f);
            var top = (values.Height + pillar.LocalPosition.Y) * (0.6f + 0.4f * AlphaClip) + Swing(9, i) * 0.14f;
            var neck = MathF.Max(top - (DrawnHeight - DrawnColumn), 0);
            column.LocalScale = new(AlphaClip * (1.15f + Swing(23, i) * 0.07f), neck / DrawnColumn);
            head.LocalScale = new(AlphaClip * (1.05f + Swing(17, i) * 0.05f));
            head.LocalPosition = new(0, neck - DrawnColumn * head.LocalScale.Y);
        }

        static float Swing(float speed, int jet) => (float)Math.Sin(App.Time.Now * speed + jet * 2.4);
    }

    protected override void OnCreated()
    {
        var tones = Tones[(int)values.Fluid];
        var palette = Palette.Swapping($"geyser {values.Fluid}", Tones[0], tones);
        var count = (int)MathF.Max(MathF.Round(values.Width / JetSpacing), 1);
        for (var i = 0; i < count; i++)
        {
            var foot = new SceneObject("Foot", Object) { LocalPosition = new(values.Width * ((i + 0.5f) / count - 0.5f), 0) };
            var jet = new SceneObject("Jet", foot) { LocalRotation = -values.Lean };
            jets.Add((Add(foot, "vent", 6), jet, Add(jet, "column", 0).Object, Add(jet, "head", 1 + i % 2).Object));
            Add(jet, "foam", 5);
        }

        var width = values.Width * (1 - 0.5f / count);
        var top = new Vector2(0, values.Height);
        bubbling = Emit(Object, default, ParticleEffects.GeyserBubbles(width, tones[0]));
        foamBottom = Emit(Object, default, ParticleEffects.GeyserFoam(width, tones[0], tones[1]));
        foam = Emit(pillar, top, ParticleEffects.GeyserFoam(width, tones[0], tones[1]));
        sprayBottom = Emit(Object, default, Spray());
        sprayTop = Emit(pillar, top, Spray());

        ParticleSettings Spray() => values.Fluid == GeyserFluid.Steam
            ? ParticleEffects.GeyserSteam(width, tones[0], tones[1])
            : ParticleEffects.GeyserSpray(width, tones[0], tones[1]);

        SpriteRenderer Add(SceneObject to, string group, int order) => to.AddWorldPicture($"geyser#{group}", order: order, palette: palette);

        static ParticleSystem Emit(SceneObject from, Vector2 place, ParticleSettings settings) =>
            new SceneObject("Particles", from) { LocalPosition = place }.Add(new ParticleSystem(settings));
    }
}
