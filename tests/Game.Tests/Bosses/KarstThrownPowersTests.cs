using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Karst's lasers, orbs and sparks, against a Rarozira who doesn't shoot back.</summary>
public sealed class KarstThrownPowersTests : SceneTest
{
    private readonly KarstPowersPage powers;
    private readonly TargetableBehaviour rarozira;
    private readonly List<RaadBossPowerBaseScript> ripe = [];

    public KarstThrownPowersTests()
    {
        Play("karst_powers");
        GameLoop.RunSeconds(1);
        powers = SceneObject.FindFirst<KarstPowersPage>()!;
        rarozira = powers.Rarozira!;
        rarozira.canAttack = false;
    }

    [Fact]
    public void No_charge_ripens_before_the_last_has_landed()
    {
        var lasers = Call("Lasers");
        Assert.True(lasers.IsSpawning);
        GameLoop.RunSeconds(1);
        Assert.Equal((0, true), (lasers.LoadingCount, lasers.IsSpawning));
        Assert.True(WaitFor(3, () => lasers.LoadingCount == 4));
        Assert.False(lasers.IsSpawning);
        Assert.All(lasers.GetPowers(), static laser => Assert.Equal(0, laser.GetCurrentCharge(), 0.1f));
        Assert.True(WaitFor(5, () => ripe.Count == 4));
    }

    [Fact]
    public void Charges_in_the_air_vanish_with_him()
    {
        var lasers = Call("Lasers");
        GameLoop.RunSeconds(0.6);
        Assert.NotEmpty(All<ParabolaBehaviour>());
        lasers.StopLoading();
        lasers.DestroyPowers();
        GameLoop.RunSeconds(8);
        Assert.Empty(All<ParabolaBehaviour>());
        Assert.Empty(ripe);
        Assert.Empty(All<RaadBossLaserRayScript>());
    }

