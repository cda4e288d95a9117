using System.Runtime.InteropServices;
using System.Threading.Tasks;
using SkiaSharp;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// A picture for drawing: premultiplied colors, rows from the top. It is sent to the graphics card when it is first drawn;
/// without a window the pixels stay here.
/// </summary>
public sealed class Texture : IAsset
{
    private readonly List<Patch> patches = [];
    private byte[]? pixels;
    private Func<byte[]>? read; // until the pixels are needed
    private Func<Task>? begin; // reads them ahead; code that needs them sooner has to wait

    private Texture(string name, int width, int height, byte[]? pixels, bool isTarget = false)
    {
        if (width <= 0 || height <= 0) throw new ArgumentException($"Texture \"{name}\" has no size: {width} x {height}.");
        if (pixels != null && pixels.Length != width * height * 4)
            throw new ArgumentException($"Texture \"{name}\" is {width} x {height}, which takes {width * height * 4} bytes, not {pixels.Length}.");
        Name = name;
        Width = width;
        Height = height;
        this.pixels = pixels;
        IsTarget = isTarget;
    }

    /// <summary>A single white texel, for plain colors.</summary>
    public static Texture White { get; } = FromPixels("White", 1, 1, [255, 255, 255, 255]);

    /// <summary>White with soft upper and lower edges, which make plain lines look smooth.</summary>
    internal static Texture Band { get; } =
        FromPixels("Band", 1, 16, [.. Enumerable.Repeat((byte)255, 64).Select((white, i) => i is < 4 or >= 60 ? (byte)0 : white)]);

    public string Name { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Blends neighboring texels; off for pictures that should show them.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Repeats beyond its edges, for lines and ground that tile.</summary>
    public bool Repeats { get; init; }

    /// <summary>Also looks smooth at less than half its size, for a third more memory. Only for pictures that never change.</summary>
    public bool Shrinks { get; internal init; }

    public TexelFormat Format { get; private init; }

    /// <summary>Shared for as long as the game runs, so it can't be unloaded.</summary>
    public bool Stays { get; set; }

    public bool Unloaded { get; private set; }

    /// <summary>The pixels in their <see cref="Format"/>. Null once the graphics card has them.</summary>
    public byte[]? Pixels
    {
        get
        {
            if (read != null) Pixels = read();
            return pixels;
        }
        internal set => (pixels, read, begin) = (value, null, null);
    }

    /// <summary>The next frame can draw it without uploading it first. Always true without a window.</summary>
    public bool IsAtHand => DeviceId != 0 || Screen.Device == null;

    /// <summary>Its pixels are available without waiting. Asking this for the first time starts to read them.</summary>
    public bool IsReady => begin == null || begin().IsCompleted;

    /// <summary>Some code has announced that it will show this texture.</summary>
    public bool IsExpected { get; private set; }

    /// <summary>Frames don't wait for it: it shows nothing until it is ready.</summary>
    internal bool MayComeLate { get; private set; }

    internal bool IsTarget { get; }

    /// <summary>The window's number for it, 0 before it is first drawn.</summary>
    internal uint DeviceId { get; set; }

    /// <summary>Set for the texture of a <see cref="RenderTexture"/> that was drawn into.</summary>
    internal uint FrameBuffer { get; set; }

    /// <summary>Textures that the window should free.</summary>
    internal static Queue<Texture> Discarded { get; } = new();

    /// <summary>Textures that currently take memory on the graphics card.</summary>
    public static IReadOnlyCollection<Texture> Loaded => OnCard;

    /// <inheritdoc cref="Loaded"/>
    internal static HashSet<Texture> OnCard { get; } = [];

    /// <summary>The memory that it takes there, including smaller copies.</summary>
    public long BytesOnCard => Width * (long)Height * (Format == TexelFormat.Rgba ? 64 : TexelBlocks.BytesOfBlock(Format)) / 16 * (Shrinks ? 4 : 3) / 3;

    /// <summary>Textures that should be on the graphics card before anything draws them.</summary>
    internal static Queue<Texture> Expected { get; } = new();

    internal List<Patch> Patches => patches;

    public static Texture FromPixels(string name, int width, int height, byte[] premultipliedRgba, bool shrinks = false) =>
        new(name, width, height, premultipliedRgba) { Shrinks = shrinks };

    /// <summary>Its pixels are only read when they are needed.</summary>
    /// <param name="begin">Starts to read them while the game continues; only once, however often it is called.</param>
    internal static Texture ReadLater(string name, int width, int height, Func<byte[]> read, Func<Task>? begin = null, bool shrinks = false,
        TexelFormat format = TexelFormat.Rgba) =>
        new(name, width, height, null) { read = read, begin = begin, Shrinks = shrinks, Format = format };

    /// <summary>Reads a PNG, WebP or JPEG picture.</summary>
    /// <param name="longestSide">In pixels. A larger picture is refused by its header, before it takes any memory.</param>
    public static Texture FromStream(string name, Stream picture, int longestSide = int.MaxValue)
    {
        using var codec = SKCodec.Create(picture) ?? throw new InvalidDataException($"\"{name}\" is not a picture that can be read.");
        if (Math.Max(codec.Info.Width, codec.Info.Height) > longestSide) throw new InvalidDataException($"Picture \"{name}\" is too large.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new byte[info.BytesSize];
        var pin = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            var result = codec.GetPixels(info, pin.AddrOfPinnedObject());
            if (result != SKCodecResult.Success) throw new InvalidDataException($"Picture \"{name}\" is damaged ({result}).");
        }
        finally
        {
            pin.Free();
        }

        return FromPixels(name, info.Width, info.Height, pixels);
    }

    public static Texture FromFile(string path)
    {
        using var file = File.OpenRead(path);
        return FromStream(Path.GetFileNameWithoutExtension(path), file);
    }

    internal static Texture ForTarget(string name, int width, int height) => new(name, width, height, null, isTarget: true);

    /// <summary>Replaces the whole picture.</summary>
    public void Update(ReadOnlySpan<byte> premultipliedRgba) => Update(0, 0, Width, Height, premultipliedRgba);

    /// <summary>Replaces a part of the picture, counted from the upper left.</summary>
    public void Update(int x, int y, int width, int height, ReadOnlySpan<byte> premultipliedRgba)
    {
        if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > Width || y + height > Height)
            throw new ArgumentException($"Texture \"{Name}\" ({Width} x {Height}) has no part {x}, {y}, {width} x {height}.");
        if (premultipliedRgba.Length < width * height * 4)
            throw new ArgumentException($"Texture \"{Name}\": {width} x {height} texels take {width * height * 4} bytes, not {premultipliedRgba.Length}.");

        if (Pixels == null)
        {
            patches.Add(new Patch(x, y, width, height, premultipliedRgba[..(width * height * 4)].ToArray()));
            return;
        }

        for (var row = 0; row < height; row++)
            premultipliedRgba.Slice(row * width * 4, width * 4).CopyTo(Pixels.AsSpan(((y + row) * Width + x) * 4));
    }

