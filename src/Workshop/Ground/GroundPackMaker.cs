using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Sheets;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Paints the ground of every scene and template that shows one, at one and at two pixels per unit.</summary>
public sealed class GroundPackMaker(string content) : IPackMaker
{
    private static readonly string[] code = ["Drawing", "Ground"];

    public string Name => "ground";

    /// <summary>Scenes may take areas from templates, so both are included.</summary>
    public string Fingerprint
    {
        get
        {
            var all = new Fingerprint().Code(code);
            foreach (var kind in (string[])["scenes", "templates"])
            {
                var folder = new DirectoryInfo(Path.Combine(content, kind));
                if (!folder.Exists)
                    continue;
                foreach (var file in folder.EnumerateFiles("*.json", SearchOption.AllDirectories).OrderBy(static file => file.FullName, StringComparer.Ordinal))
                    all.File(file.FullName);
            }
            return all.ToString();
        }
    }

    public IEnumerable<PackPart> Parts()
    {
        var drafts = new SceneDrafts(content);
        var painted = new Dictionary<string, (string Description, string Source)>(); // scenes may share a template's ground
        foreach (var (source, trees) in drafts.Names.Select(name => ($"scenes/{name}.json", drafts.Read(name)))
            .Concat(drafts.TemplateNames.Where(ShowsGround).Select(name => ($"templates/{name}.json", drafts.ReadTemplate(name)))))
        {
            if (GroundPlanReader.Read(trees) is not { } ground) continue;
            foreach (var (picture, plan) in GroundPlanReader.ReadSeasons(trees, ground.Plan).Prepend(ground))
            {
                var description = plan.Describe();
                if (painted.TryAdd(picture, (description, source)))
                    yield return new PackPart("ground " + picture, new Fingerprint().Code(code).Text(description).ToString(), files => Make(files, picture, plan));
                else if (painted[picture].Description != description)
                    throw new InvalidOperationException(
                        $"{source}: its ground needs a \"picture\" of its own, as {painted[picture].Source} has \"{picture}\" too.");
            }
        }
    }

    /// <summary>Most templates have no ground, and reading them all takes time.</summary>
    private bool ShowsGround(string template) => File.ReadAllText(Path.Combine(content, "templates", template + ".json")).Contains(nameof(GroundPicture));

    private static void Make(PackFiles files, string picture, GroundPlan plan)
    {
        using var strokes = GroundPainter.Record(plan);
        foreach (var (name, area) in GroundTiles.Of(picture, new Rect(plan.Low.X, plan.Low.Y, plan.Size.X, plan.Size.Y)))
        {
            var part = SKRect.Create(area.X - plan.Low.X, plan.High.Y - area.Top, area.Width, area.Height);
            using var bitmap = GroundPainter.Paint(strokes, part, 2);
            var high = new PixelImage(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan().ToArray());
            PictureFile.Write(files.PathOf(AssetBundlesNames.IngameAssetsBundle, name + SheetMaker.HighSuffix + PixelFile.Extension), high, inBlocks: true);
            PictureFile.Write(files.PathOf(AssetBundlesNames.IngameAssetsBundle, name + SheetMaker.StandardSuffix + PixelFile.Extension),
                PictureFile.Halve(high));
        }
    }
}
