using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

// Reactions that depend on more than a single event. The story says which enemies come with each of them.
public sealed partial class TriggerLogicStage7
{
    [NameOf("object")] private const string KeepWalking = "T_KeepWalking", West = "Checkpoint5";
    [NameOf("wave")] private const string Cracked = "Egg cracked", Leaking = "Egg leaking", Broken = "Egg nearly broken", AtTheGate = "Boulders at the gate";
    [NameOf("wave")] private const string WestTaken = "The west is his", WestOpen = "The west isn't his";
    [NameOf("wave")] private const string FromPlain = "South mouth, from the plain", FromCrater = "South mouth, from the crater";

    private const string NestA = "A", NestB = "B", SpawnerPrefix = "Spawner";

    /// <summary>They feed on the refinery in the west, and burst with it.</summary>
    public List<GenericProjectileParticleSpawnerScript> veinList = [];

    private bool healthSend1, healthSend3, healthSend2, cannonOneWasShoot;

    /// <summary>Wakes all of them at the same time.</summary>
    public override void WakeUpFromList(IReadOnlyList<string> idleStoneIds, string patrolZoneID)
    {
        foreach (var id in idleStoneIds)
            if (idleStoneDictionary.TryGetValue(id, out var sleeper) && sleeper != null) sleeper.WakeUp(patrolZoneID, 0);
    }

    /// <summary>In this stage, "A" is short for "SpawnerA". The story uses full names.</summary>
    protected override string ProcessSpawnerName(string spawnId) =>
        spawnId.StartsWith(SpawnerPrefix, StringComparison.Ordinal) ? spawnId : SpawnerPrefix + base.ProcessSpawnerName(spawnId);

    /// <summary>Once the nest in the west is destroyed, the player meets stronger packs.</summary>
    [TriggerEventHandler("AreaTriggerZona5")]
    public void OnWestMouthPassed(TriggerEvent passed)
    {
        if (!isAlive(NestA)) PackLevel++;
    }

    [TriggerEventHandler("AreaTriggerZona10")]
    public void OnSouthMouth(TriggerEvent entered)
    {
        if (!isAlive(NestB)) SendWave(Rng.Range(0, 10) <= 5 ? FromPlain : FromCrater);
    }

    [TriggerEventHandler("AreaTriggerZona12")]
    public void OnNorthOfWestRefinery(TriggerEvent entered) => SendWave(isCheckpointConquered(West) ? WestTaken : WestOpen);

    [TriggerEventHandler("DamageTriggerEnemyCannon1")]
    public void OnCannonHit(TriggerEvent hit)
    {
        if (!cannonOneWasShoot) PackLevel++;
        cannonOneWasShoot = true;
    }

    [TriggerEventHandler("CheckpointTriggerCaptured5")]
    public void OnWestTaken(TriggerEvent taken)
    {
        foreach (var vein in veinList)
        {
            vein.ForceSpawnParticle();
            vein.Object.SetActive(false);
        }
    }

    /// <summary>The crater reacts three times, and a single hit can trigger all three.</summary>
    [TriggerEventHandler("DamageTriggerEnemyBaseHealth")]
    public void OnEggHit(TriggerEvent hit)
    {
        Answer(0.85f, ref healthSend1, Cracked);
        Answer(0.65f, ref healthSend3, Leaking);
        Answer(0.35f, ref healthSend2, Broken);
    }

    private void Answer(float health, ref bool sent, string wave)
    {
        if (sent || checkpointFellwrightEggHealth.GetFactor() > health) return;
        sent = true;
        SendWave(wave);
        SceneObject.Find(KeepWalking)!.Get<TimeTrigger>()!.cooldown.Deplete();
    }
}
