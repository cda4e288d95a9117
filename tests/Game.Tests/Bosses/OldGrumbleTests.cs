using System.Text;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Text;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>The boss of the Fellwright with his real body on an empty field, at places with 1000 health that he leaves quickly.</summary>
public sealed class OldGrumbleTests : HeroTest, FellwrightBossObserver
{
    private const float Health = 1000;

    private readonly FellwrightBossControllerImplementation boss;
    private readonly FellwrightBossConfiguration document;
    private readonly SceneObject hands;
    private int shown, hidden, destroyed;

    public OldGrumbleTests()
    {
        boss = Assets.LoadTemplate("bosses/grumble/boss")!.Instantiate().Get<FellwrightBossControllerImplementation>()!;
        boss.Configure(ConfigurationFactory.createConfigurationFromJSON(FellwrightBossDocument.Settings), null);
        boss.Health.initHealth = boss.Health.currentHealth = Health;
        boss.Register(this);
        hands = Assets.LoadTemplate("bosses/grumble/location")!.Instantiate().Child("StompAttacks")!;
        document = new FellwrightBossConfiguration { locationConfigurations = [Place(), Place()] };
        document.locationConfigurations[1].isLastLocation = true;
    }

    void FellwrightBossObserver.OnBossHidden(FellwrightBossController controller) => hidden++;
    void FellwrightBossObserver.OnBossShown(FellwrightBossController controller) => shown++;
    void FellwrightBossObserver.OnLocationDestroyed(FellwrightBossController controller) => destroyed++;

    [Theory]
    [InlineData(0, 950, 7, 0, 0)]
    [InlineData(0, 950, 10, 1, 0)] // his first stay is over
    [InlineData(0, 850, 4, 0, 0)] // hurt, but he has only just come
    [InlineData(0, 850, 6, 1, 0)]
    [InlineData(0, 250, 6, 0, 1)] // nearly beaten, he takes the place with him
    [InlineData(1, 250, 10, 1, 0)] // but not the last one, where he stays as long as he can
    [InlineData(1, 50, 6, 0, 1)]
    public void How_he_leaves_depends_on_his_wounds(int place, float health, float seconds, int hides, int blasts)
    {
        ComeUp(place);
        boss.Health.currentHealth = health;
        GameLoop.RunSeconds(seconds);
        Assert.Equal((1, hides, blasts), (shown, hidden, destroyed));
    }

    [Fact]
    public void Ice_has_no_effect_on_him_and_says_so()
    {
        ComeUp(0);
        var body = boss.Health.Targetable!;
        const string ice = "power_frostbite_bomb";
        new PowerControllerBase(ice, Assets.LoadTemplate("powers/frostbite")!, GameSettings.currentGameSettings.GetConfiguration(ice)).InvokeSpecial(body.GetPosition());
        GameLoop.RunSeconds(1.5);
        Assert.Single(All<TextMesh>(), static text => text.Text == Localization.GetLocalizedString("REMARK_CANNOT_FREEZE"));
        Assert.False(body.IsFreezed);
    }

    [Fact]
    public void While_he_charges_his_blast_he_can_still_be_hurt()
    {
        document.locationConfigurations[0].minHealthBlastTime = 20;
        ComeUp(0);
        boss.Health.currentHealth = 250;
        GameLoop.RunSeconds(5);
        Assert.True(boss.AttackingState.IsChargingBlast);
        boss.Health.doDamage(new DamageData { damage = 50 });
        Assert.Equal(200, boss.Health.currentHealth);
    }

    [Fact]
    public void Below_the_ground_he_heals_a_little_and_cant_be_hurt_and_the_next_time_he_blasts()
    {
        ComeUp(0);
        boss.Health.currentHealth = 800;
        GameLoop.RunSeconds(6);
        Assert.Equal(FellwrightBossStates.Hidden, boss.CurrentState);
        GameLoop.RunSeconds(1);
        boss.Health.doDamage(new DamageData { damage = 500 });
        Assert.Equal(900, boss.Health.currentHealth);
        GameLoop.RunSeconds(4);
        Assert.Equal((FellwrightBossStates.Attacking, 1, 2), (boss.CurrentState, boss.CurrentCycle, shown));
        GameLoop.RunSeconds(14);
        Assert.Equal((1, 1), (hidden, destroyed));
    }