    [Theory]
    [InlineData(0, -200, false)]
    [InlineData(42, -200, true)]
    [InlineData(-48, -200, false)]
    [InlineData(42, -700, false)]
    public void A_laser_burns_whoever_stands_on_its_line(float aside, float down, bool dies)
    {
        var group = Call("Lasers");
        Assert.True(WaitFor(12, () => ripe.Count == 4));
        var laser = group.GetPowers()[1].Transform.Position;
        var place = dies || aside != 0 ? laser + new Vector3(aside, down, 0) : laser + new Vector3(95, down, 0); // there, between two of them
        rarozira.Transform.Place(place);
        group.FirePower(forced: false);
        GameLoop.RunSeconds(3);
        Assert.Equal(!dies, rarozira.IsAlive());
        Assert.Empty(All<RaadBossLaserRayScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Charges_around_her_shoot_orbs_and_go_when_those_have_burst()
    {
        var jumps = Call("Jumps");
        Assert.Equal(3, jumps.GetPowers().Count);
        Assert.All(jumps.GetPowers(), charge => Assert.InRange(
            MathF.Sqrt(Utils.DistancePerspectiveSqr(charge.Transform.Position.ToVector2(), rarozira.GetPosition())), 145, 255));
        Assert.True(WaitFor(12, () => ripe.Count == 3));
        jumps.FirePower(forced: false);
        jumps.StopLoading();
        Assert.True(WaitFor(2, () => All<EnemyRaadQuantumProjectileController>().Count == 3));
        Assert.Empty(jumps.GetPowers());
        Assert.NotEmpty(All<RaadBossPowerQuantumDynamicAttackScript>());
        rarozira.Transform.Place(new Vector3(400, 300, 0));
        Assert.True(WaitFor(40, static () => All<EnemyRaadQuantumProjectileController>().Count == 0));
        Assert.Empty(All<RaadBossPowerQuantumDynamicAttackScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Orbs_leave_in_two_fans_and_the_first_is_ahead()
    {
        var orbs = Array.Find(powers.groups, static group => group.Object.Name == "Orbs")!;
        var from = orbs.GetPowers()[0].Transform.Position.ToVector2();
        orbs.FirePower(forced: true);
        GameLoop.RunSeconds(1.6);
        var distances = All<EnemyRaadQuantumProjectileController>().ConvertAll(orb => Vector2.Distance(orb.Transform.Position.ToVector2(), from));
        Assert.Equal((5, 6), (distances.Count(static distance => distance > 150), distances.Count(static distance => distance < 80)));
        Assert.All(All<EnemyRaadQuantumProjectileController>(), orb => Assert.True(orb.Transform.Position.Y < from.Y));
    }

    [Fact]
    public void An_orb_that_is_about_to_pass_Karst_begins_to_charge()
    {
        Play("karst");
        GameLoop.Run(1);
        var arena = (TriggerLogicStage21)TriggerLogic.Current!;
        while (!arena.IsFighting) GameLoop.Run(1);
        var karst = arena.bossPositionsController.Positions[0].raadBoss.Transform.Position;
        arena.Rarozira!.Transform.Place(karst + new Vector3(0, 100, 0));
        var charge = Assets.LoadTemplate("bosses/karst/charge_jump")!.Instantiate();
        charge.Transform.Place(karst - new Vector3(0, 180, 0));
        charge.GetInChildren<RaadBossPowerQuantumAttackScript>()!.DoAttack();
        var orb = All<EnemyRaadQuantumProjectileController>()[0];
        Assert.True(WaitFor(6, () => orb.GetState() == EnemyRaadQuantumProjectileController.State.Charging));
        Assert.InRange(MathF.Sqrt(Utils.DistancePerspectiveSqr(orb.Transform.Position.ToVector2(), karst.ToVector2())), 130, 161);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_spark_bursts_when_it_is_shot_down_or_somebody_is_near(bool shot)
    {
        Array.Find(powers.groups, static group => group.Object.Name == "Sparks")!.FirePower(forced: true);
        GameLoop.RunSeconds(1);
        var spark = All<RaadBossPowerSparkProjectileController>()[0];
        if (shot) spark.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 5000 });
        else rarozira.Transform.Place(spark.Transform.Position + new Vector3(40, 0, 0));
        GameLoop.RunSeconds(1);
        Assert.Equal(shot, rarozira.health!.IsFull());
        Assert.NotEmpty(All<RaadBossSparkAreaEffect>());
        Assert.False(spark.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whatever_becomes_of_his_powers_the_pools_are_as_full_as_before()
    {
        rarozira.health!.invulnerable = true;
        var before = CountInUse();
        for (var round = 0; round < 12; round++)
            foreach (var group in powers.groups)
            {
                Call(group.Object.Name);
                GameLoop.RunSeconds(Rng.Range(0f, 8f));
                foreach (var charge in group.GetPowers().ToList())
                    if (Rng.Range(0, 3) == 0) charge.Get<HealthBehaviour>()!.Kill();
                if (round % 3 != 0) group.FirePower(forced: round % 3 == 1);
                GameLoop.RunSeconds(Rng.Range(0f, 2f));
                group.StopLoading();
                if (Rng.Range(0, 2) == 0) group.DestroyPowers();
            }
        foreach (var group in powers.groups) group.DestroyPowers();
        GameLoop.RunSeconds(60);
        Assert.Equal(before, CountInUse());
        Assert.Empty(complaints);

        static string CountInUse() => string.Join("\n", PoolManager.GetAllPools().OfType<GameObjectPool>()
            .Where(static pool => pool.ObjectsInUse != 0).Select(static pool => $"{pool.Template.Name}: {pool.ObjectsInUse}").Order());
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private RaadBossPowerGroupScript Call(string name)
    {
        var group = Array.Find(powers.groups, group => group.Object.Name == name)!;
        group.ConfigurePowers();
        group.StartLoading(charge =>
        {
            if (!ripe.Contains(charge)) ripe.Add(charge);
        }, static _ => { });
        return group;
    }
}
