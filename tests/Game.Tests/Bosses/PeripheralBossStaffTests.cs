using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Minions, crawlers, the tubes in which they arrive, and beams, on the ground where developers try them out.</summary>
public sealed class PeripheralBossStaffTests : SceneTest
{
    private const string Minion = "bosses/clerk_zero/minion", Crawler = "bosses/clerk_zero/crawler";

    public PeripheralBossStaffTests()
    {
        Play("clerk_staff");
        GameLoop.RunSeconds(0.5f);
    }

    [Fact]
    public void A_minion_that_falls_while_it_changes_places_is_not_deaf_in_its_next_life()
    {
        var minion = Bring(Minion, 400, 200);
        GameLoop.RunSeconds(1);
        var targetable = minion.Get<TargetableBehaviour>()!;
        minion.Get<EnemyPeripheralBossMinionController>()!.SwapFormation(new Vector3(700, 400, 0));
        GameLoop.RunSeconds(0.1f);
        Assert.False(targetable.CanReceiveModifier || targetable.CanAttack);
        minion.Get<EnemyPeripheralBossMinionController>()!.Explode();
        GameLoop.RunSeconds(0.5f);

        Assert.Same(minion, Bring(Minion, 400, 200));
        Assert.True(targetable.CanReceiveModifier && targetable.CanAttack);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_minion_changes_places_at_its_height()
    {
        var minion = Bring(Minion, 400, 200).Get<EnemyPeripheralBossMinionController>()!;
        GameLoop.RunSeconds(1);
        var height = minion.GetPosition3d().Z;
        minion.SwapFormation(new Vector3(520, 260, 0));
        GameLoop.RunSeconds(2);
        Assert.Equal(new Vector3(520, 260, height), minion.GetPosition3d());
        Assert.True(minion.Get<TargetableBehaviour>() is { CanReceiveModifier: true, CanAttack: true });
    }

    [Fact]
    public void Where_a_minion_will_fall_the_ground_says_so_until_it_has()
    {
        var minion = Bring(Minion, 500, 200).Get<EnemyPeripheralBossMinionController>()!;
        GameLoop.RunSeconds(1);
        var victim = All<HealthBehaviour>().First(static health => health.initHealth == 1_000_000);
        var place = victim.Transform.Position.ToVector2();
        var blows = 0f;
        minion.Sacrifice(place.ToVector3(), 1);
        GameLoop.RunSeconds(0.8f);
        var warning = Assert.Single(All<ProjectileWarningDecal>());
        Assert.Equal(place, warning.Transform.Position.ToVector2());
        Assert.InRange(warning.indicatorAnimator.Sprite!.WorldBounds.Width / 2, 70, 85); // as far as it will hit
        victim.EventDamageReceived.Add((_, blow) => blows = Math.Max(blows, blow.damage));
        GameLoop.RunSeconds(6);
        Assert.True(blows >= 500, $"{blows}");
        Assert.False(minion.Object.ActiveInScene);
        Assert.Empty(All<ProjectileWarningDecal>());
    }

    [Fact]
    public void A_crawler_closes_its_site_for_as_long_as_it_is_there()
    {
        var site = All<TowerHolderScript>()[0];
        var place = site.Transform.Position.ToVector2();
        var crawler = Bring(Crawler, place.X + 70, place.Y);
        crawler.Get<EnemyPeripheralBossCrawlerController>()!.MoveTo(place);
        GameLoop.RunSeconds(14);
        var targetable = crawler.Get<TargetableBehaviour>()!;
        Assert.True(site.IsBlocked);
        Assert.False(targetable.CanReceiveModifier);
        crawler.Get<EnemyPeripheralBossCrawlerController>()!.Explode();
        GameLoop.RunSeconds(0.1f);
        Assert.True(crawler.ActiveInScene); // nothing removes it

        var blocker = Assert.Single(EnemyPeripheralBlockerCache.Instance!.Blockers);
        PoolManager.ReturnToPoolOrDestroy(blocker.Object);
        PoolManager.ReturnToPoolOrDestroy(crawler);
        GameLoop.RunSeconds(0.1f);
        Assert.False(site.IsBlocked);
        Assert.Null(EnemyPeripheralBlockerCache.Instance.GetNearBlocker(place, 25));
        Assert.Same(crawler, Bring(Crawler, 400, 200));
        Assert.True(targetable is { CanReceiveModifier: true, CanBeTarget: true, Enabled: true });
    }

    [Fact]
    public void Staff_leaves_when_the_hatch_is_open_and_who_is_in_the_air_when_it_closes_never_lands()
    {
        var post = new SceneObject("Post").Add<EnemyPeripheralBossSpawnerController>();
        post.Model = All<EnemyPeripheralBossSpawnerModel>()[0];
        post.bossModel = All<EnemyPeripheralBossModel>()[0];
        post.projectileTemplate = Assets.LoadTemplate("bosses/clerk_zero/pod")!;
        SceneObject[] landed = [Bring(Minion, 300, 200), Bring(Crawler, 420, 140)];
        post.SpawnMinion(landed[0]);
        post.SpawnCrawler(landed[1]);
        Assert.True(post.IsSpawning);
        Assert.DoesNotContain(landed, static unit => unit.ActiveInScene);
        GameLoop.RunSeconds(4);
        Assert.False(post.IsSpawning);
        Assert.All(landed, static unit => Assert.True(unit.ActiveInScene));

        var late = Bring(Crawler, 460, 120);
        post.SpawnCrawler(late);
        for (var i = 0; i < 60 && post.IsSpawning; i++) GameLoop.RunSeconds(0.1f);
        post.StopSpawning();
        GameLoop.RunSeconds(3);
        Assert.False(late.ActiveInScene);
        Assert.True(late.Get<PoolableBehaviour>()!.isPooled);
        Assert.Empty(All<EnemyPeripheralBossSpawnerProjectile>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_machine_behind_a_hatch_that_never_opens_is_let_go_when_the_act_ends()
    {
        var hatch = Assets.LoadTemplate("developer/bosses/clerk_zero/plain_hatch")!.Instantiate().Get<EnemyPeripheralBossSpawnerModelMock>()!;
        var post = new SceneObject("Post").Add<EnemyPeripheralBossSpawnerController>();
        post.Model = hatch;
        var minion = Bring(Minion, 300, 200);
        post.SpawnMinion(minion);
        hatch.Idle();
        GameLoop.RunSeconds(1);
        Assert.Equal((true, "Open", false), (post.IsSpawning, hatch.animator.CurrentState(), minion.ActiveInScene));

        post.StopSpawning();
        GameLoop.Run(2);
        Assert.False(post.IsSpawning);
        Assert.True(minion.Get<PoolableBehaviour>()!.isPooled);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Beams_keep_apart_and_leave_nobody_for_his_equal()
    {
        var beams = All<EnemyPeripheralBossLaserTargetFollower>();
        var targeting = new EnemyPeripheralBeamAIBeamStateTargeting();
        targeting.searcherParameters.checkInsideVision = false;
        targeting.Init();
        targeting.SetBeamGuns(beams);
        var chased = Choose();
        Assert.True(Vector2.Distance(chased[0].GetPosition(), chased[1].GetPosition()) > targeting.avoidTargetRange);
        GameLoop.RunSeconds(1);
        Assert.Equal(chased, Choose());

        List<TargetableBehaviour> Choose()
        {
            targeting.Reload();
            targeting.Retarget(0);
            return beams.ConvertAll(static beam => beam.GetTarget()!);
        }
    }

    /// <summary>Stunned, killed, sent away or ordered around at any moment, and then taken from the pool again.</summary>
    [Fact]
    public void Whatever_happened_to_one_of_the_staff_his_next_life_knows_nothing_of_it()
    {
        var chance = new Random(25);
        var site = All<TowerHolderScript>()[0].Transform.Position.ToVector2();
        var staff = new HashSet<SceneObject>();
        for (var i = 0; i < 400; i++)
        {
            Vector3 place = new(chance.Next(200, 600), chance.Next(100, 400), 0);
            if (i % 3 == 0)
            {
                var unit = Bring(chance.Next(2) == 0 ? Minion : Crawler, place.X, place.Y);
                staff.Add(unit);
                if (unit.Get<EnemyPeripheralBossMinionController>() is { } minion) minion.Spawn();
                else
                {
                    unit.Get<EnemyPeripheralBossCrawlerController>()!.Spawn();
                    unit.Get<EnemyPeripheralBossCrawlerController>()!.MoveTo(site);
                }
            }
            var alive = staff.Where(static unit => unit.ActiveInScene).OrderBy(static unit => unit.InstanceId).ToList();
            if (alive.Count > 0) Disturb(alive[chance.Next(alive.Count)], chance.Next(8), place);
            GameLoop.RunSeconds(0.2f);
        }
        foreach (var unit in staff.Where(static unit => unit.ActiveInScene)) PoolManager.ReturnToPoolOrDestroy(unit);
        GameLoop.RunSeconds(1);
        var again = staff.Select(static unit => Bring(unit.Get<EnemyPeripheralBossMinionController>() == null ? Crawler : Minion, 400, 200)).ToHashSet();
        Assert.Equal(staff, again);
        Assert.All(again, static unit =>
        {
            Assert.True(unit.Get<TargetableBehaviour>() is { CanReceiveModifier: true, CanBeTarget: true, CanAttack: true, Enabled: true });
            Assert.True(unit.Get<HealthBehaviour>() is { Enabled: true, Invulnerable: false, LifebarVisible: true } health && health.IsFull());
            var walk = unit.Get<NavMovementBehaviour>();
            if (walk == null) return;
            Assert.True(walk is { CanMove: true, movement.SpeedMultiplier: 1 } && walk.GetNavMovement() is { PathfindingEnabled: true, RelocateEnabled: true });
        });
        Assert.Empty(complaints);
    }

    private static void Disturb(SceneObject unit, int mishap, Vector3 place)
    {
        var minion = unit.Get<EnemyPeripheralBossMinionController>();
        switch (mishap)
        {
            case 0: PoolManager.ReturnToPoolOrDestroy(unit); break;
            case 1: unit.Get<HealthBehaviour>()!.ForceKill(); break;
            case 2: ModifierUtils.AddModifier<BaseStunModifier>(unit, "Stun", static stun => stun.Configure(null, 1)); break;
            case 3: unit.Get<ActionsBehaviour>()!.StopRunningAction(); break;
            case 4 when minion != null: minion.Sacrifice(place, 0.5f); break;
            case > 3 when minion != null: minion.SwapFormation(place); break;
        }
    }

    private static SceneObject Bring(string template, float x, float y)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        unit.Transform.Place(new Vector3(x, y, 0));
        return unit;
    }

    private static List<T> All<T>() where T : class
    {
        var all = new List<T>();
        SceneObject.FindAll(all);
        return all;
    }
}
