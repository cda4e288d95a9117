using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>
/// Shows the hand-drawn lines of a tree. Each is named after the positions of its ends, as in <see cref="UpgradeInfo.dependants"/>.
/// </summary>
public sealed class DependenciesScript : Component
{
    private readonly Dictionary<string, DependencyScript> dependenciesDict = [];

    public void UpdateAllDependencies(List<UpgradeInfo> upgrades)
    {
        ResetDependencies(upgrades);
        upgrades.ForEach(UpgradeButtonDependants);
    }

    /// <summary>Shows the lines that the tree needs, with all of them unlit.</summary>
    public void ResetDependencies(List<UpgradeInfo> upgrades)
    {
        foreach (var line in dependenciesDict.Values) line.Object.SetActive(false);
        upgrades.ForEach(upgrade => Show(upgrade, isLit: false));
    }

    public void UpgradeButtonDependants(UpgradeInfo upgrade)
    {
        if (upgrade.level > 0) Show(upgrade, isLit: true);
    }

    protected override void OnCreate()
    {
        var lines = new List<DependencyScript>();
        Object.GetAllInChildren(lines);
        foreach (var line in lines)
        {
            dependenciesDict[line.Object.Name] = line;
            line.Object.SetActive(false);
        }
    }

    private void Show(UpgradeInfo upgrade, bool isLit)
    {
        foreach (var name in upgrade.dependants ?? [])
        {
            if (!dependenciesDict.TryGetValue(name, out var line))
            {
                Log.Error($"{name} no esta definida en el gameobject de dependencies");
                continue;
            }
            line.Object.SetActive(true);
            line.SetEnabled(isLit);
        }
    }
}
