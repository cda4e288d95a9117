using System.Diagnostics;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Eleven arenas, one for each insect. A kind of squad fights in all of them at the same time. The log shows which insects survived longer
/// or shorter than expected.
/// </summary>
internal sealed class UnitsAndEnemiesTestBehaviour : BaseTestSceneScript
{
    private const float SecondsToDie = 2, SecondsToSpare = 6;

    private static readonly (Key, string)[] single =
    [
        (Key.Alpha1, "a vilerunner"), (Key.Alpha2, "a fellplague"), (Key.Alpha3, "a spitterbug"), (Key.Alpha4, "a mindbane"),
        (Key.Alpha5, "a direbomber"), (Key.Alpha6, "a grimcrusher"), (Key.Alpha7, "an ether leech"), (Key.Alpha8, "a fellswarm"),
        (Key.Alpha9, "a fellwing"), (Key.Alpha0, "a blight mother"), (Key.Minus, "a hammergrub"),
    ];

    private static readonly (Key, string, SquadType)[] squads =
    [
        (Key.Q, "rangers", SquadType.ARMY_RANGER), (Key.W, "snipers", SquadType.ARMY_SNIPER), (Key.E, "gunners", SquadType.ARMY_GUNNER),
        (Key.A, "guardians", SquadType.MASTER_GUARDIAN), (Key.S, "diplomats", SquadType.MASTER_DIPLOMAT),
        (Key.Z, "a flamewalker", SquadType.MECHA_FLAMEWALKER), (Key.X, "a shellstorm", SquadType.MECHA_SHELLSTORM),
        (Key.C, "a brawler", SquadType.MECHA_BRAWLER),
    ];

    private readonly List<EnemiesPatrolZoneBehaviour> patrolZones = [];
    private readonly List<Spawner> spawners = [];
    private UnitsAndEnemiesSpawnerBehaviour unitSpawner = null!;

    /// <summary>The results of the latest test: how many seconds each kind of insect survived. Each test creates a new object.</summary>
    public DataUnit? CurrentData { get; private set; }

    /// <summary>Ends the current test, and starts one for this kind of squad, as defined in the table.</summary>
    public void TestUnit(Dictionary<SquadType, DataUnit> reference, SquadType squad)
    {
        var clock = Stopwatch.StartNew();
        Work.CancelAll(runCompletions: true);
        GenericLogic.KillEverything();
        Work.Call(this, SecondsToDie, () => Begin(reference[squad]));
        Log.Info(FormattableString.Invariant($"time insumed: {clock.Elapsed.TotalSeconds}"));
    }

    protected override void OnStart()
    {
        base.OnStart();
        unitSpawner = Object.Add<UnitsAndEnemiesSpawnerBehaviour>();
        for (var i = 1; i <= KillTimes.EnemyNames.Length; i++)
        {
            patrolZones.Add(GameObjectExtensions.Find<EnemiesPatrolZoneBehaviour>($"PatrolZone{i}")!);
            spawners.Add(GameObjectExtensions.Find<Spawner>($"EnemyFellwrightSpawner{i}")!);
        }
        for (var i = 0; i < single.Length; i++)
        {
            var enemy = KillTimes.EnemyNames[i];
            Keys.Pressed(single[i].Item1, single[i].Item2, () => unitSpawner.SpawnEnemy(enemy, spawners[0], patrolZones[0], 1, null));
        }
        foreach (var (key, words, squad) in squads)
            Keys.Pressed(key, $"{words} against all", () => TestUnit(KillTimes.GenerateReferenceDataTable(), squad));
        Keys.Pressed(Key.L, "everybody dies", GenericLogic.KillEverything);
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        ShowCounters(panel);
        panel.AddButton("Kill everything", static _ => GenericLogic.KillEverything());
    }

    private void Begin(DataUnit reference)
    {
        var measured = CurrentData = new DataUnit(reference.unitType, KillTimes.CreateEmptyDataEnemyTable());
        for (var i = 0; i < KillTimes.EnemyNames.Length; i++)
        {
            var (enemy, fight) = (KillTimes.EnemyNames[i], reference.enemiesData[KillTimes.EnemyNames[i]]);
            if (fight.cantEnemies <= 0 || fight.cantSoldiers <= 0) continue;
            unitSpawner.SpawnSquad(reference.unitType, patrolZones[i], fight.cantSoldiers);
            unitSpawner.SpawnEnemy(enemy, spawners[i], patrolZones[i], fight.cantEnemies, group => Note(group, measured));
        }
        var longest = reference.enemiesData.Values.Max(static fight => fight.timeOfDeath);
        Work.Call(this, longest + SecondsToSpare, () =>
        {
            if (measured == CurrentData) CheckDataTable(reference, measured); // a test that was canceled before it began has no results
        });
    }

    private static void Note(UnitsGroupEvent group, DataUnit measured)
    {
        Log.Info(FormattableString.Invariant($"All {group.enemyName}s died in: {group.timeOfDeath}"));
        measured.enemiesData[group.enemyName] = measured.enemiesData[group.enemyName] with { timeOfDeath = group.timeOfDeath };
    }

    private static void CheckDataTable(DataUnit reference, DataUnit measured)
    {
        Log.Warning($"Checking Squad: {reference.unitType}");
        var failed = false;
        foreach (var name in KillTimes.EnemyNames)
        {
            var (fight, time) = (reference.enemiesData[name], measured.enemiesData[name].timeOfDeath);
            if (fight.cantEnemies <= 0 || fight.timeOfDeath >= time - fight.buffer && fight.timeOfDeath <= time + fight.buffer) continue;
            Log.Warning(FormattableString.Invariant($"\ttake more time than spected to kill {name} time: {time} expected: {fight.timeOfDeath}"));
            failed = true;
        }
        Log.Warning(failed ? "ERROR: check warnings for more info" : "OK");
    }
}
