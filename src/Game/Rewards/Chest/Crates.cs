using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Puts a chest together from the groups of its drawing. Lengths are those of the drawing, from between its feet.</summary>
public static class Crates
{
    const float Crack = 140;
    static readonly Vector2 Size = new(330, 300), Feet = new(160, 10), KeyAxle = new(140, 84);

    /// <summary>Adds a chest. Its place is the ground between its feet.</summary>
    public static UIChestComponent AddCrate(this Component parent, string name, ChestType type, float scale)
    {
        var drawing = type switch
        {
            ChestType.Small => "chest_common",
            ChestType.Medium => "chest_rare",
            ChestType.Big => "chest_epic",
            _ => "chest_cards",
        };
        var root = parent.AddRect(name).Sized(0, 0);
        var whole = root.AddRect("Whole").Sized(0, 0);
        whole.Object.LocalScale = new(scale);

        var shadow = Light(whole, "Shadow", "shadow", 0, new(460, 70));
        var flash = Light(whole, "Flash", "starburst", Crack, new(900));
        var beam = Light(whole, "Beam", "beam", Crack, new(520, 440), At.Bottom);
        var glow = Light(whole, "Glow", "starburst", Crack + 40, new(560));

        var body = Joint(whole, "Body", default);
        var key = Joint(body, "Key", KeyAxle);
        Piece(key, "key", KeyAxle);
        Light(body, "Mouth", "chest_mouth", Crack - 6, new(240, 64), At.Bottom);
        var fountain = whole.AddParticles("Fountain", RewardParticles.Fountain(), 60, new(0, Crack + 20));
        Piece(body, "body", default);

        var lid = Joint(whole, "Lid", new(0, Crack));
        var trail = Light(lid, "Trail", "lid_trail", 10, new(240, 40), At.Top);
        Piece(lid, "lid", new(0, Crack));
        var pupils = Joint(lid, "Pupils", default);
        Piece(pupils, "pupils", new(0, Crack));

        var dust = whole.AddParticles("Dust", RewardParticles.Dust(), 70, new(90, 10));
        dust.AddParticles("Left", RewardParticles.Dust(), 1, new(-180 / 70f, 0)).Object.LocalScale = new(-1, 1);
        var crate = root.Object.Add(new UIChestComponent
        {
            Body = body, Lid = lid, Pupils = pupils, Key = key, CardPosition = root.AddRect("Card").Pin(At.Center, new(0, Crack * scale)),
            Shadow = Fading(shadow), Flash = Fading(flash), LidTrail = Fading(trail), JumpGlow = Fading(glow),
            JumpInnerGlow = Fading(whole.AddHalo("InnerGlow", Color.White).Pin(At.Center, new(0, Crack + 20), new(340, 200))),
            LidBlinks = [Light(body, "Crack", "chest_crack", Crack, new(420, 90))],
            InnerGlow = beam.Object.Add(new ScaleBumpAnimationUI { MaxScale = 1.1f, MaxScaleTime = 0.6f }),
            ImpactParticles = dust, BodyTrail = fountain,
            LidParticles = whole.AddParticles("Sparks", RewardParticles.Burst(18, EmitterShape.Circle(1.4f)), 80, new(0, Crack)),
        });
        crate.ResetChest();
        return crate;

        void Piece(Rect joint, string group, Vector2 jointPlace) => joint.AddImage(group, App.Assets.Sprite($"ui/chests/{drawing}#{group}"))
            .Pin(At.Center, Size / 2 - Feet - jointPlace, Size);
    }

    /// <summary>A point to turn and scale about, which rests at the anchored position 0.</summary>
    static Rect Joint(Rect parent, string name, Vector2 place) =>
        parent.AddRect(name + "Place").Pin(At.Center, place, default).AddRect(name).Sized(0, 0);

    static Image Light(Rect parent, string name, string art, float height, Vector2 size, Vector2? pivot = null)
    {
        var light = parent.AddImage(name, RewardArt.Named(art));
        light.Rect.Set(At.Center, At.Center, pivot ?? At.Center, new(0, height), size);
        return light;
    }

    static Group Fading(Image image) => image.Object.Add<Group>();
}
