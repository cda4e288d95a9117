using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A button on the panel that takes the eighth stage to Old Grumble's arrival in a few seconds, with bases, towers and energy.</summary>
internal sealed class BossStartFightShortcutLogic : StageShortcut
{
    [NameOf("object")] private const string North = "SpawnerExt0";

    // Seconds of game time.
    private const float Gathering = 3, Taking = 6, Building = 6, Upgrading = 2;

    private static readonly Vector2 besideNorthBase = new(228, 310);
    private static readonly TowerType[] towers = [TowerType.MINIGUN, TowerType.ROCKET];

    protected override string Caption => "To Old Grumble";

    protected override float Haste => 5;

    public void SkipToBossActivation() => Skip();

    protected override IEnumerator<Wait> Shortcut()
    {
        var stage = (TriggerLogicStage8)TriggerLogic.Current!;
        if (stage.bossControllerObject.ActiveSelf) yield break;
        stage.PreBossPackDeath = false; // otherwise he would come with the third base, and die with the swarm below
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        GenericLogic.KillPlayerUnits(Players.PLAYER_1);
        Gather(besideNorthBase);
        yield return Wait.Seconds(Gathering);

        foreach (var point in FindAll<CheckpointScript>()) point.GetCapturableScript()!.Capture(Players.PLAYER_0);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1);
        yield return Wait.Seconds(Taking);

        foreach (var site in FindAll<TowerHolderScript>())
            if (site.CanFortify) player.BuildTower(towers[Rng.Range(0, towers.Length)], site);
        yield return Wait.Seconds(Building);

        foreach (var tower in FindAll<TowerSpecialsController>()) tower.Upgrade(Rng.Range(0, tower.Count));
        foreach (var refinery in FindAll<CheckpointArmyStructureScript>())
        {
            if (Rng.Range(0, 2) == 1) refinery.CreateArmyRadar();
            else refinery.Get<CheckpointArmyStructureShieldControllerScript>()?.Upgrade();
        }
        player.Get<PlayerEnergyScript>()!.Fill();
        yield return Wait.Seconds(Upgrading);

        TriggerLogicStage8.DisableSpawner(North);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1);
        stage.PreBossPackDeath = true;
    }
}
