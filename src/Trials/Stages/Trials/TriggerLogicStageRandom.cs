using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// A stage whose rocks, control points and nests can be moved to random places at any time. There are attacks as long as there are few
/// living enemies.
/// </summary>
internal sealed partial class TriggerLogicStageRandom : TriggerLogicCampaign
{
    private const int MostAlive = 40;

    [NameOf("object")] private const string PlayersBase = "PatrolBase", Zone1 = "Patrol1", Zone2 = "Patrol2", Zone3 = "Patrol3";

    [NameOf("object")]
    private const string Nest1 = "Spawner1", Nest2 = "Spawner2", Nest3 = "Spawner3", Nest4 = "Spawner4", Nest5 = "Spawner5",
        Final1 = "CheckpointTriggerFinalWave1", Final2 = "CheckpointTriggerFinalWave2", Final3 = "CheckpointTriggerFinalWave3",
        Edge0 = "SpawnerExt0", Edge2 = "SpawnerExt2", Edge3 = "SpawnerExt3", Edge4 = "SpawnerExt4", Edge6 = "SpawnerExt6", Edge7 = "SpawnerExt7",
        Edge9 = "SpawnerExt9";

    private static readonly string[] zones = [PlayersBase, Zone1, Zone2, Zone3];
    private static readonly string[] nests = [Nest1, Nest2, Nest3, Nest4, Nest5];
    private static readonly string[] finalEvents = [Final1, Final2, Final3];

    private static readonly (string Spawner, int Pack)[] finalPacks =
        [(Edge2, 2), (Edge0, 1), (Edge7, 3), (Edge9, 3), (Edge3, 3), (Edge6, 3), (Edge4, 3)];

    [TriggerEventHandler("TimeTriggerSpawner0"), TriggerEventHandler("TimeTriggerSpawner1"), TriggerEventHandler("TimeTriggerSpawner2")]
    public void OnAttack(TriggerEvent attack)
    {
        if (StatUtils.CountAliveUnits(Players.PLAYER_1) > MostAlive)
        {
            if (attack.GetCurrentTrigger() is TimeTrigger clock) clock.cooldown.total = Rng.Range(20, 30);
            return;
        }
        foreach (var zone in zones)
            if (randomActiveSpawnerId(nests) is { } nest) SendPatrol(nest, new SendPackParameter { packId = Rng.Range(0, 4), patrolId = zone });
    }

    /// <summary>Once the stage has gone beyond Action, it can't return to it.</summary>
    public void setLevelState(LevelState state)
    {
        if (state == levelState || state == LevelState.Action && levelState > LevelState.Action) return;
        levelState = state;
        if (state == LevelState.Init) PackLevel = 0;
        if (state != LevelState.Finale) return;
        Work.Call(this, 1, SendFinalPack);
        Work.Call(this, 20, SendFinalPack);
        foreach (var trigger in finalEvents) GenericLogic.ActivateTriggerByName(trigger);
    }

    protected override void OnStart()
    {
        base.OnStart();
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "everything lies somewhere else", GenerateRandomLevel);
        keys.Released(Key.Alpha2, "the finale begins", () => setLevelState(LevelState.Finale));
    }

    private void SendFinalPack()
    {
        foreach (var (spawner, pack) in finalPacks) SendPatrol(spawner, new SendPackParameter { packId = pack, patrolId = PlayersBase });
    }
}
