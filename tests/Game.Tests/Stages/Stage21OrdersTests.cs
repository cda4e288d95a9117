using Quellmarch.Developer;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>What becomes of the player's clicks in the fight with Karst, and what he is told if nothing does.</summary>
public sealed class Stage21OrdersTests : SceneTest
{
    private static TriggerLogicStage21 Stage => (TriggerLogicStage21)TriggerLogic.Current!;
    private static List<SquadBehaviour> Squads => UniqueGameObjects.GetWorld()!.GetSquads();
    private static SquadBehaviour Guardians => Squads.Find(static squad => squad.squadType == "MasterGuardian")!;

    [Fact]
    public void Swords_break_pink_charges_but_not_hovering_ones_and_nothing_stops_an_orb()
    {
        GoTo(2);
        var pink = FindCharge<RaadBossPowerQuantumDynamicAttackScript>();
        Click(pink.GetTargetPoint(), Key.Mouse1, Guardians);
        Assert.Equal(pink, Guardians.Order.Target);

        EnemyRaadQuantumProjectileController? orb = null;
        Assert.True(WaitFor(15, () => (orb = SceneObject.FindFirst<EnemyRaadQuantumProjectileController>()) != null));
        GameLoop.RunSeconds(0.5);
        var place = orb!.model.animator.Transform.Position.ToVector2();
        Click(place, Key.Mouse1, Guardians);
        Assert.True(IsTold("REFUSED_ORB"));
        Assert.InRange(Vector2.Distance(Guardians.rallyPoint, place), 0, 60); // whoever has to flee must not stay because an orb is in the way

        // Where it bursts, a ring is as large as the blast: whoever has a foot in it is hit, and nobody else.
        Assert.True(WaitFor(40, () => orb.GetState() == EnemyRaadQuantumProjectileController.State.Charging));
        GameLoop.RunSeconds(0.5);
        var rings = All<ProjectileWarningDecal>();
        var ring = Assert.Single(rings, ring => Vector2.Distance(ring.Transform.Position.ToVector2(), orb.Transform.Position.ToVector2()) < 1);
        Assert.Equal(orb.explosionDamage.areaDamageRange, ring.indicatorAnimator.Sprite!.WorldBounds.Width / 2, 8f);

        var hovering = FindCharge<RaadBossPowerFireAttackScript>();
        Click(hovering.GetTargetPoint(), Key.Mouse1, Guardians);
        Assert.Equal((true, false), (IsTold("REFUSED_CHARGE"), IsTold("REFUSED_FLYER")));
        hovering = FindCharge<RaadBossPowerFireAttackScript>(); // the next one
        Click(hovering.GetTargetPoint(), Key.Mouse1, Guardians, Squads.Find(squad => squad.CanReach(hovering))!); // he has sent somebody who can
        Assert.Equal((false, true), (IsTold("REFUSED_CHARGE"), IsTold("REFUSED_FLYER")));
    }

