using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Engine.Text;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Clerk Zero in his arena, act by act.</summary>
public sealed class ClerkZeroTests : SceneTest
{
    private const float Longest = 60;

    private static ClerkZeroArena Arena => (ClerkZeroArena)TriggerLogic.Current!;
    private static EnemyPeripheralBossAI Clerk => Arena.Clerk!;
    private static EnemyPeripheralBossController Body => Clerk.controller;
    private static int Staff => Body.Minions.Count + Body.Crawlers.Count;

    [Fact]
    public void He_loses_a_part_of_himself_with_each_act_and_falls_with_the_last()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        Assert.Equal(2, Body.Minions.Count);
        Clerk.FirstState.StartWave(); // the act ends while the wave is still running
        Body.health.doDamage(new DamageData { damage = 1000000 }); // however fast that is
        WaitFor(static () => Staff == 0);
        var bubble = Body.dialog!.GetInChildren<CanvasGroup>()!;
        var spoke = false;
        while (Clerk.IsCinematic)
        {
            Assert.Equal(0, Staff);
            spoke |= bubble.Alpha == 1;
            GameLoop.Run(1);
        }
        Assert.True(spoke);

        Assert.Equal(2, Arena.Act);
        Assert.Equal(2, Body.Crawlers.Count);
        Body.health.Kill();
        WaitFor(static () => Arena.Act == 3);
        Assert.Equal(0, Staff);
        Assert.Equal(3, Body.BeamGuns.Count);