    [Fact]
    public void He_throws_as_soon_as_somebody_is_there_and_then_keeps_his_pace()
    {
        foreach (var stay in document.locationConfigurations[0].attackingStateConfigurations)
            (stay.time, stay.bombs, stay.bombsCooldown) = (60, [1], 6);
        foreach (var other in All<TargetableBehaviour>().Where(static other => other.playerName == Players.PLAYER_0)) other.Object.Destroy();
        boss.Health.currentHealth = boss.Health.initHealth = Health * 1000;
        ComeUp(0);
        GameLoop.RunSeconds(20);
        Assert.Equal(0, Bombs());

        Bring("heroes/marine").invulnerable = true;
        var (thrown, flying) = (new List<double>(), 0);
        for (var start = Time.Now; Time.Now < start + 16;)
        {
            GameLoop.Run(1);
            if (Bombs() > flying) thrown.Add(Time.Now - start);
            flying = Bombs();
        }
        Assert.Equal(3, thrown.Count);
        Assert.InRange(thrown[0], 0, 2);
        Assert.InRange(thrown[2] - thrown[1], 5.5, 7);
    }

    [Fact]
    public void From_below_the_ground_he_throws_bombs_out_of_which_insects_climb()
    {
        var stay = document.locationConfigurations[0].hiddenStateConfigurations[0];
        (stay.time, stay.bombs, stay.bombsCooldown) = (20, [3], 2);
        stay.bombsWithEnemies = [new() { enemyName = "fellwright/vilerunner", enemyCountPerBomb = 2, bombCount = 1 }];
        Bring("heroes/marine").invulnerable = true;
        ComeUp(0);
        GameLoop.RunSeconds(3);
        boss.EnterHiddenState();
        var insects = new HashSet<SceneObject>();
        for (var i = 0; i < 40 && insects.Count == 0; i++)
        {
            GameLoop.RunSeconds(0.25);
            insects.UnionWith(All<EnemyUnitScript>().Where(static unit => unit.Object.ActiveInScene).Select(static unit => unit.Object));
        }
        Assert.Equal((FellwrightBossStates.Hidden, 2), (boss.CurrentState, insects.Count));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_raised_hand_beats_where_the_ground_says_so_and_a_boss_who_hides_takes_his_warnings_along()
    {
        foreach (var stay in document.locationConfigurations[0].attackingStateConfigurations) stay.time = 60;
        ComeUp(0);
        GameLoop.RunSeconds(4);
        boss.AttackingState.StompAttack();
        GameLoop.RunSeconds(1);
        var announced = Shown<ProjectileWarningDecal>();
        Assert.NotEmpty(announced);
        var sign = SceneObject.FindFirst<ProjectileWarningDecal>()!.indicatorAnimator.Sprite!;
        Assert.InRange(sign.WorldBounds.Width / 2, 60, 75); // as far as the ground will burst
        GameLoop.RunSeconds(2);
        var craters = Shown<FellwrightBossDecal>();
        Assert.All(announced, place => Assert.Contains(place, craters));
        var edge = new List<Vector2>(); // of the ground that bursts; a sign reaches 66 far, and the rest is half a soldier
        Utils.GetPointsInCircle(60, 16, edge);
        Assert.All(craters, crater => Assert.All(edge, point => Assert.Contains(announced, place => Utils.IsInRange(place, crater + point, 76))));
        Assert.Empty(Shown<ProjectileWarningDecal>());

        boss.AttackingState.StompAttack();
        GameLoop.RunSeconds(1);
        Assert.NotEmpty(Shown<ProjectileWarningDecal>());
        boss.EnterHiddenState();
        GameLoop.RunSeconds(1);
        Assert.Empty(Shown<ProjectileWarningDecal>());
    }

    [Fact]
    public void The_ground_can_also_burst_without_a_hand_at_the_marked_areas()
    {
        var here = document.locationConfigurations[0];
        here.stompConfiguration = hands.Transform.Parent!.Object.Get<FellwrightBossLocation>()!.GetStomps();
        Assert.Equal(8, here.stompConfiguration.stompAreas.Count);
        foreach (var stay in here.attackingStateConfigurations) (stay.time, stay.stompExplosionsPerAttack) = (60, 3);
        ComeUp(0);
        boss.CreateRandomStompAttacks();
        GameLoop.RunSeconds(1);
        var craters = Shown<FellwrightBossDecal>();
        Assert.Equal(3, craters.Count);
        Assert.All(craters, crater => Assert.Contains(crater, here.stompConfiguration.stompAreas));
    }

    [Fact]
    public void A_click_on_his_picture_means_him_while_he_is_up()
    {
        Bring("heroes/marine").invulnerable = true; // provides sight of him
        ComeUp(0);
        GameLoop.RunSeconds(3);
        var point = boss.Transform.Position.ToVector2() + new Vector2(-20, 168);
        Assert.Same(boss.Health, Touched()!.health);
        point = boss.Transform.Position.ToVector2() + new Vector2(-150, -40); // one of his claws
        Assert.Same(boss.Health, Touched()!.health);
        point += new Vector2(150, -30); // the ground between them
        Assert.Null(Touched());
        point = boss.Transform.Position.ToVector2() + new Vector2(-20, 168);
        boss.EnterHiddenState();
        GameLoop.RunSeconds(1);
        Assert.Null(Touched());
        Assert.Equal("BOSS_SAFE", BeyondHarmScript.FindAt(point)!.reason);

        TargetableBehaviour? Touched() => UniqueGameObjects.GetWorld()!.GetTouchedEnemy(Players.PLAYER0, point);
    }

    [Fact]
    public void Nothing_stays_where_a_piece_of_his_crystal_was_picked_up()
    {
        var piece = PoolManager.Spawn(Assets.LoadTemplate("bosses/grumble/crystal_pickup")!)!;
        piece.Get<ParabolaBehaviour>()!.Fire(place.ToVector3(), place.ToVector3() + new Vector3(900, 0, 0), new AttackTarget());
        GameLoop.RunSeconds(1.5);
        var pickup = Assert.Single(All<EnergyPickupWithAnimation>());
        Assert.False(piece.ActiveInScene);
        pickup.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(1.5);
        Assert.False(pickup.Object.ActiveInScene);
    }

    [Fact]
    public void A_forced_blast_comes_from_below_the_ground_too_but_not_while_he_digs_on()
    {
        ComeUp(0);
        boss.EnterHiddenState();
        boss.ForceBlast(1);
        GameLoop.RunSeconds(6);
        Assert.Equal((2, 1), (shown, destroyed));
        boss.StartTraveling(3);
        boss.ForceBlast(1);
        GameLoop.RunSeconds(5);
        Assert.Equal((FellwrightBossStates.Traveling, 1), (boss.CurrentState, destroyed));
        ComeUp(1);
        GameLoop.RunSeconds(3);
        Assert.Equal((3, 1), (shown, destroyed));
        Assert.True(boss.Model.IsVisible());
    }

    [Theory]
    [InlineData(-30, false)]
    [InlineData(2, true)]
    public void His_blast_spares_whoever_stands_outside_the_red_ground_however_wide(float outside, bool survives)
    {
        ComeUp(0);
        boss.AnnounceBlast();
        GameLoop.Run(1);
        var ground = All<FellwrightBossBlastWarning>().Single().ground;
        var mecha = player.SpawnSquad(place, player.GetSquadTemplate("MechaShellstorm")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        var health = mecha.GetSquadUnit(0)!.GetHealthComponent()!;
        health.Transform.Place(ground.Transform.Position + new Vector3(ground.WorldBounds.Width / 2 + outside, 0, 0));
        boss.FireBlastAttack(boss.Transform.Position);
        GameLoop.RunSeconds(0.6);
        Assert.Equal((1, survives), (destroyed, health.IsAlive()));
    }

    [Theory]
    [InlineData("{\n \"locationConfigurations\": [ { \"minHelth\": 3 } ] }", "(2)", "minHelth")]
    [InlineData("{ \"locationConfigurations\": [] }", "", "nowhere")]
    [InlineData("{ \"locationConfigurations\": [{ \"attackingStateConfigurations\": [{}] }] }", "", "place 0")]
    public void A_damaged_document_is_named(string text, string line, string reason)
    {
        var mistake = Assert.Throws<InvalidDataException>(() => FellwrightBossDocument.Parse("grumble.json", Encoding.UTF8.GetBytes(text)));
        Assert.StartsWith("grumble.json" + line, mistake.Message);
        Assert.Contains(reason, mistake.Message);
    }

    private static List<Vector2> Shown<T>() where T : Component =>
        All<T>().FindAll(static one => one.Object.ActiveInScene).ConvertAll(static one => one.Transform.Position.ToVector2());

    private static int Bombs() => All<FellwrightBossBombScript>().Count(static bomb => bomb.IsActiveAndEnabled);

    private static FellwrightBossCurrentLocationConfiguration Place() => new()
    {
        minHealth = 300,
        minHealthBlastTime = 1,
        criticalHealth = 100,
        attackingStateConfigurations = [new() { time = 8, bombsCooldown = 100, damageFactorToHide = 0.1f, minTimeToHide = 5, blastTime = 2 }],
        hiddenStateConfigurations = [new() { time = 4, regeneration = 100, regenerationMaxHealth = Health, bombsCooldown = 100 }],
    };

    private void ComeUp(int location)
    {
        boss.InitLocation((place + new Vector2(0, 150)).ToVector3(), document, location, null, hands);
        GameLoop.Run(1);
    }
}
