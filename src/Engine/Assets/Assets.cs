using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Dunetrekka.Engine;

/// <summary>What ships in the content folder: texts, and pictures that are drawn at the size the screen needs.</summary>
public sealed class Assets
{
    const float CanvasHeight = 1280;
    const float SettlingSeconds = 0.2f;
    const float MostDetail = 8;

    /// <summary>How much larger than drawn a picture may be shown before it looks soft.</summary>
    const float BearableEnlargement = 1.25f;

    /// <summary>How much of new pictures a frame takes: their way to the graphics card costs time.</summary>
    const int BytesInFrame = 2 << 20, BytesInCoveredFrame = 16 << 20;

    readonly Dictionary<PictureKey, SpriteSource> pictures = [];
    readonly Dictionary<string, JsonElement> slices = [];
    readonly List<Atlas> retired = [];
    readonly Folder content = new(App.Setup.ContentFolder);

    /// <summary>Draws pictures on half of the cores; on all of them it would hold up the frames.</summary>
    readonly TaskScheduler painters =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(2, Environment.ProcessorCount / 2)).ConcurrentScheduler;

    /// <summary>The same cores for pictures that are drawn anew. They queue up singly, so that new ones come between them.</summary>
    readonly TaskScheduler repainters;

    /// <summary>Drawn pictures that wait for their turn: those that show nothing yet, and those that are drawn anew.</summary>
    readonly Queue<DrawnPicture> newcomers = [], redrawn = [];

    (long Frame, int Bytes) arrived;

    internal Assets()
    {
        repainters =
            new ConcurrentExclusiveSchedulerPair(painters, painters.MaximumConcurrencyLevel, maxItemsPerTask: 1).ConcurrentScheduler;
        App.Screen.Resized += FollowScreen;
    }

    /// <summary>Set while a cover is on: pictures are then worth more than even frames.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Whether any picture that was asked for is still to come, or to get sharper.</summary>
    public bool IsDrawing => pictures.Values.Any(static picture => !picture.Loading.IsCompleted);

    /// <summary>What pictures show before their pixels arrive, and all there is without a screen.</summary>
    internal Texture Blank { get; } = new(1, 1) { Pixels = new byte[4] };

    internal DrawnPictures Drawn { get; } = new(Path.Combine(App.Setup.DataFolder, "cache", "pictures"));

    /// <summary>Where all pixels are kept; another one after the screen's size has changed.</summary>
    internal Atlas Atlas { get; private set; } = new();

    /// <summary>Pixels in an art unit.</summary>
    internal float Density { get; private set; } = DensityOf(App.Screen);

    /// <summary>False while somebody is changing the window's size.</summary>
    internal bool IsSettled { get; private set; } = true;

    /// <summary>A picture of content/art, for example "parts/cockpit_basic", or one group of it: "parts/cockpit_basic#front".</summary>
    /// <param name="detail">More than 1 for pictures that will be shown enlarged in the world; the interface sees to it by itself.</param>
    public Sprite Sprite(string name, Palette? palette = null, float detail = 1) => Find(name, palette, detail).Sprite;

    /// <summary>A picture that meshes and lines repeat as often as they need it.</summary>
    public Sprite Pattern(string name, Palette? palette = null, float detail = 1) => Find(name, palette, detail, isPattern: true).Sprite;

    /// <summary>Completes when all these pictures can be seen; tells the share that is ready.</summary>
    public async Task LoadAsync(IReadOnlyCollection<string> names, Action<float>? progress = null)
    {
        var loading = names.Select(name => Find(name, null, 1).Loading).ToArray();
        for (var i = 0; i < loading.Length; i++)
        {
            await loading[i];
            progress?.Invoke((i + 1f) / loading.Length);
        }
    }

    /// <summary>Completes when these sprites can be seen.</summary>
    public Task Drawing(IEnumerable<Sprite> sprites)
    {
        var wanted = sprites.ToHashSet();
        return Task.WhenAll(pictures.Values.Where(picture => wanted.Contains(picture.Sprite)).Select(picture => picture.Loading));
    }

    /// <summary>Frees the large pictures that nothing holds any more. Small ones share a few pages and stay.</summary>
    public void UnloadUnused()
    {
        // There are no pixels then, and a collection would stop all runs of the process.
        if (!App.Platform.HasScreen) return;
        var released = ReleaseLarge();
        App.Audio.MixAhead();
        GC.Collect();
        foreach (var (key, texture, reference) in released)
        {
            if (reference.TryGetTarget(out var sprite)) pictures[key].Sprite = sprite;
            else
            {
                pictures.Remove(key);
                Atlas.Remove(texture);
            }
        }
        NativeHeap.Trim();
    }

    /// <summary>Makes room for the pictures to come. That takes longer than a frame: for when a cover is on.</summary>
    public async Task Reserve()
    {
        if (!App.Platform.HasScreen || Atlas.HasEmptyPage) return;
        var atlas = Atlas;
        var page = await App.Work.Run(() => AtlasPage.MakeReady(AtlasPage.Small));
        if (atlas != Atlas) return;
        atlas.AddPage(page);
        App.Platform.Upload(page.Texture);
    }

    /// <summary>A text file, by its path in the content folder.</summary>
    public string Text(string path) => File.ReadAllText(PathOf(path));

    public bool Exists(string path) => File.Exists(PathOf(path));

    /// <summary>The paths of all files in a folder and below it, sorted; none when there is no such folder.</summary>
    public IReadOnlyList<string> List(string folder) => content.List(folder);

    internal string PathOf(string name) => content.PathOf(name);

    /// <summary>Draws a picture anew, in the background, once it is shown clearly larger than it was drawn.</summary>
    internal void KeepSharp(Sprite sprite, float pixelsPerUnit)
    {
        var detail = Math.Min(pixelsPerUnit / Density, MostDetail);
        if (detail <= sprite.Detail * BearableEnlargement) return;
        sprite.Detail = detail;
        foreach (var picture in pictures.Values)
            if (picture.Sprite == sprite) picture.Loading = DrawAsync(picture);
    }

    // A method of its own, because a caller's variables would go on holding the sprites.
    [MethodImpl(MethodImplOptions.NoInlining)]
    List<(PictureKey Key, Texture Texture, WeakReference<Sprite> Sprite)> ReleaseLarge()
    {
        var released = new List<(PictureKey, Texture, WeakReference<Sprite>)>();
        foreach (var (key, picture) in pictures)
        {
            if (!Atlas.IsAlone(picture.Sprite.Texture!)) continue;
            released.Add((key, picture.Sprite.Texture!, new(picture.Sprite)));
            picture.Sprite = null!;
        }
        return released;
    }

    SpriteSource Find(string name, Palette? palette, float detail, bool isPattern = false)
    {
        var key = new PictureKey(name, palette?.Name, detail, isPattern);
        if (pictures.TryGetValue(key, out var picture)) return picture;
        pictures.Add(key, picture = Open(name, palette, detail));
        picture.IsPattern = isPattern;
        picture.Loading = DrawAsync(picture);
        return picture;
    }

    SpriteSource Open(string name, Palette? palette, float detail)
    {
        var (path, group) = name.IndexOf('#') is var mark and >= 0 ? (name[..mark], name[(mark + 1)..]) : (name, null);
        var file = PathOf($"art/{path}.svg");
        try
        {
            var (size, pivot) = VectorArt.ReadFrame(file);
            return new(name, file, group, palette)
            {
                Sprite = new(name, size) { Pivot = pivot, Slice = SliceOf(path), Detail = detail, Texture = Blank },
            };
        }
        catch (Exception error) when (error is IOException or InvalidDataException or FormatException)
        {
            App.Log.Error($"The picture \"{name}\" is missing or broken: {error.Message}");
            return new(name, null, null, null) { Sprite = new(name, new(100)) { Detail = detail, Texture = Blank } };
        }
    }

    /// <summary>What stays unstretched stands in a file slices.json beside the pictures.</summary>
    Margins SliceOf(string path)
    {
        var folder = Path.GetDirectoryName(path)!;
        if (!slices.TryGetValue(folder, out var all))
        {
            var file = $"art/{folder}/slices.json";
            slices.Add(folder, all = Exists(file) ? JsonDocument.Parse(Text(file)).RootElement : default);
        }
        if (all.ValueKind == JsonValueKind.Undefined || !all.TryGetProperty(Path.GetFileName(path), out var edges)) return default;
        return new(edges[0].GetSingle(), edges[1].GetSingle(), edges[2].GetSingle(), edges[3].GetSingle());
    }

    async Task DrawAsync(SpriteSource picture)
    {
        var sprite = picture.Sprite;
        var atlas = Atlas;
        var density = Density;
        var detail = sprite.Detail;
        // The frame that asks and the next, which first shows a new window, are long ones already; the garbage of drawing would have the
        // collector stop them again and again.
        const int LongFrames = 2;
        for (var i = 0; i < LongFrames && App.Platform.HasWallClock && !IsCovered; i++) await App.Work.NextFrame();
        var isNew = sprite.Texture == Blank;
        var drawn = await App.Work.Run(
            () => App.Platform.HasScreen && !IsOutdated() ? picture.Draw(density * detail) : null, isNew ? painters : repainters);
        if (!App.Platform.HasScreen) return;
        if (drawn is not null) await TakeTurn(drawn, isNew ? newcomers : redrawn, IsOutdated);
        if (drawn is null || IsOutdated())
        {
            await picture.Loading;
            return;
        }
        if (atlas.IsAlone(sprite.Texture!)) atlas.Remove(sprite.Texture!);
        (sprite.Texture, sprite.Area) = atlas.Add(drawn.Pixels, picture.IsPattern);
        if (atlas.IsAlone(sprite.Texture)) App.Platform.Upload(sprite.Texture);
        sprite.Covered = drawn.Covered;
        sprite.Skyline = drawn.Skyline;
        sprite.SolidLine = drawn.SolidLine;
        sprite.Solid = drawn.Solid;

        bool IsOutdated() => atlas != Atlas || detail != sprite.Detail;
    }

    /// <summary>
    /// Waits for a frame that has room for the picture, or has had none yet. Nobody overtakes, or large ones would come last; but what is
    /// drawn anew lets all newcomers pass.
    /// </summary>
    async Task TakeTurn(DrawnPicture picture, Queue<DrawnPicture> line, Func<bool> isOutdated)
    {
        var bytes = picture.Pixels.Rgba.Length;
        line.Enqueue(picture);
        while (!ReferenceEquals(line.Peek(), picture) || !(isOutdated() || HasRoom())) await App.Work.NextFrame();
        line.Dequeue();
        if (!isOutdated()) arrived = (App.Time.Frame, bytes + (arrived.Frame == App.Time.Frame ? arrived.Bytes : 0));

        bool HasRoom() => (line == newcomers || newcomers.Count == 0)
            && (arrived.Frame != App.Time.Frame || arrived.Bytes + bytes <= (IsCovered ? BytesInCoveredFrame : BytesInFrame));
    }

    /// <summary>Draws everything anew once the window keeps its size; until then the old pictures are shown.</summary>
    async void FollowScreen()
    {
        IsSettled = false;
        var size = App.Screen.Size;
        await Task.Delay(TimeSpan.FromSeconds(SettlingSeconds), App.Time.Real);
        if (size != App.Screen.Size) return;
        IsSettled = true;
        if (Density == DensityOf(App.Screen)) return;

        retired.Add(Atlas);
        var atlas = Atlas = new();
        Density = DensityOf(App.Screen);
        foreach (var picture in pictures.Values) picture.Loading = DrawAsync(picture);
        await Task.WhenAll(pictures.Values.Select(picture => picture.Loading));
        if (atlas != Atlas) return;
        foreach (var old in retired) old.Dispose();
        retired.Clear();
    }

    static float DensityOf(Screen screen) => Math.Clamp(screen.Size.Y / CanvasHeight, 0.25f, 3);

    readonly record struct PictureKey(string Name, string? Palette, float Detail, bool IsPattern);
}