        WaitFor(static () => Clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams);
        Body.health.Kill();
        GameLoop.RunSeconds(0.5f);
        Assert.All(Body.BeamGuns, static gun => Assert.False(gun.IsActivated));
        WaitFor(static () => GameSceneScript.GetInstance().Outcome != null);
        Assert.True(GameSceneScript.GetInstance().Outcome!.Successful);
        Assert.True(Arena.MissionsManager.GetMainMission().GetObjective(0).IsDone);
        Assert.Empty(Body.BeamGuns); // none of them are left
        Assert.Empty(complaints);
    }

    [Fact]
    public void Between_two_salvos_he_stands_on_a_station_and_can_be_hit_from_the_ground_only()
    {
        Call();
        Arena.SkipTo(3);
        WaitFor(static () => Arena.Act == 3 && !Clerk.IsTransitioning);
        GameLoop.RunSeconds(0.5f);
        Assert.True(Body.airTargets.ActiveSelf);
        Clerk.ThirdState.EndSalvo();
        WaitFor(static () => Body.groundTargets.ActiveSelf);
        Assert.False(Body.airTargets.ActiveSelf);
        Assert.True(Clerk.ThirdState.IsInChargeStation);
        Clerk.ThirdState.LoadBeams();
        WaitFor(static () => Clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams);
        Assert.Equal(1, Clerk.ThirdState.Cycle);

        // With so little health left, he fires until he dies.
        Body.health.SetFactor(0.05f);
        Clerk.ThirdState.EndSalvo();
        GameLoop.RunSeconds(5);
        Assert.Equal(EnemyPeripheralBossAIBeamState.State.FiringBeams, Clerk.ThirdState.Doing);
    }

    [Fact]
    public void He_stays_marked_when_he_lands_and_a_squad_that_can_hit_him_follows()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var parts = Body.GetMultipleTargets();
        player.ToggleManualTargets(parts);
        var mark = PoolManager.Spawn(SceneObject.FindFirst<PrioritizeTargetTouchScript>()!.priorityTargetIndicatorTemplate)!.Get<PriorityTargetViewScript>()!;
        mark.SetTarget(FindPart(), player);
        var place = Body.Transform.Position.ToVector2() - new Vector2(0, 150);
        var squads = Array.ConvertAll(["ArmyMarine", "MechaBrawler"], (string kind) =>
            player.SpawnSquad(place, player.GetSquadTemplate(kind)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        GameLoop.RunSeconds(0.5);
        foreach (var squad in squads)
        {
            foreach (var slot in squad.squadSlots) slot.unit!.GetHealthComponent()!.SetInvulnerable(true);
            squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(FindPart());
        }
        foreach (var space in (MovementSpaceType[])[MovementSpaceType.Ground, MovementSpaceType.Air])
        {
            Body.PrepareForLandingOrTakeOff();
            GameLoop.RunSeconds(0.5);
            Assert.True(IsOrderRefused()); // they would only walk below him
            Body.EnableTargetables(space);
            GameLoop.RunSeconds(0.5);
            Assert.False(IsOrderRefused());
            Assert.All(parts, part => Assert.True(player.IsManualTarget(part)));
            Assert.Same(FindPart(), mark.GetTarget());
            Assert.Same(FindPart(), GoalOf(squads[0]));
            Assert.Equal(space == MovementSpaceType.Ground ? FindPart() : null, GoalOf(squads[1]));
        }

        static bool IsOrderRefused() => BeyondHarmScript.FindAt(Body.Transform.Position.ToVector2() + new Vector2(0, 100)) != null;
        static TargetableBehaviour FindPart() => Body.GetMultipleTargets().Find(static part => part.IsActiveAndEnabled)!;
        static TargetableBehaviour? GoalOf(SquadBehaviour squad) => squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove;
    }

    /// <summary>The order is given just before he takes off.</summary>
    [Theory]
    [InlineData("ArmyMarine")]
    [InlineData("MasterChanneller")] // he doesn't chase anybody
    public void Whoever_was_sent_against_him_follows_when_he_flies_away(string kind)
    {
        Call();
        Arena.SkipTo(3);
        WaitFor(static () => Arena.Act == 3 && !Clerk.IsTransitioning);
        Clerk.ThirdState.EndSalvo();
        WaitFor(static () => Body.groundTargets.ActiveSelf);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var station = Body.Transform.Position.ToVector2() - new Vector2(0, 150);
        var squad = player.SpawnSquad(station, player.GetSquadTemplate(kind)!, station, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        foreach (var slot in squad.squadSlots) slot.unit!.GetHealthComponent()!.SetInvulnerable(true);
        Clerk.ThirdState.LoadBeams();
        WaitFor(static () => Clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.MovingToBeamStation);
        squad.ChangeSquadPosition(station + new Vector2(0, 40), showFeedback: false);
        var part = Body.GetMultipleTargets().Find(static part => part.IsActiveAndEnabled);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(part);
        WaitFor(static () => Body.airTargets.ActiveSelf);
        GameLoop.RunSeconds(6);
        Assert.Equal(Body.airTargets.Transform, squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove!.Transform.Parent);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), Body.Transform.Position.ToVector2()), 0, 350);
    }

    /// <summary>The order is given before, while and after he takes off.</summary>
    [Theory]
    [InlineData(EnemyPeripheralBossAIBeamState.State.None, true)]
    [InlineData(EnemyPeripheralBossAIBeamState.State.MovingToBeamStation, true)]
    [InlineData(EnemyPeripheralBossAIBeamState.State.FiringBeams, true)]
    [InlineData(EnemyPeripheralBossAIBeamState.State.FiringBeams, false)]
    public void A_squad_that_cannot_hit_flyers_says_so_once_and_attacks_when_he_lands_again(
        EnemyPeripheralBossAIBeamState.State moment, bool isFree)
    {
        Call();
        Arena.SkipTo(3);
        WaitFor(static () => Arena.Act == 3 && !Clerk.IsTransitioning);
        Clerk.ThirdState.EndSalvo();
        WaitFor(static () => Clerk.ThirdState.IsInChargeStation);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = Body.Transform.Position.ToVector2() + new Vector2(100, -150);
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("MechaBrawler")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        squad.GetSquadUnit(0)!.GetHealthComponent()!.SetInvulnerable(true);
        if (moment != EnemyPeripheralBossAIBeamState.State.None) Clerk.ThirdState.LoadBeams();
        WaitFor(() => Clerk.ThirdState.Doing == moment);
        GameLoop.RunSeconds(0.5);
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(Body.Transform.Position.ToVector2());
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([squad]);
        GameLoop.Run(2);
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(Body.Transform.Position.ToVector2() + new Vector2(0, 100)), Key.Mouse1);
        GameLoop.Run(4);
        Clerk.ThirdState.LoadBeams();

        var (refusals, wasRefusing) = (0, false);
        for (var flights = 0; flights < 2; flights++)
        {
            WaitFor(Watch(static () => Body.airTargets.ActiveSelf));
            GameLoop.RunSeconds(0.1);
            Assert.Null(Goal());
            if (!isFree) squad.ChangeSquadPosition(place + new Vector2(50, 0), showFeedback: false);
            WaitFor(Watch(static () => Clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams));
            Clerk.ThirdState.EndSalvo();
            WaitFor(Watch(static () => Body.groundTargets.ActiveSelf));
            GameLoop.RunSeconds(0.5);
            Assert.Equal(isFree ? Body.GetMultipleTargets().Find(static part => part.IsActiveAndEnabled) : null, Goal());
            Clerk.ThirdState.LoadBeams();
        }
        Assert.Equal(1, refusals);

        TargetableBehaviour? Goal() => squad.GetSquadUnit(0)!.GetTargetable()!.ManualTargetMove;

        Func<bool> Watch(Func<bool> condition) => () =>
        {
            var texts = new List<TextMesh>();
            SceneObject.FindAll(texts);
            var isRefusing = texts.Exists(static text => text.Text == Localization.GetLocalizedString("REFUSED_FLYER"));
            if (isRefusing && !wasRefusing) refusals++;
            wasRefusing = isRefusing;
            return condition();
        };
    }

    [Fact]
    public void Whoever_is_sent_against_him_while_he_lands_turns_around_as_soon_as_he_can_be_hit()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = Body.Transform.Position.ToVector2() + new Vector2(150, -300);
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        foreach (var slot in squad.squadSlots) slot.unit!.GetHealthComponent()!.SetInvulnerable(true);
        Body.PrepareForLandingOrTakeOff();
        squad.ChangeSquadPosition(place - new Vector2(0, 300), showFeedback: false);
        GameLoop.RunSeconds(0.5);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().Await(Body.GetMultipleTargets()[0], isToldWhy: false);
        Body.EnableTargetables(MovementSpaceType.Ground);
        GameLoop.RunSeconds(0.5);
        var before = Vector2.Distance(squad.Transform.Position.ToVector2(), Body.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1);
        Assert.True(Vector2.Distance(squad.Transform.Position.ToVector2(), Body.Transform.Position.ToVector2()) < before);
    }

    [Fact]
    public void Ice_that_has_no_effect_on_him_says_so_once()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        const string ice = "power_frostbite_bomb";
        var power = new PowerControllerBase(ice, Assets.LoadTemplate("powers/frostbite")!, GameSettings.currentGameSettings.GetConfiguration(ice));
        power.InvokeSpecial(Body.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1.5);
        Assert.Equal(1, CountTexts("REMARK_CANNOT_FREEZE"));
    }

    [Fact]
    public void Signs_at_the_edge_know_where_he_is()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        var areas = new List<Rect>();
        DecisiveTargets.CollectBossAreas(areas, except: null);
        Assert.Single(areas);
    }

    /// <summary>Otherwise it would contradict the banner that says that he has landed.</summary>
    [Fact]
    public void The_text_that_he_cannot_be_hurt_disappears_as_soon_as_he_can()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        var camera = UniqueGameObjects.GetWorldCamera()!;
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(Body.Transform.Position.ToVector2());
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([UniqueGameObjects.GetWorld()!.GetSquads()[0]]);
        Body.PrepareForLandingOrTakeOff();
        GameLoop.RunSeconds(0.2);
        for (var click = 0; click < 2; click++)
        {
            InputFeed.Click(camera.WorldToScreen(Body.Transform.Position.ToVector2() + new Vector2(0, 100)), Key.Mouse1);
            GameLoop.RunSeconds(0.3);
        }
        Assert.Equal(2, CountTexts("BOSS_SAFE"));
        Body.EnableTargetables(MovementSpaceType.Ground);
        GameLoop.RunSeconds(0.1);
        Assert.Equal(0, CountTexts("BOSS_SAFE"));
    }

    [Fact]
    public void His_mark_comes_back_with_him_after_each_act()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        var player = UniqueGameObjects.GetMainPlayer()!;
        player.ToggleManualTargets(Body.GetMultipleTargets());
        var mark = PoolManager.Spawn(SceneObject.FindFirst<PrioritizeTargetTouchScript>()!.priorityTargetIndicatorTemplate)!.Get<PriorityTargetViewScript>()!;
        mark.SetTarget(Body.GetMultipleTargets()[0], player);
        var corner = mark.GetInChildren<Sprite>()!;
        for (var act = 2; act <= 3; act++)
        {
            Body.health.Kill();
            GameLoop.RunSeconds(0.5);
            Assert.False(corner.Visible);
            WaitFor(() => Arena.Act == act);
            GameLoop.RunSeconds(0.5);
            Assert.True(mark.Object.ActiveInScene && corner.Visible);
        }
        WaitFor(static () => Body.groundTargets.ActiveSelf);
        GameLoop.RunSeconds(0.5);
        Assert.True(mark.Object.ActiveInScene && corner.Visible);
        Assert.Equal(Body.groundTargets.Transform, mark.GetTarget()!.Transform.Parent);
    }

    [Fact]
    public void His_panel_stays_away_between_two_acts_even_if_the_HUD_comes_back()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        Body.health.Kill();
        GameLoop.RunSeconds(2);
        var (hud, panel) = (UniqueGameObjects.GetGameHud()!, Body.BossFightView!.GetInChildren<HideableView>()!);
        hud.Hide(animate: true); // as for the options
        GameLoop.RunSeconds(0.5);
        hud.Show();
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, true), (Clerk.IsCinematic, panel.IsHidden));
        WaitFor(static () => Arena.Act == 2);
        GameLoop.RunSeconds(0.5);
        Assert.False(panel.IsHidden);
    }

    [Fact]
    public void Soldiers_behind_his_jars_show_through()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        var soldier = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).Find(static unit => unit.targetType == TargetType.Unit)!;
        var (view, list) = (SceneObject.FindFirst<SelectedBehindOthers>()!, new DrawList());
        soldier.Get<NavMovementBehaviour>()!.GetNavMovement().RelocateEnabled = false;
        Assert.True(ShowsAt(215));
        list.Clear();
        Assert.False(ShowsAt(330));

        bool ShowsAt(float height)
        {
            soldier.Transform.Place(Body.Transform.Position + new Vector3(0, height - soldier.bounds.Center.Y, 0));
            GameLoop.RunSeconds(0.3);
            view.Trace(list, null);
            return list.VertexCount > 0;
        }
    }

    [Fact]
    public void A_beam_that_has_burned_a_squad_slides_on_to_the_next_without_going_out()
    {
        Call();
        Arena.SkipTo(3);
        WaitFor(static () => Clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams);
        var gun = Body.BeamGuns.Find(static gun => gun.IsActivated)!;
        WaitFor(() => gun.laserGun.IsFiring);
        var squad = gun.GetTarget()!.Get<SquadMemberBehaviour>()!.Squad!;
        foreach (var slot in squad.squadSlots)
            if (slot.unit != null) slot.unit.GetHealthComponent()!.ForceKill();
        var place = gun.Transform.Position;
        WaitFor(() =>
        {
            Assert.True(gun.laserGun.IsFiring);
            return gun.GetTarget() is { Exists: true } next && next.IsAlive() && next.Get<SquadMemberBehaviour>()?.Squad != squad;
        });
        GameLoop.Run(1);
        Assert.InRange(Vector3.Distance(place, gun.Transform.Position), 0, 30);
    }

    /// <summary>The advice is to run, so it has to be true for the slowest, too.</summary>
    [Theory]
    [InlineData("ArmyMarine", true)]
    [InlineData("ArmyMarine", false)]
    [InlineData("MechaBrawler", true)]
    [InlineData("MechaBrawler", false)]
    [InlineData("hero_marine", true)]
    [InlineData("hero_marine", false)]
    [InlineData("hero_dr_dirad", true)] // nobody is slower
    public void Whoever_runs_when_a_beam_shows_itself_gets_away_and_whoever_stands_still_dies(string who, bool runs)
    {
        var isHero = who.StartsWith("hero_", StringComparison.Ordinal);
        if (isHero) GameManager.GetInstance().GetCurrentSavegame().SetSelectedHero(who);
        Call();
        Arena.SkipTo(3);
        WaitFor(static () => Arena.Act == 3 && !Clerk.IsTransitioning);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var (place, farAway) = (Body.Transform.Position.ToVector2() + new Vector2(-250, -150), new Vector2(2050, 1200));
        var squad = isHero ? player.GetMainHeroSquad()!
            : player.SpawnSquad(place, player.GetSquadTemplate(who)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        foreach (var other in UniqueGameObjects.GetWorld()!.GetSquads().ToArray())
            if (other != squad) other.ForceRelocate(farAway);
        squad.ForceRelocate(place);
        var health = squad.GetSquadUnit(0)!.GetHealthComponent()!;
        var beam = Body.BeamGuns[0];
        WaitFor(() => beam.laserGun.IsFiring);
        if (runs) squad.ChangeSquadPosition(place + new Vector2(600, -150), showFeedback: false);
        WaitFor(() => health == null || !health.IsAlive() || Clerk.ThirdState.Doing != EnemyPeripheralBossAIBeamState.State.FiringBeams);
        Assert.Equal(runs, health != null && health.IsAlive());
    }

    [Fact]
    public void His_first_beam_can_be_read_about_before_it_burns_and_a_sign_points_at_its_victims_out_of_view()
    {
        Call();
        Arena.SkipTo(3);
        WaitFor(static () => Clerk.ThirdState.Doing == EnemyPeripheralBossAIBeamState.State.FiringBeams);
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(new Vector2(2200, 1250));
        GameLoop.RunSeconds(1);
        var marks = new List<EnemyPeripheralBossTargeting>();
        SceneObject.FindAll(marks);
        Assert.Single(FindSigns(), sign => marks.Exists(mark => sign.Target == mark.Transform) && sign.IsPointing);
        var isBurning = false;
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0))
            if (unit.health != null) unit.health.EventPreProcessDamage.Add(hit => isBurning |= hit.damageData.Source == Body.Object);
        GameLoop.RunSeconds(5);
        Assert.False(isBurning);
        WaitFor(() => isBurning);
        Clerk.ThirdState.EndSalvo();
        WaitFor(static () => Clerk.ThirdState.Doing != EnemyPeripheralBossAIBeamState.State.FiringBeams);
        Assert.DoesNotContain(FindSigns(), sign => marks.Exists(mark => sign.Target == mark.Transform));
    }

    [Fact]
    public void Nobody_is_sent_against_a_crawler_that_has_sat_down()
    {
        Play("clerk");
        GameLoop.RunSeconds(1);
        var (squad, camera) = (UniqueGameObjects.GetWorld()!.GetSquads()[0], UniqueGameObjects.GetWorldCamera()!);
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([squad]);
        var place = camera.View.Center + new Vector2(60, 0);
        var crawler = PoolManager.Spawn(Assets.LoadTemplate("bosses/clerk_zero/crawler")!)!;
        crawler.Transform.Place(place.ToVector3());
        GameLoop.RunSeconds(1);
        crawler.Get<EnemyPeripheralBossCrawlerController>()!.MoveTo(place);
        crawler.Get<EnemyPeripheralBossCrawlerBlockHolderAction>()!.TowerHolderReached();
        Assert.False(IsObeyed());
        PoolManager.ReturnToPoolOrDestroy(crawler);
        Assert.True(IsObeyed());

        bool IsObeyed()
        {
            var before = squad.rallyPoint;
            InputFeed.Click(camera.WorldToScreen(place + new Vector2(0, 15)), Key.Mouse1);
            GameLoop.Run(4);
            return squad.rallyPoint != before;
        }
    }

    /// <summary>His jars are often behind the bar with his health, which lets clicks through.</summary>
    [Fact]
    public void A_click_on_any_part_of_his_picture_is_on_him_wherever_he_flies()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        foreach (var place in (Vector3[])[Body.Transform.Position, new(2200, 1250, 0)]) // nobody else sees the second one
        {
            Body.Transform.Place(place);
            GameLoop.RunSeconds(0.5);
            foreach (var part in (Vector2[])[new(0, 119), new(-85, 235), new(85, 235), new(-125, 120), new(125, 120)])
            {
                var point = Body.Transform.Position.ToVector2() + part;
                var touched = UniqueGameObjects.GetWorld()!.GetTouchedEnemy(Players.PLAYER0, point);
                Assert.Contains(touched!, Body.GetMultipleTargets());
            }
        }
    }

    [Fact]
    public void A_sign_points_at_him_while_he_is_out_of_sight()
    {
        Call();
        WaitFor(static () => Arena.Act == 1);
        GameLoop.RunSeconds(1);
        var sign = FindSign()!;
        Assert.False(sign.IsPointing);
        var desk = Body.Transform.Position;
        Body.Transform.Place(desk + new Vector3(0, 1500, 0));
        GameLoop.Run(2);
        Assert.True(sign.IsPointing);
        Body.Transform.Place(desk);
        Arena.SkipTo(3);
        WaitFor(static () => Arena.Act == 3 && !Clerk.IsTransitioning);
        Body.health.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.Null(FindSign());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Without_a_place_for_his_crawlers_he_does_not_appear()
    {
        Play("clerk");
        GameLoop.RunSeconds(1);
        SceneObject.Find("Crawler ways")!.Transform.Child(0).Child(0).Object.DestroyNow();
        Arena.CallBoss();
        Assert.Null(Arena.Clerk);
        Assert.False(Arena.boss.ActiveSelf);
        Assert.Contains(complaints, static complaint => complaint.Contains("West has no child"));
    }

    private static BaseWarningScript? FindSign() => FindSigns().Find(static sign => sign.Target == Body.Transform);

    private static List<BaseWarningScript> FindSigns()
    {
        var signs = new List<BaseWarningScript>();
        SceneObject.FindAll(signs);
        return signs;
    }

    private void Call()
    {
        Play("clerk");
        GameLoop.RunSeconds(1);
        Arena.CallBoss();
    }

    private static void WaitFor(Func<bool> condition)
    {
        for (var end = Time.Now + Longest; !condition(); GameLoop.Run(1)) Assert.True(Time.Now < end, "he never did");
    }

    private static int CountTexts(string key)
    {
        var texts = new List<TextMesh>();
        SceneObject.FindAll(texts);
        return texts.Count(text => text.Text == Localization.GetLocalizedString(key));
    }
}
