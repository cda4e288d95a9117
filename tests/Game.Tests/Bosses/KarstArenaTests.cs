using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Karst's way through his places, and how the Rarozira follows him.</summary>
public sealed class KarstArenaTests : SceneTest
{
    private const float Longest = 90;

    private static readonly Vector2 holdingPoint = new(0, -1036);

    private static TriggerLogicStage21 Arena => (TriggerLogicStage21)TriggerLogic.Current!;
    private static RaadBossPositionScript First => Arena.bossPositionsController.Positions[0];
    private static RaadBossPositionScript Second => Arena.bossPositionsController.Positions[1];
    private static TargetableBehaviour Rarozira => Arena.Rarozira!;
    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    public KarstArenaTests()
    {
        Play("karst");
        GameLoop.Run(1);
        WaitFor(static () => First.IsSpawningBoss);
    }

    [Fact]
    public void Nobody_walks_in_before_the_portal_stands()
    {
        Assert.All(Soldiers(), static squad => Assert.Equal(holdingPoint, Place(squad)));
        WaitFor(static () => !First.IsSpawningBoss);
        GameLoop.RunSeconds(0.2);
        Assert.All(Soldiers(), static squad => Assert.InRange(Place(squad).Y, 0, 400));
        WaitFor(static () => Arena.IsFighting);
        Assert.Equal(6, Soldiers().Count); // the Rarozira, the hero, and four who came with the plan
        Assert.False(Second.modelContainer.ActiveInScene);
        Assert.Empty(complaints);
    }

    /// <summary>With rocks all around her, each step that the player didn't ask for could be her last.</summary>
    [Fact]
    public void Neither_a_crowd_nor_a_blow_moves_the_Rarozira()
    {
        WaitFor(static () => Arena.IsFighting);
        GameLoop.RunSeconds(5);
        var here = Rarozira.GetPosition();
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
            .FindAll(static soldier => soldier != Rarozira && soldier.RelocateOverlapping != null);
        Assert.InRange(soldiers.Count, 5, 100);
        for (var second = 0; second < 6; second++)
        {
            foreach (var soldier in soldiers) soldier.Transform.Place(here.ToVector3());
            Rarozira.modifiers!.AddModifier<RelocateModifier>("Blow")
                .Configure(new RelocateModifierConfiguration { direction = Vector2.UnitX, distance = 100, duration = 0.5f });
            GameLoop.RunSeconds(1);
        }
        Assert.Equal(here, Rarozira.GetPosition());
    }

    [Fact]
    public void Whoever_is_behind_his_hand_shows_through()
    {
        WaitFor(static () => Arena.IsFighting);
        var (view, list) = (SceneObject.FindFirst<SelectedBehindOthers>()!, new DrawList());
        view.Trace(list, null);
        Assert.Equal(0, list.VertexCount);
        var soldier = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
            .Find(static unit => unit != Rarozira && unit.targetType == TargetType.Unit)!;
        soldier.Get<NavMovementBehaviour>()!.GetNavMovement().RelocateEnabled = false;
        var hand = First.raadBoss.Get<FigureTouchBehaviour>()!.figures[2].WorldBounds;
        for (var i = 0; i < 15; i++)
        {
            soldier.Transform.Place((hand.Center - soldier.bounds.Center.ToVector2()).ToVector3());
            GameLoop.Run(1);
        }
        view.Trace(list, null);
        Assert.True(list.VertexCount > 0);
    }

    /// <summary>Otherwise banners would cover him: they only keep clear of a boss with a panel.</summary>
    [Fact]
    public void His_panel_is_about_him_at_his_current_place()
    {
        WaitFor(static () => Arena.IsFighting);
        var view = SceneObject.FindFirst<RaadBossFightView>()!;
        Assert.Equal(First.raadBoss.Get<HealthBehaviour>(), view.Boss);
        Arena.GoToPosition(2);
        Assert.Equal(Second.raadBoss.Get<HealthBehaviour>(), view.Boss);
    }

    [Fact]
    public void A_story_can_show_the_next_portal_early_and_let_it_flicker()
    {
        var portal = Second.portal;
        Assert.False(portal.Object.ActiveSelf);
        Arena.bossPositionsController.ActivatePortal(2);
        Assert.True(portal.Object.ActiveSelf);
        Arena.bossPositionsController.PortalAlert(2);
        Assert.Empty(complaints);
    }