    [Theory]
    [InlineData(1000, true)]
    [InlineData(100, false)]
    public void A_mark_on_a_charge_asks_for_a_squad_if_nobody_is_near(float distance, bool isTold)
    {
        GoTo(2);
        var pink = FindCharge<RaadBossPowerQuantumDynamicAttackScript>();
        pink.Transform.Place(Stage.bossPositionsController.CurrentPlace!.Transform.Position - new Vector3(200, 120, 0)); // no button covers it there
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0))
            unit.Transform.Place(pink.Transform.Position - new Vector3(distance, 0, 0));
        Click(pink.GetTargetPoint(), Key.Mouse0);
        Assert.True(pink.IsManualTarget(Players.GetPlayerFlags(Players.PLAYER_0)));
        Assert.Equal(isTold, IsTold("REMARK_MARK_NEEDS_SQUAD"));
    }

    /// <summary>It used to throw without pause, and held whole armies for minutes.</summary>
    [Fact]
    public void Squads_get_away_from_the_loose_hand()
    {
        GoTo(2);
        var hand = SceneObject.Find("Lost hand")!;
        hand.GetInChildren<HealthBehaviour>()!.SetInvulnerable(true);
        var squads = Squads.FindAll(static squad => squad is not HeroSquadBehaviour and not RaroziraSquadBehaviour);
        var (beside, away) = (hand.Transform.Position.ToVector2() - new Vector2(0, 130), new Vector2(560, -420));
        foreach (var squad in squads) squad.ChangeSquadPosition(beside, showFeedback: false);
        Protect(20);
        foreach (var squad in squads) squad.ChangeSquadPosition(away, showFeedback: false);
        Protect(16);
        Assert.All(squads, squad => Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), away), 0, 150));
    }

    [Fact]
    public void Squads_that_cannot_hit_Karst_over_the_ice_wall_say_what_it_is()
    {
        GoTo(3);
        var karst = Stage.bossPositionsController.CurrentPlace!.raadBoss.Get<TargetableBehaviour>()!;
        Click(karst.GetTargetPoint(), Key.Mouse1, Guardians);
        Assert.True(WaitFor(5, static () => IsTold("STAGE_21_WALL")));
        Assert.True(WaitFor(10, static () => !IsTold("STAGE_21_WALL")));
        Assert.True(WaitFor(20, static () => IsTold("STAGE_21_WALL")));
    }

    /// <summary>Between two lasers there is only room in the middle. If others stand there, she used to stop beside them, and burn.</summary>
    [Fact]
    public void The_Rarozira_stands_exactly_where_she_is_sent()
    {
        GoTo(3);
        var rarozira = Squads.OfType<RaroziraSquadBehaviour>().Single();
        var place = Guardians.rallyPoint;
        Click(place, Key.Mouse1, rarozira);
        Assert.InRange(Vector2.Distance(rarozira.rallyPoint, place), 0, 5);
    }

    /// <summary>Whoever clicks there often has to send her away at once, and has already aimed.</summary>
    [Fact]
    public void A_click_on_the_Raroziras_panel_leaves_the_view_where_it_is()
    {
        Play("Stage21");
        GameLoop.Run(1);
        Assert.True(WaitFor(60, static () => !Stage.InCinematicMode && Stage.Rarozira != null));
        var view = UniqueGameObjects.GetScrollManager()!;
        view.ChangeCameraPosition(Stage.Rarozira!.GetPosition() + new Vector2(0, 250));
        GameLoop.Run(2);
        var before = view.LastCameraPosition;
        UniqueGameObjects.GetSecondaryHeroPortrait()!.GetInChildren<HeroPortraitUIPortraitScript>()!.OnSelected();
        GameLoop.RunSeconds(1);
        Assert.Equal((true, before), (Squads.OfType<RaroziraSquadBehaviour>().Single().isSelected, view.LastCameraPosition));
    }

    [Theory]
    [InlineData(0.9f, false)]
    [InlineData(0.2f, true)]
    public void The_edge_of_the_screen_only_glows_if_the_Rarozira_is_nearly_dead(float health, bool glows)
    {
        Play("Stage21");
        GameLoop.Run(1);
        Assert.True(WaitFor(60, static () => !Stage.InCinematicMode && Stage.Rarozira != null));
        Stage.Rarozira!.health!.SetFactor(health);
        Stage.Rarozira.health.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(0.25);
        Assert.Equal(glows, UniqueGameObjects.GetHudAlertView()!.defeatConditionAlertAnimator.Get<Image>()!.Color.A > 0);
    }

    private void GoTo(int place)
    {
        Play("Stage21");
        GameLoop.Run(1);
        Stage.Rarozira!.health!.SetInvulnerable(true);
        Stage.SkipTo(place);
        Assert.True(WaitFor(600, () => Stage.bossPositionsController.CurrentPosition == place && Stage.IsFighting));
        Protect(0);
    }

    private static void Protect(float seconds)
    {
        for (var end = Time.Now + seconds; ; GameLoop.RunSeconds(0.5))
        {
            foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0))
                if (unit.health != null) unit.health.SetInvulnerable(true);
            if (Time.Now >= end) return;
        }
    }

    private static TargetableBehaviour FindCharge<T>() where T : RaadBossPowerAttack
    {
        Assert.True(WaitFor(120, static () => !Charges().Any())); // those could be about to go off
        Assert.True(WaitFor(120, static () => Charges().Any()));
        GameLoop.RunSeconds(0.5); // until they are visible
        return Charges().MinBy(static charge => charge.GetPosition().Y)!; // the one in front, which a click always hits

        static IEnumerable<TargetableBehaviour> Charges() =>
            All<T>().Select(static attack => attack.Get<TargetableBehaviour>()!).Where(static charge => charge.IsTargetable());
    }

    private static void Click(Vector2 place, Key button, params SquadBehaviour[] selected)
    {
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(place);
        if (selected.Length > 0) SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([.. selected]);
        GameLoop.Run(2);
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(place), button);
        GameLoop.Run(4);
    }

    private static bool IsTold(string key) => All<TextMesh>().Exists(text => text.Text == Localization.GetLocalizedString(key));

    private static List<T> All<T>() where T : Component
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        return all;
    }
}
