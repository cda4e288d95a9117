using System.Xml.Linq;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Reads the fixed waves of a level.</summary>
public sealed class WavesXMLParser(string file, Action<ContentProblem> report) : WavesXMLReader(file, report)
{
    public List<Wave> Parse(string text)
    {
        if (ReadRoot(text) is not { } root) return [];
        CheckElements(root, "cash", WAVE_KEY);
        return ReadWaves(root, firstWaits: false);
    }

    protected override void CheckWave(XElement wave)
    {
        CheckElements(wave, "interval", "path_index", SPAWN_KEY);
        foreach (var spawn in wave.Elements(SPAWN_KEY)) CheckElements(spawn, [.. SpawnKeys, "creep_aux", "max_same", "fixed_sub_path", "path"]);
    }

    protected override (int PathIndex, int Subpath) GetWay(XElement wave, XElement spawn) =>
        (Number(wave, "path_index"), Number(spawn, "fixed_sub_path") == 1 ? Number(spawn, "path") : Utils.NO_SUBPATH);
}
