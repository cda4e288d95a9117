using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage7Tests : SceneTest
{
    private readonly HealthBehaviour egg;

    public Stage7Tests()
    {
        Play("Stage7");
        GameLoop.RunSeconds(18);
        Assert.True(SceneObject.Find("TimeTriggerBeforeEggExplosion")!.Get<TimeTrigger>()!.Enabled);
        egg = SceneObject.Find("EnemyFellwrightEggBase")!.Get<HealthBehaviour>()!;
    }

    [Theory]
    [InlineData(float.MaxValue, false)]
    [InlineData(0, true)]
    public void The_last_blow_on_the_egg_ends_the_countdown_before_the_egg_breaks(float damage, bool instakill)
    {
        var countdown = SceneObject.Find("TimeTriggerBeforeEggExplosion")!.Get<TimeTrigger>()!;
        countdown.cooldown.current = countdown.cooldown.total - 0.5f;
        var others = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).FindAll(other => other != egg.Targetable && other.IsAlive());
        Assert.NotEmpty(others);
        egg.doDamage(new DamageData { damage = damage, instakill = instakill });
        GameLoop.RunSeconds(1); // the player steps back
        Assert.True(egg.IsAlive());
        Assert.Contains(others, static other => other.IsAlive()); // they die when it hatches
        Assert.False(egg.LifebarVisible);
        GameLoop.RunSeconds(3);
        Assert.True(((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjective(0).IsDone);
        Assert.DoesNotContain(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1), unit => unit.IsAlive() && others.Contains(unit));
        Assert.False(egg.IsAlive());
        Assert.False(GenericLogic.IsGameFinished);
        Assert.True(UniqueGameObjects.GetTimerView()!.IsHidden);
        var larva = SceneObject.Find("FellwrightMiniBoss")!.Get<TargetableBehaviour>()!;
        Assert.True(larva.IsAlive());
        Assert.True(EnemiesUnderPointer.IsTouched(larva, larva.GetPosition() - new Vector2(0, 35))); // it has walked on before the click
        larva.Transform.Place(new Vector3(-700, -100, 0));
        GameLoop.RunSeconds(1);
        Assert.True(larva.Visible!.IsVisible()); // so that orders against it hold wherever it is
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_player_is_warned_until_the_larva_is_there()
    {
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        egg.currentHealth = 0.2f * egg.initHealth;
        egg.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(3);
        Assert.True(IsWarned());
        egg.doDamage(new DamageData { instakill = true });
        GameLoop.RunSeconds(1);
        Assert.True(IsWarned());
        GameLoop.RunSeconds(1.5);
        Assert.False(IsWarned());

        bool IsWarned() => banner.IsVisible && banner.titleText.Text == Localization.GetLocalizedString("NOTICE_EGG_HATCHES_TITLE");
    }

    /// <summary>They break the base while he fights the larva. Whoever takes the west first wakes them then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_reaches_the_egg_is_told_of_the_boulders_at_his_gate_while_they_are_asleep(bool areAwake)
    {
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        if (areAwake) TriggerLogic.Current!.Get<StageWaves>()!.Send("Boulders at the gate");
        var (player, place) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, new Vector2(400, 600));
        player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        Assert.Equal(!areAwake, WaitFor(3, () => banner.IsVisible && banner.titleText.Text == Localization.GetLocalizedString("NOTICE_GATE_BOULDERS_TITLE")));
    }

    [Fact]
    public void The_diplomats_that_the_stage_sends_do_not_teach_how_to_get_more() =>
        Assert.False(GameObjectExtensions.Find<NewMenuButton>("New squad")!.IsKnown);

    [Fact]
    public void New_squads_wait_beside_their_platform_and_not_at_the_gate() =>
        Assert.All(SceneObject.FindFirst<UnitDeployerScript>()!.rallyPoints, static place => Assert.InRange(place.Length(), 0, 150));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Squads_that_are_sent_to_the_egg_together_take_the_same_road(bool areStunned)
    {
        var orders = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
        var squads = DeployFour();
        if (areStunned) foreach (var stun in Stuns()) stun.Stun();
        GameLoop.Run(2);
        orders.Select(squads);
        Assert.Equal(squads[0].Object, orders.GetCurrentMovingSquad());
        orders.MoveTo(new Vector2(400, 720), showFeedback: true);
        if (areStunned)
        {
            GameLoop.RunSeconds(3);
            foreach (var stun in Stuns()) stun.RemoveStun();
        }
        for (var i = 0; i < 15; i++)
        {
            GameLoop.RunSeconds(1);
            Assert.All(squads, squad => Assert.InRange(Vector2.Distance(Place(squad), Place(squads[0])), 0, 260));
        }
        Assert.All(squads, squad => Assert.InRange(Vector2.Distance(squad.rallyPoint, new Vector2(400, 720)), 0, 150));
        Assert.True(WaitFor(20, () => squads.TrueForAll(static squad => Vector2.Distance(squad.rallyPoint, Place(squad)) < 60)));

        static Vector2 Place(SquadBehaviour squad) => squad.Transform.Position.ToVector2();
        IEnumerable<StunActionScript> Stuns() => squads.SelectMany(static squad => squad.squadSlots).Select(static slot => slot.unit!.Get<StunActionScript>()!);
    }

    /// <summary>He flies there, and only takes his order when he takes off.</summary>
    [Fact]
    public void Squads_that_are_sent_to_the_egg_with_Duzevu_take_his_road()
    {
        var orders = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
        var squads = DeployFour();
        squads[3].DismissSquad(playSound: false);
        squads.RemoveAt(3);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        squads.Insert(0, player.SpawnMainHeroSquad(new Vector2(-880, -150), Assets.LoadTemplate("heroes/duzevu")!)!);
        GameLoop.RunSeconds(3);
        orders.Select(squads);
        GameLoop.Run(2);
        Assert.Equal(squads[0].Object, orders.GetCurrentMovingSquad());
        orders.MoveTo(new Vector2(400, 720), showFeedback: true);
        for (var i = 0; i < 12; i++)
        {
            GameLoop.RunSeconds(1);
            var his = squads[0].Transform.Position.ToVector2();
            Assert.All(squads, squad => Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), his), 0, 350));
        }
    }

    /// <summary>He then goes to the egg by himself, and the others of his squad had waited for him where the common road begins.</summary>
    [Fact]
    public void Nobody_stays_halfway_because_the_first_of_his_squad_was_stunned()
    {
        var orders = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
        var squads = DeployFour();
        foreach (var slot in squads.SelectMany(static squad => squad.squadSlots)) slot.unit!.GetHealthComponent()!.SetInvulnerable(true);
        orders.Select(squads);
        GameLoop.Run(2);
        Assert.Equal(squads[0].Object, orders.GetCurrentMovingSquad());
        orders.MoveTo(new Vector2(400, 720), showFeedback: true);
        GameLoop.RunSeconds(0.3);
        var stun = squads[^1].GetSquadUnit(0)!.Get<StunActionScript>()!;
        stun.Stun();
        GameLoop.RunSeconds(1);
        stun.RemoveStun();
        Assert.True(WaitFor(40, () => squads.TrueForAll(static squad => squad.squadSlots.TrueForAll(slot =>
            Vector2.Distance(slot.unit!.Transform.Position.ToVector2(), squad.rallyPoint) < 60))));
    }

    /// <summary>From there, two roads to the egg are about as long.</summary>
    private static List<SquadBehaviour> DeployFour()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squads = new List<SquadBehaviour>();
        foreach (var x in (ReadOnlySpan<float>)[-700, -760, -820, -880])
        {
            var at = new Vector2(x, -150);
            squads.Add(player.SpawnSquad(at, player.GetSquadTemplate("ArmyMarine")!, at, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        }
        GameLoop.RunSeconds(1);
        return squads;
    }

    [Fact]
    public void The_older_ending_wins_the_stage_too()
    {
        Assert.True(GameObjectExtensions.Find<CinematicsController>(UniqueGameObjects.CINEMATICS_CONTROLLER_ID)!.PlayCinematic("Older ending"));
        GameLoop.RunSeconds(12);
        Assert.True(GameSceneScript.GetInstance().Outcome!.Successful);
        Assert.False(TriggerLogic.Current!.InCinematicMode);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_is_too_late_has_lost_whatever_happens_to_the_egg_then()
    {
        SceneObject.Find("TimeTriggerBeforeEggExplosion")!.Get<TimeTrigger>()!.cooldown.Fill();
        GameLoop.RunSeconds(0.5);
        Assert.True(GenericLogic.IsGameFinished);
        egg.doDamage(new DamageData { damage = float.MaxValue });
        GameLoop.RunSeconds(2);
        Assert.True(egg.IsAlive());
    }

    /// <summary>It has something to say on its way.</summary>
    [Fact]
    public void The_larva_crawls_away_to_die()
    {
        egg.doDamage(new DamageData { instakill = true });
        GameLoop.RunSeconds(3);
        var larva = SceneObject.Find("FellwrightMiniBoss")!;
        larva.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5);
        var movement = larva.Get<MovementBehaviour>()!;
        Assert.InRange(movement.TopSpeed, 1, 0.7f * movement.speed);
    }

    /// <summary>At the gate, where most larvae fall, it has nowhere to crawl.</summary>
    [Fact]
    public void The_larvas_last_words_can_be_read_wherever_it_falls()
    {
        egg.doDamage(new DamageData { instakill = true });
        GameLoop.RunSeconds(3);
        var larva = SceneObject.Find("FellwrightMiniBoss")!;
        larva.Transform.Place(SceneObject.Find("1 Before the gate")!.Transform.Position);
        larva.Get<HealthBehaviour>()!.Kill();
        var (popups, seconds) = (new List<ContextPopupTextScript>(), new Dictionary<string, float>());
        WaitFor(20, () =>
        {
            SceneObject.FindAll(popups);
            foreach (var popup in popups.Where(static popup => popup.IsShowing))
                seconds[popup.Object.GetInChildren<Label>()!.Text] = seconds.GetValueOrDefault(popup.Object.GetInChildren<Label>()!.Text) + Time.Delta;
            return GenericLogic.IsGameFinished;
        });
        Assert.Equal(2, seconds.Count);
        Assert.All(seconds, static words => Assert.True(words.Value > ReadingTime.Of(words.Key) - 0.3f, $"{words.Key}: {words.Value:0.0} s"));
    }
}
