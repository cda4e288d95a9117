using System.Globalization;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Builds the sprites of one sheet from its texture and its text.</summary>
public sealed class SpriteSheetLoaderTool
{
    public SpriteCollection Load(ISpritesheetAssetProvider provider, float pixelsPerMeter, string directory, string spritesheetName)
    {
        var texture = provider.GetTexture(directory, spritesheetName);
        var definition = provider.GetSpritesheetDefinition(directory, spritesheetName);
        if (definition == null)
            throw new InvalidOperationException("Failed to get spritesheet definitions: " + System.IO.Path.Combine(directory, spritesheetName));
        if (texture == null) Log.Error("Failed to get spritesheet texture: " + System.IO.Path.Combine(directory, spritesheetName));
        texture ??= Texture.FromPixels("Missing " + spritesheetName, 1, 1, [160, 0, 160, 160]); // the battle continues with colored boxes
        return CreateFromSheetPacker("~SpriteSheet-" + spritesheetName, pixelsPerMeter, definition.Text, texture);
    }

    /// <summary>
    /// The text has one item per line, identified by its first letter. It starts with w and h, the size of the texture, and a "~".
    /// Then each sprite has n for its name, s for its area in the texture, o for its position in the untrimmed picture and the size
    /// of that picture, r 1 if it was packed rotated, and a "~".
    /// </summary>
    public SpriteCollection CreateFromSheetPacker(string name, float pixelsPerMeter, string definition, Texture texture)
    {
        int width = 0, height = 0, number = 0;
        var inHeader = true;
        var record = new Record();
        var sprites = new List<SheetEntry>();
        foreach (var line in definition.AsSpan().EnumerateLines())
        {
            number++;
            if (line.IsEmpty) continue;
            try
            {
                if (inHeader) inHeader = ReadHeader(line, ref width, ref height);
                else if (line[0] != '~') record.Read(line);
                else sprites.Add(record.Finish());
            }
            catch
            {
                Log.Error($"Failed to process line {number} : {line} of {name}");
                throw;
            }
        }
        return SpriteCollection.FromSheet(name, texture, width, height, pixelsPerMeter, sprites);
    }

    private static bool ReadHeader(ReadOnlySpan<char> line, ref int width, ref int height)
    {
        if (line[0] == 'w') width = Number(Rest(line));
        else if (line[0] == 'h') height = Number(Rest(line));
        return line[0] != '~';
    }

    private static ReadOnlySpan<char> Rest(ReadOnlySpan<char> line) => line.Length > 2 ? line[2..] : [];

    private static int Number(ReadOnlySpan<char> text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>The data of the current sprite. A sprite without its own area uses that of the previous one.</summary>
    private struct Record
    {
        private string name;
        private bool rotated;
        private PixelRect region;
        private PixelRect? frame;

        public void Read(ReadOnlySpan<char> line)
        {
            switch (line[0])
            {
                case 'n': name = System.IO.Path.GetFileName(Rest(line).Trim()).ToString(); break;
                case 'r': rotated = Number(Rest(line)) == 1; break;
                case 's': region = ReadRect(Rest(line)); break;
                case 'o': frame = ReadRect(Rest(line)); break;
            }
        }

        public SheetEntry Finish()
        {
            var full = frame ?? (rotated ? new PixelRect(0, 0, region.Height, region.Width) : new PixelRect(0, 0, region.Width, region.Height));
            var entry = new SheetEntry(name ?? "", region, full, new Vector2(full.Width / 2, full.Height / 2), rotated);
            (name, rotated, frame) = ("", false, null);
            return entry;
        }

        private static PixelRect ReadRect(ReadOnlySpan<char> text)
        {
            Span<int> numbers = stackalloc int[4];
            var count = 0;
            foreach (var part in text.Split(' ')) numbers[count++] = Number(text[part]);
            return count == 4 ? new PixelRect(numbers[0], numbers[1], numbers[2], numbers[3])
                : throw new FormatException($"Four numbers are expected instead of \"{text}\".");
        }
    }
}
