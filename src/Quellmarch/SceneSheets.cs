using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Program;

/// <summary>Small pictures of many scenes on a few sheets, so that a person sees them all at a glance.</summary>
internal static class SceneSheets
{
    private const int Columns = 6, Rows = 6, Width = 320, Height = 200, Line = 24, Letters = 15, Gap = 4;

    /// <summary>Each sheet has the name of its first picture, because several runs may share the folder.</summary>
    public static void Write(string folder, IReadOnlyList<(string Scene, string File)> pictures)
    {
        Directory.CreateDirectory(folder);
        foreach (var some in pictures.Chunk(Columns * Rows)) WriteOne(Path.Combine(folder, Path.GetFileName(some[0].File)), some);
    }

    private static void WriteOne(string path, (string Scene, string File)[] pictures)
    {
        var rows = (pictures.Length + Columns - 1) / Columns;
        using var sheet = SKSurface.Create(new SKImageInfo(Columns * (Width + Gap), rows * (Height + Line), SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var i = 0; i < pictures.Length; i++)
        {
            float x = i % Columns * (Width + Gap), y = i / Columns * (Height + Line);
            Lettering.Write(sheet.Canvas, pictures[i].Scene, x + Gap, y + Line - 7, Letters);
            using var picture = SKImage.FromEncodedData(pictures[i].File);
            sheet.Canvas.DrawImage(picture, SKRect.Create(x, y + Line, Width, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var image = sheet.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        using var file = File.Create(path);
        png.SaveTo(file);
    }
}
