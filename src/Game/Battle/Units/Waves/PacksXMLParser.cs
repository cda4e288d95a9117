using System.Xml.Linq;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Reads the packs of a stage. An invalid pack keeps its position, because others can refer to packs by their index.</summary>
public sealed class PacksXMLParser(string file, Action<ContentProblem> report) : WavesXMLReader(file, report)
{
    private const string PACKS_KEY = "pack", PACKVAR_KEY = "packvariation";

    public List<Pack> Parse(string text)
    {
        var packs = new List<Pack>();
        if (ReadRoot(text) is not { } root) return packs;
        CheckElements(root, PACKS_KEY);
        foreach (var pack in root.Elements(PACKS_KEY))
        {
            CheckElements(pack, "id", "name", PACKVAR_KEY);
            if (Number(pack, "id", packs.Count) != packs.Count) Report(pack, $"its id must be {packs.Count}, its place in the file, or be left out");
            var name = pack.Element("name")?.Value;
            if (name != null && !name.Contains(' ') && packs.Exists(other => other.name == name)) Report(pack, $"another pack is called \"{name}\" too");
            packs.Add(new Pack(name, [.. pack.Elements(PACKVAR_KEY).Select(ReadVariation)]));
            if (packs[^1].packVariation.Count == 0) Report(pack, $"<{PACKVAR_KEY}> is missing");
        }
        return packs;
    }

    protected override void CheckWave(XElement wave)
    {
        CheckElements(wave, "interval", SPAWN_KEY);
        foreach (var spawn in wave.Elements(SPAWN_KEY)) CheckElements(spawn, [.. SpawnKeys, "subpath"]);
    }

    // The path is set when the pack is sent.
    protected override (int PathIndex, int Subpath) GetWay(XElement wave, XElement spawn) => (Utils.NO_PATH, Number(spawn, "subpath", Utils.NO_SUBPATH));

    private PackVariation ReadVariation(XElement variation)
    {
        CheckElements(variation, "id", WAVE_KEY);
        return new PackVariation(ReadWaves(variation, firstWaits: true));
    }
}
