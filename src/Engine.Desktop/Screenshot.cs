using Raylib_cs;
using SkiaSharp;

namespace Quellmarch.Engine.Desktop;

internal static unsafe class Screenshot
{
    /// <summary>Writes the picture being drawn as a PNG. A picture with a single color is an error, because something should be visible.</summary>
    public static void Save(string path, int width, int height)
    {
        var pixels = Rlgl.ReadScreenPixels(width, height);
        try
        {
            if (!new ReadOnlySpan<uint>(pixels, width * height).ContainsAnyExcept(*(uint*)pixels)) Log.Error($"All of {path} has one colour");

            // The window has no transparency, whatever the pixels say.
            var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
            using var image = SKImage.FromPixelCopy(info, (nint)pixels);
            using var png = image.Encode(SKEncodedImageFormat.Png, 100);
            if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
            using var file = File.Create(path);
            png.SaveTo(file);
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }
}
