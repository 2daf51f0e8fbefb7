using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Turns sad when the rover knocks it, and then bursts.</summary>
/// <param name="size">Its width in metres.</param>
/// <param name="isRound">Lets it roll; flat ones can be stacked.</param>
public sealed class PumpkinTrackObstacle(float size, bool isRound) : MoveableObst, IContactListener
{
    /// <summary>The height of a flat one, for each metre of its width.</summary>
    public const float Flatness = 0.75f;

    const float SadShare = 0.5f, SkinFade = 0.3f, FaceFade = 0.8f, Afterglow = 0.2f;

    /// <summary>Kilograms at a width of a metre.</summary>
    const float Mass = 5;

    const float ShellHardness = 0.35f;

    static readonly Vector2 drawnSize = new(1.6f, 1.16f);

    SpriteRenderer skin = null!, faceFun = null!, faceSad = null!;
    Collider collider = null!;
    SceneObject onMinimap = null!;
    ParticleSystem pulp = null!, stem = null!, shell = null!;
    Light light = null!;
    Sequence? fade;

    public float MaxHealth { get; init; } = 3;

    public float Health { get; private set; }

    public void OnContactBegan(Contact contact)
    {
        if (contact.OtherObject.GetAbove<RoverPhysicsElement>() is null) return;
        Health -= contact.RelativeVelocity.Length();
        if (Health <= 0) Kill();
        else if (Health <= MaxHealth * SadShare) ShowFace(isSad: true);
    }

    public void Kill()
    {
        fade = new Sequence()
            .Append(skin.TweenAlpha(0, SkinFade).Eased(Ease.InOutElastic))
            .Join(faceFun.TweenAlpha(0, FaceFade).Eased(Ease.InExpo)).Join(faceSad.TweenAlpha(0, FaceFade).Eased(Ease.InExpo))
            .Insert(Afterglow, () => light.Enabled = false)
            .BoundTo(this);
        pulp.Emit(14);
        stem.Emit(1);
        shell.Emit(3);
        Body.Simulated = collider.Enabled = onMinimap.Active = false;
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.PumpkingSmash);
    }

    public override void SetDefaultState()
    {
        fade?.Kill();
        Health = MaxHealth;
        skin.Color = faceFun.Color = faceSad.Color = Color.White;
        Body.Simulated = collider.Enabled = onMinimap.Active = light.Enabled = true;
        ShowFace(isSad: false);
        base.SetDefaultState();
    }

    protected override void OnCreated()
    {
        var extent = new Vector2(size, isRound ? size : size * Flatness);
        base.OnCreated();
        Body.Mass = Mass * size * size;
        Rolls = isRound;
        Hardness = ShellHardness;
        collider = isRound ? Object.Add(new CircleCollider { Radius = size / 2 }) : AddBevelledBox(extent, bevel: size * 0.15f);
        skin = AddPicture("skin", 0);
        faceFun = AddPicture("happy", 1);
        faceSad = AddPicture("sad", 1);
        onMinimap = new SceneObject("Shape", Object);
        onMinimap.ShowOnMinimap(MinimapShapeKind.Obstacle, Bounds.Around(default, extent));
        light = Object.Add(new Light { Color = Color.Hex("#FFB454"), Intensity = 0.35f, Radius = size * 2.2f });

        var flying = ParticleEffects.Chips("#FFFFFF") with
        {
            Shape = EmitterShape.Circle(size / 3),
            Speed = (3, 6),
            Lifetime = (0.6f, 1),
            MaxCount = 4,
        };
        pulp = Object.Add(new ParticleSystem(ParticleEffects.Splash("#FF8A1F", "#FFC27A", "#FFD447") with { Shape = flying.Shape, MaxCount = 14 }));
        stem = Object.Add(new ParticleSystem(flying with { Sprites = [WorldPictures.Sprite("pumpkin_bits#stem")], Size = size * 0.55f }));
        shell = Object.Add(new ParticleSystem(flying with { Sprites = [WorldPictures.Sprite("pumpkin_bits#shell")], Size = size * 0.6f }));
        SetDefaultState();

        SpriteRenderer AddPicture(string group, int order)
        {
            var picture = Object.AddWorldPicture($"pumpkin#{group}", DrawOrder.Objects, order);
            picture.Object.LocalScale = extent / drawnSize;
            return picture;
        }
    }

    void ShowFace(bool isSad)
    {
        faceFun.Object.Active = !isSad;
        faceSad.Object.Active = isSad;
    }
}
