using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Sheets;

namespace Quellmarch.Workshop.Building;

/// <summary>
/// Makes the sprite sheets, and for each the lists "sheets/NAME" and "clips/NAME" with which a scene loads it. "sheets/all" and
/// "clips/all" include those of every sheet. Lists such as "battle_fellwright" contain
/// everything that a battle on that planet can show.
/// </summary>
public sealed class SheetPackMaker(IReadOnlyList<IPictureSource> sources) : IPackMaker
{
    public const string TextPack = "texts";

    private static readonly string[] sharedCode = ["Drawing", "Pictures", "Sheets"];

    private static readonly string[] ofMenus = ["title", "map", "planets", "borealis", "upgrades"];

    /// <summary>Large pictures that the player sees at rest. The other sheets are stored in compressed blocks.</summary>
    private static readonly string[] finest = [.. ofMenus, "interface"];

    /// <summary>The endings of their names.</summary>
    private static readonly (string Planet, string[] Endings)[] ofPlanets =
        [("fellwright", ["_fellwright"]), ("peripheral", ["_peripheral"]), ("raads", ["_raad", "_raads"])];

    public string Name => "sheets";

    public string Fingerprint => new Fingerprint().Code("Building").Text(FingerprintOf(sources, exactly: false)).ToString();

    public IEnumerable<PackPart> Parts()
    {
        var pictures = sources.SelectMany(source => source.Pictures().Select(picture => (Source: source, Picture: picture))).ToLookup(p => p.Picture.Sheet);
        var clips = ClipsBySheet(pictures.SelectMany(sheet => sheet).Select(p => p.Picture));
        foreach (var sheet in pictures)
        {
            var drawn = sheet.Select(p => p.Picture).ToList();
            yield return new PackPart("sheet " + sheet.Key, FingerprintOf(sheet.Select(p => p.Source).Distinct()),
                files => MakeSheet(files, sheet.Key, drawn, clips[sheet.Key]));
        }

        var names = pictures.Select(sheet => sheet.Key).Order(StringComparer.Ordinal).ToList();
        yield return new PackPart("lists of sheets", new Fingerprint().Code("Sheets", "Building").Text(string.Join(' ', names)).ToString(), files =>
        {
            MakeList(files, "all", names);
            foreach (var (planet, _) in ofPlanets) MakeList(files, "battle_" + planet, names.FindAll(name => IsSeenIn(name, planet)));
        });
    }

    private static bool IsSeenIn(string sheet, string planet) =>
        !ofMenus.Contains(sheet) && !ofPlanets.Any(other => other.Planet != planet && Array.Exists(other.Endings, sheet.EndsWith));

    private static void MakeList(PackFiles files, string name, List<string> sheets)
    {
        File.WriteAllText(files.PathOf(TextPack, $"sheets/{name}.plist"), SheetListMaker.Make([], sheets.Select(static sheet => "sheets/" + sheet)));
        File.WriteAllText(files.PathOf(TextPack, $"clips/{name}.plist"), ClipListMaker.Make([], sheets.Select(static sheet => "clips/" + sheet)));
    }

    private static void MakeSheet(PackFiles files, string name, List<Picture> pictures, IEnumerable<Clip> clips)
    {
        var sheets = SheetMaker.Make(name, pictures, file => files.PathOf(AssetBundlesNames.IngameAssetsBundle, file), !finest.Contains(name));
        File.WriteAllText(files.PathOf(TextPack, $"sheets/{name}.plist"), SheetListMaker.Make(sheets));
        File.WriteAllText(files.PathOf(TextPack, $"clips/{name}.plist"), ClipListMaker.Make(clips));
    }

    /// <param name="exactly">Whether only the code that the sources need counts. It takes longer to find that out.</param>
    private static string FingerprintOf(IEnumerable<IPictureSource> sources, bool exactly = true)
    {
        var all = sources.ToList();
        var own = all.Where(source => !exactly || source is not IDrawnBy).Select(FolderOf).OfType<string>();
        var fingerprint = new Fingerprint().Code([.. sharedCode.Union(own).Union(all.SelectMany(source => source.DrawsWith))]);
        foreach (var source in all)
        {
            if (exactly && source is IDrawnBy few && FolderOf(source) is { } folder) fingerprint.CodeFor(few.DrawnBy, folder);
            fingerprint.Text(source.DrawsFrom);
        }
        return fingerprint.ToString();
    }

    private static string? FolderOf(IPictureSource source) => source.GetType().Namespace!.Split('.') is [_, _, var folder, ..] ? folder : null;

    private ILookup<string, Clip> ClipsBySheet(IEnumerable<Picture> pictures)
    {
        var sheets = new Dictionary<string, string>();
        foreach (var picture in pictures)
            if (!sheets.TryAdd(picture.Name, picture.Sheet))
                throw new InvalidOperationException($"Two pictures are named {picture.Name}: in {sheets[picture.Name]} and in {picture.Sheet}.");
        return sources.SelectMany(source => source.Clips()).ToLookup(clip => SheetOf(clip, sheets));
    }

    private static string SheetOf(Clip clip, Dictionary<string, string> sheets)
    {
        var missing = clip.Frames.FirstOrDefault(frame => !sheets.ContainsKey(frame));
        if (missing != null) throw new InvalidOperationException($"The clip {clip.Name} shows {missing}, which nobody draws.");
        return sheets[clip.Frames[0]];
    }
}
