using TexelFormat = Quellmarch.Engine.Drawing.TexelFormat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Sheets;
using SkiaSharp;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class SheetMakerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sheets").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("-sd", 1)]
    [InlineData("-hd", 2)]
    public void Every_sprite_lies_alone_in_its_place_and_remembers_its_full_picture(string suffix, int scale)
    {
        // Squares of many sizes, each in its own color, away from the center of its canvas.
        var pictures = Enumerable.Range(1, 120)
            .Select(i => new Picture("test", $"square_{i:D4}", 61, 40, canvas => Square(canvas, i % 17 + 3, Colour(i)))).ToList();
        pictures.Add(pictures[4].Again("again_0001"));

        Assert.Equal(["test"], SheetMaker.Make("test", pictures, PathOf));

        var sheet = PixelFile.Read(System.IO.Path.Combine(folder, "test" + suffix + PixelFile.Extension));
        var places = Places("test" + suffix);
        Assert.Equal(121, places.Count);
        Assert.Equal(places["square_0005"].Place, places["again_0001"].Place);
        for (int i = 1; i <= 120; i++)
        {
            int side = (i % 17 + 3) * scale;
            var (s, o) = places[$"square_{i:D4}"];
            Assert.Equal([side, side], s[2..]);
            Assert.Equal([31 * scale, 20 * scale, 62 * scale, 40 * scale], o); // from the center of a canvas with even sides
            for (int y = -1; y <= side; y++)
                for (int x = -1; x <= side; x++)
                {
                    bool inside = x >= 0 && y >= 0 && x < side && y < side;
                    Assert.Equal(inside ? Colour(i) : SKColor.Empty, PixelAt(sheet, s[0] + x, s[1] + y));
                }
        }
    }

    [Fact]
    public void A_picture_that_fills_its_canvas_goes_on_around_its_place()
    {
        SheetMaker.Make("tile", [new Picture("tile", "ground", 10, 10, canvas => canvas.Clear(SKColors.Green))], PathOf);

        var sheet = PixelFile.Read(System.IO.Path.Combine(folder, "tile-sd" + PixelFile.Extension));
        var place = Places("tile-sd")["ground"].Place;
        Assert.Equal(SKColors.Green, PixelAt(sheet, place[0] - 1, place[1] + 10));
    }

    [Fact]
    public void What_one_sheet_cannot_hold_goes_on_a_second()
    {
        var pictures = Enumerable.Range(0, 5).Select(i => new Picture("big", $"part_{i}", 900, 900, canvas => canvas.Clear(Colour(i + 1)))).ToList();

        Assert.Equal(["big", "big_2"], SheetMaker.Make("big", pictures, PathOf));

        Assert.Equal(5, Places("big-hd").Count + Places("big_2-hd").Count);
        Assert.True(PixelFile.Read(System.IO.Path.Combine(folder, "big-hd" + PixelFile.Extension)) is { Width: <= 4096, Height: <= 4096 });
    }

    [Fact]
    public void A_damaged_texture_is_refused_by_name()
    {
        SheetMaker.Make("tile", [new Picture("tile", "ground", 10, 10, canvas => canvas.Clear(SKColors.Green))], PathOf);
        var path = System.IO.Path.Combine(folder, "tile-sd" + PixelFile.Extension);
        var data = File.ReadAllBytes(path);
        data[^1] ^= 1;
        File.WriteAllBytes(path, data);

        Assert.Contains(path, Assert.Throws<InvalidDataException>(() => PixelFile.Read(path)).Message);
    }

    [Theory]
    [InlineData(255, TexelFormat.OpaqueBlocks)]
    [InlineData(90, TexelFormat.Blocks)]
    public void Blocks_look_like_what_was_drawn(byte leastAlpha, TexelFormat format)
    {
        const int width = 71, height = 45, most = 16;
        var image = new PixelImage(width, height, new byte[width * height * 4]);
        for (var i = 0; i < width * height; i++)
        {
            var alpha = Math.Max(leastAlpha, (byte)(i % width * 3)); // premultiplied, like all colors
            new[] { (byte)(alpha / 2), (byte)(alpha * (i / width) / height), (byte)0, alpha }.CopyTo(image.Rgba, i * 4);
        }
        var path = PathOf("blocks" + PixelFile.Extension);

        BlockImage.Write(path, image);

        Assert.Equal(format, PixelFile.ReadTexture(path).Format);
        var read = PixelFile.Read(path);
        Assert.Equal((width, height), (read.Width, read.Height));
        Assert.All(image.Rgba.Zip(read.Rgba), static pair => Assert.InRange(pair.Second - pair.First, -most, most));
    }

    private string PathOf(string file) => System.IO.Path.Combine(folder, file);

    private static SKColor Colour(int i) => new((byte)(i * 2), (byte)(255 - i), (byte)(i * 37), 255);

    private static void Square(SKCanvas canvas, int side, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour };
        canvas.DrawRect(0, 0, side, side, paint);
    }

    private static SKColor PixelAt(PixelImage image, int x, int y)
    {
        var rgba = image.Rgba.AsSpan((y * image.Width + x) * 4, 4);
        return new SKColor(rgba[0], rgba[1], rgba[2], rgba[3]);
    }

    private Dictionary<string, (int[] Place, int[] Full)> Places(string sheet)
    {
        var records = File.ReadAllText(System.IO.Path.Combine(folder, sheet + ".txt")).Split("~\n", StringSplitOptions.RemoveEmptyEntries)[1..];
        return records.Select(r => r.Split('\n')).ToDictionary(r => r[0][2..], r => (Numbers(r[1]), Numbers(r[2])));

        static int[] Numbers(string line) => line[2..].Split(' ').Select(int.Parse).ToArray();
    }
}
