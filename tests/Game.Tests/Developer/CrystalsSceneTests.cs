using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Takes a field of crystals and builds on it, with the real structures, prices and effects.</summary>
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
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, true, null, false)!;
        GameLoop.RunSeconds(26);
        Assert.Equal(Players.PLAYER_0, field.currentPlayer);
        Assert.Equal(3, field.GetStructure()!.Get<CheckpointStructureScript>()!.towerHolders.Count);
        squad.ChangeSquadPosition(place + new Vector2(-150, -20), false);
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

    private static void Click(Vector2 place)
    {
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(place));
        GameLoop.Run(3);
    }

    private static CheckpointScript Point(string name) => SceneObject.Find(name)!.Get<CheckpointScript>()!;
}
