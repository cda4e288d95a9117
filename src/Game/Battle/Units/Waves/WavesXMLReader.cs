using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>
/// Reads what the files of packs and levels have in common. Values are XML elements, and times are in frames, 30 per second. Mistakes
/// are reported with their line and skipped.
/// </summary>
public abstract class WavesXMLReader(string file, Action<ContentProblem> report)
{
    protected const string LEVEL_KEY = "waves", WAVE_KEY = "wave", SPAWN_KEY = "spawn";

    protected static string[] SpawnKeys => ["creep", "max", "interval", "interval_next"];

    protected XElement? ReadRoot(string text)
    {
        try
        {
            var root = XDocument.Parse(text, LoadOptions.SetLineInfo).Root!;
            if (root.Name == LEVEL_KEY) return root;
            Report(root, $"the file begins with <{LEVEL_KEY}>, not with <{root.Name}>");
        }
        catch (XmlException e) { report(new ContentProblem(file, e.LineNumber, "", "", e.Message)); }
        return null;
    }

    protected void Report(XElement at, string message) => report(new ContentProblem(file, ((IXmlLineInfo)at).LineNumber, "", at.Name.LocalName, message));

    /// <summary>Reports unknown elements, because a misspelled one would otherwise be ignored.</summary>
    protected void CheckElements(XElement parent, params ReadOnlySpan<string> known)
    {
        foreach (var element in parent.Elements())
            if (!known.Contains(element.Name.LocalName)) Report(element, $"<{parent.Name}> has no such element");
    }

    /// <summary>Returns the default if the element is missing; without a default, the element is required.</summary>
    protected int Number(XElement parent, string key, int? missing = null)
    {
        if (parent.Elements(key).ElementAtOrDefault(1) is { } second) Report(second, $"<{parent.Name}> has it already");
        if (parent.Element(key) is not { } element)
        {
            if (missing == null) Report(parent, $"<{key}> is missing");
        }
        else if (int.TryParse(element.Value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            && (number >= 0 || number == missing)) return number;
        else Report(element, $"a whole number from 0 belongs here, not \"{element.Value}\"");
        return missing ?? 0;
    }

    /// <summary>A wave with the interval 0 joins the previous one, so both begin at the same time.</summary>
    protected List<Wave> ReadWaves(XElement parent, bool firstWaits)
    {
        var waves = new List<(float Wait, List<WaveSpawn> Spawns)>();
        foreach (var element in parent.Elements(WAVE_KEY))
        {
            var wait = waves.Count > 0 || firstWaits ? Seconds(element, "interval") : 0;
            if (waves.Count == 0 || wait != 0) waves.Add((wait, []));
            AddSpawns(element, waves[^1].Spawns);
        }
        return [.. waves.Select(wave => new Wave(wave.Wait, [.. wave.Spawns.OrderBy(spawn => spawn.time)]))];
    }

    protected abstract void CheckWave(XElement wave);

    /// <summary>Returns the path for the units of an entry.</summary>
    protected abstract (int PathIndex, int Subpath) GetWay(XElement wave, XElement spawn);

    private float Seconds(XElement parent, string key) => Number(parent, key, 0) * Utils.FRAMES_TO_SECONDS;

    private void AddSpawns(XElement wave, List<WaveSpawn> spawns)
    {
        CheckWave(wave);
        var clock = 0f;
        foreach (var entry in wave.Elements(SPAWN_KEY))
        {
            var (creep, count, interval) = (entry.Element("creep")?.Value.Trim(), Number(entry, "max"), Seconds(entry, "interval"));
            if (string.IsNullOrEmpty(creep)) Report(entry, "<creep> is missing");
            if (entry.Element("max")?.Value.Trim() == "0") Report(entry, "<max> is 0, so nobody comes");
            var (path, subpath) = GetWay(wave, entry);
            for (var i = 0; i < count && !string.IsNullOrEmpty(creep); i++)
            {
                if (i > 0) clock += interval;
                spawns.Add(new WaveSpawn(creep, clock, subpath) { pathIndex = path });
            }
            clock += Seconds(entry, "interval_next");
        }
    }
}