    [Fact]
    public void She_goes_through_the_open_portal_and_comes_out_of_the_next_one_as_she_was()
    {
        WaitFor(static () => Arena.IsFighting);
        var portal = First.portal.Transform.Position.ToVector2();
        var squad = First.GetRaroziraSquad()!;
        squad.ChangeSquadPosition(portal, showFeedback: false);
        Assert.Equal(portal, squad.rallyPoint); // closed, it leads nowhere
        First.raadBoss.Get<HealthBehaviour>()!.Kill();
        squad.ChangeSquadPosition(portal + new Vector2(50, 20), showFeedback: false);
        Assert.Equal(First.portal.GetPositionData().EntryPoint, squad.rallyPoint);

        // Others are there too, and a bomb with a rock in it is in the air.
        var near = Soldiers().Find(static other => other is not HeroSquadBehaviour)!;
        near.ForceRelocate(portal + new Vector2(100, -60));
        WaitFor(static () => !Rarozira.CanReceiveModifier);
        Assert.False(Rarozira.health!.Enabled || squad.IsSelectable() || First.raadBoss.Object.ActiveSelf);
        Assert.InRange(Vector2.Distance(near.rallyPoint, portal), 170, 400);
        Assert.All(near.squadSlots, static slot => Assert.False(slot.unit!.Get<TargetableBehaviour>()!.CanAttack));
        var (bomb, rock) = (PoolManager.Spawn(Load("bosses/karst/bomb_rock"))!, PoolManager.Spawn(Load("bosses/karst/rock"))!);
        bomb.Get<ProjectileActivateObjectOnHit>()!.AddObjectToActivate(rock);

        WaitFor(static () => Arena.bossPositionsController.CurrentPosition == 2);
        Assert.False(bomb.ActiveSelf || First.modelContainer.ActiveSelf);
        Assert.True(rock.Get<PoolableBehaviour>()!.isPooled);
        WaitFor(static () => Arena.IsFighting);
        Assert.True(Rarozira.CanReceiveModifier && Rarozira.health!.Enabled && squad.IsSelectable());
        Assert.All(near.squadSlots, static slot => Assert.True(slot.unit!.Get<TargetableBehaviour>()!.CanAttack));
        Rarozira.CanReceiveModifier = false; // forbidden once, no matter how often he does it
        Assert.False(Rarozira.CanReceiveModifier);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Soldiers_who_fell_at_one_place_are_back_at_the_next()
    {
        WaitFor(static () => Arena.IsFighting);
        var hero = Player.GetMainHeroSquad()!.GetHeroUnit()!.Get<HealthBehaviour>()!;
        hero.Kill();
        foreach (var squad in Soldiers().Where(static squad => squad is not HeroSquadBehaviour))
            foreach (var unit in squad.squadSlots.ConvertAll(static slot => slot.unit)) unit!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(2);
        Arena.SkipTo(2);
        WaitFor(static () => Arena.bossPositionsController.CurrentPosition == 2 && Arena.IsFighting);
        GameLoop.RunSeconds(3);
        Assert.True(hero.IsAlive());
        Assert.Equal(6, Soldiers().Count);
        Assert.All(Soldiers(), static squad => Assert.InRange(Vector2.Distance(Place(squad), Second.Transform.Position.ToVector2()), 0, 500));
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_his_last_death_nothing_of_him_shines_or_sounds()
    {
        WaitFor(static () => Arena.IsFighting);
        Rarozira.health!.SetInvulnerable(true);
        Arena.SkipTo(3);
        WaitFor(static () => Arena.bossPositionsController.CurrentPosition == 3 && Arena.IsFighting);
        GameLoop.RunSeconds(2);
        foreach (var group in Arena.bossPositionsController.Positions[2].GetInChildren<RaadBossPowersController>()!.powerGroups)
            if (group is not RaadBossPowerDynamicGroupScript) group.FirePower(forced: true); // those throw their charges first
        GameLoop.RunSeconds(2);
        Assert.NotEqual("", Left());
        Arena.SkipTo(4);
        WaitFor(static () => GenericLogic.IsGameFinished);
        Assert.Equal("", Left());
        Assert.DoesNotContain(SoundMixer.Playing, static voice => voice is { Loops: true, IsPlaying: true });
        Assert.Empty(complaints);
    }

    private static string Left() => string.Join(' ', (string[])[
        Count<ProjectileWarningDecal>(), Count<MissileBehaviour>(), Count<ParabolaBehaviour>(), Count<RaadBossLaserRayScript>(), Count<AreaEffectBehaviour>(),
        Count<RaadBossPowerChargeView>(), Count<ParticleEmitterBaseBehaviour>()]).Trim();

    private static string Count<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found.Count == 0 ? "" : $"{found.Count} {typeof(T).Name}";
    }

    private static Template Load(string name) => Assets.LoadTemplate(name)!;

    private static List<SquadBehaviour> Soldiers() => [.. UniqueGameObjects.GetWorld()!.GetSquads()];

    private static Vector2 Place(SquadBehaviour squad) => squad.Transform.Position.ToVector2();

    private static void WaitFor(Func<bool> condition)
    {
        for (var end = Time.Now + Longest; !condition(); GameLoop.Run(1)) Assert.True(Time.Now < end, "it never happens");
    }
}
