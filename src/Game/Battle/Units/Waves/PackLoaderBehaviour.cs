using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>The packs of a stage, identified by their names or by their position in the file.</summary>
public sealed class PackLoaderBehaviour : Component
{
    private List<Pack> packs = [], specialPacks = [];

    public int GetLength() => packs.Count;

    /// <summary>Null if the file has no such pack.</summary>
    public Pack? GetPack(int index) => packs.ElementAtOrDefault(index);

    public Pack? GetSpecialPack(int index) => specialPacks.ElementAtOrDefault(index);

    /// <summary>The index of the pack, and whether it is a special pack; null if there is no pack with this name.</summary>
    public (int Id, bool IsSpecial)? Find(string name)
    {
        var id = packs.FindIndex(pack => pack.name == name);
        if (id >= 0) return (id, false);
        id = specialPacks.FindIndex(pack => pack.name == name);
        return id >= 0 ? (id, true) : null;
    }

    public void SetPacks(List<Pack> packs) => this.packs = packs;

    public void SetSpecialsPack(List<Pack> packs) => specialPacks = packs;

    /// <summary>Loads two files by name, such as "Levels/Packs/Outpost". Both are optional.</summary>
    public void LoadPacks(string packsFileName, string packsSpecialName)
    {
        if (!string.IsNullOrWhiteSpace(packsFileName)) packs = ReadPacks(packsFileName);
        if (!string.IsNullOrWhiteSpace(packsSpecialName)) specialPacks = ReadPacks(packsSpecialName);
    }

    /// <summary>Loads the pictures of all units in the packs.</summary>
    public void ExpectPictures(CreepSpawnerBehaviour spawner)
    {
        var waves = packs.Concat(specialPacks).SelectMany(pack => pack.packVariation).SelectMany(variation => variation.gameWaves);
        foreach (var unit in waves.SelectMany(wave => wave.spawns).Select(spawn => spawn.creep).Distinct())
            if (spawner.GetTemplate(unit) is { } template) SpriteCache.Instance.Expect(template);
    }

    public static List<Pack> ReadPacksFromTextAsset(TextAsset textAsset) =>
        new PacksXMLParser($"{textAsset.Name}.xml", static problem => Log.Error(problem.ToString())).Parse(textAsset.Text);

    private List<Pack> ReadPacks(string name)
    {
        if (Assets.LoadText(name) is { } text) return ReadPacksFromTextAsset(text);
        Log.Error($"Missing file {name}", this);
        return [];
    }
}
