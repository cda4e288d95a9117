using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Captures a field of crystals and builds on it, with the real structures, prices and effects.</summary>
public sealed class CrystalsSceneTests : SceneTest
{
    private readonly ArmyPlayerController player;

    public CrystalsSceneTests()
    {
        Play("crystals");
        GameLoop.Run(2);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
    }

    [Fact]
    public void Rangers_take_a_field_and_walk_out_from_under_the_refinery()
    {
        var field = Point("Middle");
        var place = field.Transform.Position.ToVector2();
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: true, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(26);
        Assert.Equal(Players.PLAYER_0, field.currentPlayer);
        Assert.Equal(3, field.GetStructure()!.Get<CheckpointStructureScript>()!.towerHolders.Count);
        squad.ChangeSquadPosition(place + new Vector2(-150, -20), showFeedback: false);
        GameLoop.RunSeconds(6);
        Assert.All(squad.squadSlots, slot => Assert.InRange(slot.unit!.Transform.Position.X, place.X - 190, place.X - 110));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_tower_is_built_fights_with_its_specials_and_gives_its_place_back()
    {
        player.GiveEnergyReward(1000);
        var holder = Point("Home").GetStructure()!.Get<CheckpointStructureScript>()!.towerHolders[1];
        Click(holder.Transform.Position.ToVector2());
        Assert.True(UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(holder.Object));
        holder.Build(TowerType.MINIGUN);
        holder.Build(TowerType.MINIGUN);
        Assert.Equal(1120, player.energy!.GetCurrentEnergy());
        var tower = holder.Tower!;
        GameLoop.RunSeconds(4.5);
        Assert.False(tower.targetable!.IsSelectable());
        GameLoop.RunSeconds(2);
        Assert.True(tower.targetable.IsSelectable());

        var specials = tower.Get<TowerSpecialsController>()!;
        specials.Upgrade(0);
        specials.Upgrade(1);
        Assert.Equal((1050f, 5700f), (player.energy.GetCurrentEnergy(), tower.GetHealth()!.GetTotalHealth()));
        tower.GetHealth()!.currentHealth -= 1500;
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/fellplague")!)!.Get<HealthBehaviour>()!;
        enemy.initHealth = enemy.currentHealth = 5000;
        enemy.Transform.Place(tower.Transform.Position + new Vector3(150, -40, 0));
        var burned = false;
        for (var i = 0; i < 60 * 12; i++)
        {
            GameLoop.Run(1);
            burned |= tower.Get<TowerMinigunRangeAttackBehaviour>()!.IsInferno;
        }
        Assert.True(burned);
        Assert.InRange(enemy.currentHealth, 0, 4500);

        player.RecallTower(tower);
        player.RecallTower(tower);
        GameLoop.RunSeconds(2);
        Assert.Equal((false, true, true), (tower.Object.ActiveSelf, holder.Object.ActiveSelf, holder.CanFortify));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_refinery_grows_gets_shield_and_radar_and_ends_in_ruins()
    {
        player.GiveEnergyReward(1000);
        var refinery = Point("Home").GetStructure()!.Get<CheckpointArmyStructureScript>()!;
        var health = refinery.Get<HealthBehaviour>()!;
        Assert.Equal((1, 100f, 3500f), (refinery.Get<UpgradeableRefineryScript>()!.GetLevel(), player.energy!.GetTotalEnergy(), health.initHealth));
        var holder = refinery.towerHolders[0];
        holder.Build(TowerType.MINIGUN);
        GameLoop.RunSeconds(7);
        var tower = holder.Tower!;
        refinery.Get<CheckpointArmyStructureShieldControllerScript>()!.Upgrade();
        player.BuildArmyRadar(refinery, 50, 600);
        GameLoop.RunSeconds(3);
        Assert.Equal((1, 600f, 1.15f), (refinery.GetArmyRadarCurrentLevel(), refinery.GetArmyRadarMaxRange(), tower.Get<RangeMultiplier>()!.rangeMultiplier));
        Assert.True(tower.Get<ModifiersBehaviour>()!.GetModifier<ShieldModifier>()!.IsActivated);

        health.ForceKill();
        GameLoop.RunSeconds(1.3);
        Assert.NotNull(SceneObject.Find("Refinery ruins"));
        Assert.Equal((false, 0f, true), (refinery.Object.ActiveSelf, player.energy.GetTotalEnergy(), Point("Home").NotControlled));
        GameLoop.RunSeconds(3);
        foreach (var name in (string[])["Refinery ruins", "Refinery operator", "Radar", "Structure shield", "Tower swap"]) Assert.Null(SceneObject.Find(name));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_grown_refinery_is_selected_at_its_edge_and_lights_up_when_struck()
    {
        var refinery = Point("Home").GetStructure()!;
        var shown = refinery.Get<UpgradeableRefineryScript>()!.ShownGraphic.Get<Sprite>()!;
        var edge = shown.LocalBounds.Max.X - 3;
        Click(shown.Transform.Position.ToVector2() + new Vector2(edge, 4));
        Assert.True(UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(refinery));
        refinery.Get<HealthBehaviour>()!.doDamage(new DamageData(null, 10, DamageType.Normal, RangeType.Ranged));
        Assert.NotNull(shown.Material);
    }

    [Fact]
    public void Enemies_break_towers_and_refinery_and_take_the_field_for_themselves()
    {
        player.GiveEnergyReward(100);
        var middle = Point("Middle");
        middle.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(8);
        var refinery = middle.GetStructure()!;
        refinery.Get<CheckpointStructureScript>()!.towerHolders[0].Build(TowerType.MINIGUN);
        var tower = refinery.Get<CheckpointStructureScript>()!.towerHolders[0].Tower!;
        var towerFell = double.MaxValue;
        var refineryFell = double.MaxValue;
        for (var seconds = 0; seconds < 900 && middle.currentPlayer != Players.PLAYER_1; seconds++)
        {
            GameLoop.RunSeconds(1);
            if (!tower.Object.ActiveSelf) towerFell = Math.Min(towerFell, Time.Now);
            if (!refinery.ActiveSelf) refineryFell = Math.Min(refineryFell, Time.Now);
        }
        Assert.Equal(Players.PLAYER_1, middle.currentPlayer);
        Assert.True(towerFell <= refineryFell);
        GameLoop.RunSeconds(8);
        Assert.Equal(Players.PLAYER_1, middle.GetStructure()!.Get<TargetableBehaviour>()!.playerName);
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_armed_tower_takes_its_enemies_along()
    {
        player.GiveEnergyReward(100);
        var holder = Point("Home").GetStructure()!.Get<CheckpointStructureScript>()!.towerHolders[2];
        holder.Build(TowerType.MINIGUN);
        GameLoop.RunSeconds(7);
        var enemy = PoolManager.Spawn(Assets.LoadTemplate("fellwright/fellplague")!)!.Get<HealthBehaviour>()!;
        enemy.initHealth = enemy.currentHealth = 50000;
        enemy.Transform.Place(holder.Tower!.Transform.Position + new Vector3(50, 0, 0));
        GameLoop.Run(2);
        var armed = ConfigurationDictionaryImpl.CloneConfiguration(GameSettings.currentGameSettings.GetConfiguration("tower_self_destruct"), null);
        armed.GetConfiguration("explodeOnDeath").SetBool("enabled", true);
        holder.Tower.Object.GetInChildren<ExplodeOnDeathScript>()!.OnConfiguration(armed);
        var before = enemy.currentHealth;
        holder.Tower.GetHealth()!.Kill();
        Assert.InRange(before - enemy.currentHealth, 500, 700); // a fifth of its health
        GameLoop.RunSeconds(1.5);
        Assert.InRange(before - enemy.currentHealth, 701, 4000); // the bombs
        Assert.Empty(complaints);
    }

    [Fact]
    public void Pickups_give_their_reward_and_go()
    {
        var (energy, points) = (player.energy!.GetCurrentEnergy(), player.totalCommandPoints);
        var opened = 0;
        SceneObject.Find("Supplies")!.Get<ArmyChestScript>()!.EventChestReward.Add(_ => opened++);
        foreach (var name in (string[])["Heap", "Lost token", "Supplies"]) SceneObject.Find(name)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(3);
        Assert.Equal((energy + 75, points + 1, 1), (player.energy.GetCurrentEnergy(), player.totalCommandPoints, opened));
        foreach (var name in (string[])["Heap", "Lost token", "Supplies"]) Assert.Null(SceneObject.Find(name));
        Assert.Empty(complaints);
    }

    private static void Click(Vector2 place)
    {
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(place));
        GameLoop.Run(3);
    }

    private static CheckpointScript Point(string name) => SceneObject.Find(name)!.Get<CheckpointScript>()!;
}
