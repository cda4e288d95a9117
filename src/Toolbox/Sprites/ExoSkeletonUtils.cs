using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Tools for developers: the outfits of figures whose parts are named name-family-type, and the memory that a figure needs.</summary>
public static class ExoSkeletonUtils
{
    public readonly record struct PartNameInfo(string name, string? family, string? type);

    public static PartNameInfo ExtractPartInfo(string partName)
    {
        var pieces = partName.Split('-');
        return new PartNameInfo(pieces[0], pieces.ElementAtOrDefault(1), pieces.ElementAtOrDefault(2));
    }

    /// <summary>The sets of parts for each type, one set per family.</summary>
    public static Dictionary<string, List<List<Part>>> GetReplacementItems(List<Part> parts) =>
        parts.Where(part => part.name.Contains('-'))
            .GroupBy(part => ExtractPartInfo(part.name).type ?? "")
            .ToDictionary(type => type.Key, type => LoadPartSets(type));

    /// <summary>Every possible outfit: for each type, one set or none.</summary>
    public static List<List<Part>> GetVariations(List<Part> parts)
    {
        List<List<Part>> variations = [[]];
        foreach (var sets in GetReplacementItems(parts).Values)
            variations = [.. variations.SelectMany(outfit => sets.Append([]).Select(set => outfit.Concat(set).ToList()))];
        foreach (var variation in variations) Log.Info("NewVariation\n" + string.Join("\n", variation.Select(part => part.name)));
        return variations;
    }

    /// <summary>The approximate size of a figure's poses in bytes.</summary>
    public static long CalcAssetSize(ExoSkeletonDataAsset asset)
    {
        long bytes = 40;
        foreach (var part in asset.Parts)
            bytes += 2 * part.name.Length + 4 * part.triangles.Length + 8 * (part.vertices.Length + part.uvs.Length) + 44;
        foreach (var animation in asset.Animations)
        {
            bytes += 2 * animation.name.Length + 68;
            foreach (var frame in animation.frames)
                bytes += 68 * frame.renderOrder.Length + 64 + frame.events.Sum(StringSizeInMemoryInBytes)
                    + frame.attachPoints.Sum(p => 2 * p.name.Length + 108);
        }
        var frames = asset.Animations.Sum(a => a.frames.Length);
        var megabytes = bytes / (double)(1 << 20);
        Log.Info(FormattableString.Invariant(
            $"{asset.Name}: Asset uses {megabytes} Mb for {asset.Animations.Length} animations with total {frames} frames, average size in KB per frame: {megabytes / frames * 1024}"));
        return bytes;
    }

    public static int StringSizeInMemoryInBytes(string text) => 2 * text.Length + 20;

    private static List<List<Part>> LoadPartSets(IEnumerable<Part> parts) =>
        [.. parts.GroupBy(part => ExtractPartInfo(part.name).family).Select(family => family.ToList())];
}
