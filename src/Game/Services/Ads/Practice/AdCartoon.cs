using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Five silent seconds for something that doesn't exist: a question, a little scene, and the product with its slogan.</summary>
/// <param name="planet">The folder of its landscape.</param>
public abstract class AdCartoon(string planet, string groundColor, ServiceText question, ServiceText name, ServiceText slogan) : Component
{
    public const int Count = 3;

    /// <summary>When the product is named.</summary>
    protected const float Punchline = 2.6f;

    const float GroundHeight = 300, SetScale = 1.5f;

    Rect set = null!;

    /// <summary>Makes the cartoon for an ad's number; they take turns.</summary>
    public static AdCartoon Make(int number) => (number % Count) switch
    {
        0 => new CactusCushionAd(),
        1 => new PenguinPostAd(),
        _ => new SquareWheelsAd(),
    };

    /// <summary>Puts the actors on the set, and their moves into the film.</summary>
    protected abstract void Direct(Sequence film);

    /// <summary>A picture that stands with its foot at a place; the middle of the ground is zero.</summary>
    protected Image Put(string art, Vector2 place, float scale = 1, Component? on = null)
    {
        var sprite = App.Assets.Sprite(art);
        return (on ?? set).AddImage(art, sprite).Pin(At.Bottom, place, sprite.Size * scale);
    }

    /// <summary>Holds pictures that move together.</summary>
    protected Rect PutGroup(string name, Vector2 place) => set.AddRect(name).Pin(At.Bottom, place, Vector2.Zero);

    /// <summary>Stars that flash up at a blow.</summary>
    protected Tween Bonk(Vector2 place)
    {
        var stars = Put("effects/bonk", place).Object;
        stars.LocalScale = Vector2.Zero;
        return new Sequence().Append(stars.TweenScale(1.2f, 0.1f)).AppendInterval(0.12f).Append(stars.TweenScale(0, 0.1f));
    }

    protected override void OnCreated()
    {
        this.AddRect("Air").Stretch(new(0, 0, 0, GroundHeight))
            .AddImage("Sky", App.Assets.Sprite($"world/{planet}/sky")).Object.Add<ContentAspectRatioFitter>();
        foreach (var layer in new[] { "layer1", "layer3" })
            this.AddImage(layer, App.Assets.Sprite($"world/{planet}/{layer}")).Pin(At.Bottom, new(0, 60));
        this.AddColor("Ground", Color.Hex(groundColor)).Dock(Edge.Bottom, GroundHeight)
            .AddColor("Edge", Colors.DarkText).Dock(Edge.Top, 8);
        set = this.AddRect("Set").Pin(At.Bottom, new(0, GroundHeight - 12), Vector2.Zero);
        set.Object.LocalScale = new(SetScale);

        var film = new Sequence().InRealTime().BoundTo(this);
        Direct(film);

        var stage = this.AddChild<Stage>("Stage");
        var asked = stage.AddLabel("Question", Words(question), Texts.Title with { Size = 92 }).Pin(At.Top, new(0, -190), new(1500, 150));
        var product = stage.AddColumn("Product", 12).Pin(At.Top, new(0, -150));
        product.AddLabel("Name", Words(name), Texts.HeroButton with { Color = Colors.Reward }).Sized(1500, 140);
        product.AddLabel("Slogan", Words(slogan), Texts.Title).Sized(1500, 90);
        product.Object.LocalScale = Vector2.Zero;
        film.Insert(Punchline - 0.2f, asked.Object.TweenScale(0, 0.2f));
        film.Insert(Punchline, product.Object.TweenScale(1, 0.35f).Eased(Ease.OutBack));
    }

    static string Words(ServiceText text) => TextPresets.GetEnumValueLocalization(text);
}