    /// <summary>Sends it to the graphics card with the next frame, so that a large texture doesn't hold up the frame that first shows it.</summary>
    public void Preload(bool mayComeLate = false)
    {
        if (IsExpected) return;
        (IsExpected, MayComeLate) = (true, mayComeLate);
        if (Screen.Device == null || DeviceId != 0) return;
        begin?.Invoke();
        Expected.Enqueue(this);
    }

    /// <summary>
    /// A part of the picture, counted from the upper left, as an independent texture.
    /// Only possible before the picture is first drawn.
    /// </summary>
    public Texture Part(int x, int y, int width, int height)
    {
        if (x < 0 || y < 0 || x + width > Width || y + height > Height)
            throw new ArgumentException($"Texture \"{Name}\" ({Width} x {Height}) has no part {x}, {y}, {width} x {height}.");
        var (whole, readWhole, row) = (pixels, read, Width * 4);
        return ReadLater(Name, width, height, Cut, begin, Shrinks);

        byte[] Cut()
        {
            var source = whole ?? readWhole!();
            var part = new byte[width * height * 4];
            for (var i = 0; i < height; i++) source.AsSpan((y + i) * row + x * 4, width * 4).CopyTo(part.AsSpan(i * width * 4));
            return part;
        }
    }

    /// <summary>Frees the memory. Anything that still uses the texture draws nothing.</summary>
    public void Unload()
    {
        if (Unloaded || Stays) return;
        Unloaded = true;
        Pixels = null;
        patches.Clear();
        if (DeviceId != 0) Discarded.Enqueue(this);
    }

    public override string ToString() => $"{Name} ({Width} x {Height})";

    /// <summary>A change that waits for the graphics card.</summary>
    internal readonly record struct Patch(int X, int Y, int Width, int Height, byte[] Pixels);
}
