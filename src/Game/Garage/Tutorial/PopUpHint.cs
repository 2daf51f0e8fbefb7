using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The book of hints. Those that were read come first; it opens at the first that was not.</summary>
public sealed class PopUpHint : WindowUI, IUpdate
{
    const float SecondsPerFrame = 0.1f;

    /// <summary>A wheel reports many steps for one flick.</summary>
    const float WheelPause = 0.25f;

    /// <summary>So many on both sides are ready for the player to turn to.</summary>
    const int PagesAhead = 2;

    static readonly Vector2 Size = new(1560, 920), PictureSize = new(1200, 520);

    readonly List<ConstructorHintDataItem> availableHints = [];
    readonly DeafMoment wheelPause = new(WheelPause);
    Popup popup = null!;
    Button backdrop = null!;
    CustomButton previous = null!, next = null!;
    Image picture = null!, sticker = null!;
    Label info = null!;
    ShowsLate busy = null!;
    int currentHintIndex;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public override void Open(bool isForce = false)
    {
        base.Open(isForce);
        var viewed = Progress.ViewedHints.Value;
        availableHints.Clear();
        AddHints(viewed);
        var firstNew = availableHints.Count;
        AddHints(Progress.OpenedHints.Value.Except(viewed));
        if (availableHints.Count == 0) ForceClose();
        else SetHint(firstNew < availableHints.Count ? firstNew : 0);
    }

    public void Update()
    {
        var input = App.Input;
        var pages = (input.WentDown(Key.Right) ? 1 : 0) - (input.WentDown(Key.Left) ? 1 : 0);
        if (input.Scroll.Y != 0 && wheelPause.IsOver)
        {
            pages = -Math.Sign(input.Scroll.Y);
            wheelPause.Begin();
        }
        if (pages != 0 && UIManager.Instance.IsInFront(this)) Turn(pages);
    }

    protected internal override void Compose()
    {
        popup = this.AddPopup("Popup", "", Size, Close);
        backdrop = popup.AddBackdrop();
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = popup.Frame.Rect });
        var page = popup.Body.AddRect("Page").Pin(At.Top, new(0, -8), PictureSize);
        picture = page.AddImage("Picture", null).Stretch();
        picture.PreservesAspect = true;
        busy = page.AddBusySign();
        previous = page.AddRoundButton("Previous", "chevron").Pin(At.Left, new(-116, 0));
        previous.Object.GetAllBelow<Image>().Single(image => image.Sprite == previous.Icon).IsFlippedX = true;
        next = page.AddRoundButton("Next", "chevron", ButtonColor.Primary).Pin(At.Right, new(116, 0));

        var caption = popup.Body.AddRow("Caption", 32, new(40, 0, 40, 0)).OnLightPanel().Pin(At.Bottom, default, new(PictureSize.X, 184));
        sticker = caption.AddRow("Sticker").AddImage("Picture", null);
        sticker.Object.Add<ImageNativeSize>();
        info = caption.AddLabel("Info", "", Texts.Label with { Size = 42, Shrinks = false }).ShareRoom();
    }

    protected override void InitButtons()
    {
        Listen(backdrop.Clicks, Close);
        Listen(previous.Clicks, () => Turn(-1));
        Listen(next.Clicks, () => Turn(1));
    }

    void AddHints(IEnumerable<string> ids)
    {
        var catalogue = ConstructorHintsManager.Instance;
        availableHints.AddRange(catalogue.Known(ids, id => id).Select(id => catalogue.GetGameItemByID(id)));
    }

    void Turn(int pages)
    {
        var index = currentHintIndex + pages;
        if (index >= 0 && index < availableHints.Count) SetHint(index);
    }

    void SetHint(int index)
    {
        var hint = availableHints[currentHintIndex = index];
        previous.Object.Active = index > 0;
        next.Object.Active = index < availableHints.Count - 1;
        StopRoutines();
        picture.Sprite = hint.Frames.FirstOrDefault();
        picture.Enabled = picture.Sprite is not null;
        busy.Object.Active = true;
        StartRoutine(CoGIF(hint));

        popup.Title = $"{TextPresets.GetLocalization(InGameText.HINT)} {index + 1}/{availableHints.Count}";
        info.Text = TextPresets.GetLocalization(hint.ID);
        sticker.Sprite = hint.Sticker;
        sticker.Object.Parent!.Active = hint.Sticker is not null;
        Progress.ViewHint(hint.ID);
    }

    /// <summary>
    /// Has the page drawn first, then those that the player may turn to, and the rest of the film last. Its first frame stands until all
    /// are drawn, or the film would flicker.
    /// </summary>
    IEnumerator<Wait> CoGIF(ConstructorHintDataItem hint)
    {
        yield return Drawn(hint.Frames.Take(1));
        busy.Object.Active = false;
        yield return Drawn(from page in availableHints.Index()
                           let way = Math.Abs(page.Index - currentHintIndex)
                           where way is > 0 and <= PagesAhead
                           orderby way
                           from sprite in page.Item.Frames.Take(1).Append(page.Item.Sticker).OfType<Sprite>()
                           select sprite);
        Sprite[] frames = [.. hint.Frames];
        if (frames.Length < 2) yield break;
        yield return Drawn(frames);
        for (var frame = 0; ; frame = (frame + 1) % frames.Length)
        {
            picture.Sprite = frames[frame];
            yield return Wait.RealSeconds(SecondsPerFrame);
        }
    }

    static Wait Drawn(IEnumerable<Sprite> sprites)
    {
        var drawing = App.Assets.Drawing(sprites);
        return Wait.Until(() => drawing.IsCompleted);
    }
}
