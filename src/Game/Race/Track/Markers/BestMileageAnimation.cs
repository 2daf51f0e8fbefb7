using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The star at the record: it hovers until the rover passes, and then celebrates and flies away.</summary>
public sealed class BestMileageAnimation(GroundedTrackPointer pointer) : Component
{
    public const string Drawing = "marker_record";

    /// <summary>Behind all that harms a rover: it stands where the last one ended.</summary>
    public const string Layer = DrawOrder.Decor;

    /// <summary>Of its ribbon; behind signs.</summary>
    const int Rank = -5;

    /// <summary>Metres above its object, where the arrow's tip is.</summary>
    const float StarHeight = 1.7f;

    const float TriggerHeight = 60;

    static readonly Color greyColor = Color.Hex("#C9D3DE"), yellowColor = Color.Hex("#FFC62E");

    readonly List<Sequence> sequences = [];
    SpriteRenderer star = null!, whiteStar = null!, arrow = null!;
    WorldText mileageText = null!;
    WorldText[] recordTitle = [];
    bool isActive;

    public void ResetAnimation()
    {
        isActive = false;
        foreach (var letter in recordTitle)
        {
            letter.Color = greyColor;
            letter.Object.LocalScale = Vector2.One;
        }
        mileageText.Text = $"{(int)pointer.PointerPosition.X}m";
        mileageText.Color = Color.White.WithAlpha(0.65f);
        star.Color = arrow.Color = pointer.Look.Color = Color.White;
        whiteStar.Color = Color.White.WithAlpha(0);
        star.Object.LocalScale = whiteStar.Object.LocalScale = Vector2.One;
        star.Object.LocalRotation = 0;
        Idle();
    }

    public void Idle()
    {
        KillAllAnimations();
        Begin().Append(Object.TweenPositionY(Object.Position.Y + 0.5f, 0.75f)).Looped(yoyo: true);
    }

    public void Cross()
    {
        const float Burst = 0.35f, Leave = 0.75f, LetterDelay = 0.05f, Rise = 5;
        isActive = true;
        KillAllAnimations();
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, AudioClipsEnum.NewRecord);
        mileageText.Color = Color.White.WithAlpha(0);
        var cross = Begin()
            .Insert(0, star.Object.TweenRotationBy(-360, 0.3f))
            .Insert(0, star.Object.TweenScale(1.5f, 0.25f))
            .Insert(0, whiteStar.TweenAlpha(1, 0.25f).Eased(Ease.InQuart))
            .Insert(0.3, star.Object.TweenScale(1, 0.05f))
            .Insert(0.3, mileageText.TweenAlpha(1, 0.05f))
            .Insert(Burst, whiteStar.Object.TweenScale(2.5f, Burst))
            .Insert(Burst, whiteStar.TweenAlpha(0, Burst))
            .Insert(Burst, () =>
            {
                foreach (var (index, letter) in recordTitle.Index()) LetterBlink(letter, index * LetterDelay);
            })
            .Insert(Leave, Object.TweenPositionY(Object.Position.Y + Rise, Leave).Eased(Ease.OutCubic));
        foreach (var picture in (Renderer[])[.. recordTitle, mileageText, star, arrow, pointer.Look])
            cross.Insert(Leave, picture.TweenAlpha(0, Leave).Eased(Ease.OutCubic));
    }

    public void KillAllAnimations()
    {
        foreach (var sequence in sequences) sequence.Kill();
        sequences.Clear();
    }

    protected override void OnCreated()
    {
        const float LetterTurn = 17, TitleRadius = 1.3f;
        var middle = new Vector2(0, StarHeight);
        pointer.Look.SortingOrder += Rank;
        arrow = Object.AddWorldPicture($"{Drawing}#arrow", Layer, Rank + 1);
        star = Object.AddWorldPicture($"{Drawing}#star", Layer, Rank + 2);
        Object.Add(new LightMaterialSelector(star));
        whiteStar = star.Object.AddWorldPicture($"{Drawing}#white", Layer, Rank + 3);
        arrow.Object.LocalPosition = star.Object.LocalPosition = pointer.Look.Object.LocalPosition = middle;
        mileageText = AddText("", Texts.Button.Dark with { Size = 40 }, middle, 0);
        var title = TextPresets.GetLocalization(InGameText.RECORD_MARKER_TITLE);
        recordTitle = [.. title.Select((letter, index) =>
        {
            var turn = ((title.Length - 1) / 2f - index) * LetterTurn;
            return AddText($"{letter}", Texts.Button with { Size = 58, Color = Color.White },
                middle + Angle.Direction(90 + turn) * TitleRadius, turn);
        })];
        Object.Add(new BoxCollider { Size = new(0.2f, TriggerHeight), Offset = new(0, TriggerHeight / 2 - 5), IsTrigger = true })
            .TriggerEntered += OnTriggerEntered;
    }

    protected override void OnDisabled() => KillAllAnimations();

    /// <summary>Leaves the alpha alone, as the last letters already fade while they blink.</summary>
    void LetterBlink(WorldText letter, float delay)
    {
        const float Seconds = 0.2f;
        Begin()
            .Insert(delay, Tween.Value(1.35f, 1, Seconds, size => letter.Object.LocalScale = new(size)).Eased(Ease.OutCubic))
            .Insert(delay, Tween.Value(Color.White, yellowColor, Seconds, color => letter.Color = color.WithAlpha(letter.Color.A))
                .Eased(Ease.OutCubic));
    }

    Sequence Begin()
    {
        sequences.Add(new Sequence().BoundTo(this));
        return sequences[^1];
    }

    WorldText AddText(string text, TextStyle style, Vector2 place, float turn) =>
        new SceneObject("Text", Object) { LocalPosition = place, LocalRotation = turn }.Add(new WorldText
        {
            Text = text, Style = style with { Wraps = false, Shrinks = false }, SortingLayer = Layer, SortingOrder = star.SortingOrder + 2,
        });

    /// <summary>Ghosts have no parts that race.</summary>
    void OnTriggerEntered(Collider other)
    {
        if (!isActive && other.Object.IsRoverAndHero() && other.Object.GetAbove<RoverPhysicsElement>() is not null) Cross();
    }
}
