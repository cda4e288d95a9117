using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Towers, squads and a hero with many upgrades, against enemies that guard a place. It counts the snipers' instant kills.</summary>
internal sealed partial class RocketTowerTestSceneScript : BaseTestSceneScript
{
    private const string SniperChance = "army_sniper.specialInstakill";

    /// <summary>The names used in packs, for the buttons and key 1.</summary>
    [NameOf("unit")] public string[] enemyToSpawn = [];
    public int enemyToSpawnIndex, pathIndex, subpath;

    /// <summary>If it isn't set, the first spawner in the scene is used.</summary>
    public Spawner? spawner;
    [NameOf("object")] public string patrolId = "PatrolZone";
    public string heroConfigurationKey = "HeroDuzevu";

    private PatrolChaseBehaviour? patrolChase;
    private int totalShoots, instakillShoots;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (patrolId.Length > 0) patrolChase = new SceneObject(nameof(PatrolChaseBehaviour)).Add<PatrolChaseBehaviour>();
        InitGameSettings();
    }

    protected override void OnStart()
    {
        if (spawner == null) spawner = SceneObject.FindFirst<Spawner>();
        CountShots();
        TrialHeroes.Lead(heroConfigurationKey);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        foreach (var action in (string[])["ArmyMarineSquad", "ArmySniperSquad", "MechaFlamewalkerSquad", "MechaShellstormSquad", "TowerMinigun", "TowerRocket"])
            GenericLogic.SetPlayerEnabledAction(player, action, true);
        player.PlayWithAllTowerSpecials = true;
        if (SceneObject.FindFirst<FellwrightEtherLeechStealEnergySpecialScript>() is { } leech) Guard(leech.Object);
        TrialPowers.Equip();
        if (UniqueGameObjects.GetDebugPanel() is { Exists: true } panel) AddTo(panel);
        DeclareKeys();
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        for (var i = 0; i < enemyToSpawn.Length; i++)
        {
            var index = i;
            panel.AddButton($"Spawn Enemy {index}", _ => SpawnEnemy(index));
        }
        panel.AddButton("Spawn PACK", _ => SendPack());
        var chance = GameSettings.currentGameSettings.GetConfigurationFromPath(SniperChance, null)!.GetFloat("probability");
        panel.AddPanelLabel($"Deadly shots: {{0}} %, set to {100 * chance:0} %",
            label => label.Write(totalShoots == 0 ? 0 : 100 * instakillShoots / totalShoots));
    }

    /// <summary>Sends one enemy of each kind.</summary>
    private void SendPack()
    {
        var wave = new Wave(0, [.. enemyToSpawn.Select(unit => new WaveSpawn(unit, 0, subpath))]);
        spawner!.StartPack(new Pack(null, [new PackVariation([wave])]), 1, pathIndex, patrolId, onlyPatrol: false, group: 0);
    }

    private void CountShots()
    {
        var snipers = new List<ArmySniperRangeAttackScript>();
        SceneObject.FindAll(snipers);
        foreach (var sniper in snipers) sniper.OnFireCallback.Add(OnSniperShoot);
    }

    private void OnSniperShoot(bool deadly)
    {
        totalShoots++;
        if (deadly) instakillShoots++;
    }

    private void SpawnEnemy(int index)
    {
        var enemy = spawner!.SpawnUnit(new WaveSpawn(enemyToSpawn[index], 0, subpath) { pathIndex = pathIndex });
        if (enemy != null) Guard(enemy);
    }

    private void Guard(SceneObject enemy)
    {
        if (patrolChase == null) return;
        patrolChase.AddEnemy(enemy, addToList: true);
        enemy.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(patrolId);
    }
}
