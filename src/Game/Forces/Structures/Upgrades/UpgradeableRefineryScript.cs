using System.Globalization;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>With each level, the refinery collects more, has a higher capacity and more health, and looks bigger.</summary>
public sealed class UpgradeableRefineryScript : UpgradeableBase
{
    /// <summary>The visible parts and the obstacles for each level, starting at 0. The last ones are also used for all higher levels.</summary>
    public List<SceneObject> upgradeGraphics = [], upgradeNavObstacles = [];

    private float[] energyCollectorValues = [], storageIncrements = [], upgradeTimes = [], healthValues = [];
    private EnergySourceCollectorScript energyCollector = null!;
    private CheckpointStructureScript checkpointStructure = null!;
    private HealthBehaviour health = null!;

    protected override string UserAction => UserActions.PLAYER_UPGRADE_REFINERY;

    /// <summary>The currently visible part.</summary>
    public SceneObject ShownGraphic => upgradeGraphics[Math.Min(GetLevel(), upgradeGraphics.Count - 1)];

    public override Dictionary<string, string> GetTooltipData()
    {
        tooltipData["ExtractionRate"] = AtLevel(energyCollectorValues, GetLevel()).ToString(CultureInfo.InvariantCulture);
        tooltipData["StorageIncrement"] = AtLevel(storageIncrements, GetLevel()).ToString(CultureInfo.InvariantCulture);
        tooltipData["UpgradeTime"] = AtLevel(upgradeTimes, GetLevel()).ToString(CultureInfo.InvariantCulture);
        return tooltipData;
    }

    public override void OnPooled()
    {
        base.OnPooled();
        ShowLevel();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("upgrades");
        energyCollectorValues = ReadLevels(block.GetConfiguration("energyCollector"), "collectionAmount");
        storageIncrements = ReadLevels(block, "storageIncrements");
        upgradeTimes = ReadLevels(block, "upgradeTimes");
        healthValues = ReadLevels(block.GetConfiguration("health"), "health");
        ConfigureLevels(block, energyCollectorValues.Length);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        energyCollector = Get<EnergySourceCollectorScript>()!;
        checkpointStructure = Get<CheckpointStructureScript>()!;
        health = Get<HealthBehaviour>()!;
        ShowLevel();
    }

    /// <summary>Removes its modifiers, because they were made for the old level. The shield returns automatically.</summary>
    protected override void OnUpgraded()
    {
        var reached = GetLevel() - 1;
        energyCollector.EnergyCollectionAmount = AtLevel(energyCollectorValues, reached);
        var room = AtLevel(storageIncrements, reached);
        checkpointStructure.energyTotalIncrement += room;
        if (Player != null && Player.energy != null) Player.energy.IncreaseTotal(room);
        var share = health.GetFactor();
        health.initHealth = AtLevel(healthValues, reached) * health.healthMultiplier;
        health.SetFactor(share);
        ShowLevel();
        Get<ModifiersBehaviour>()?.RemoveAllModifiers();
    }

    private void ShowLevel()
    {
        ShowOnly(upgradeGraphics, GetLevel());
        ShowOnly(upgradeNavObstacles, GetLevel());
        Get<BasicSpriteTouchBehaviour>()?.sprites = [ShownGraphic.Get<Sprite>()!];
    }

    private static void ShowOnly(List<SceneObject> objects, int level)
    {
        for (var i = 0; i < objects.Count; i++) objects[i].SetActive(i == Math.Min(level, objects.Count - 1));
    }
}
