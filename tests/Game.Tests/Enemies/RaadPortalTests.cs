using Quellmarch.Engine.Content;
using Quellmarch.Engine.Text;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Portals and the units that leave one behind, with their real templates and settings.</summary>
public sealed class RaadPortalTests : HeroTest
{
    private const int Blows = 20;
    private const double Cooldown = 7, Charging = 6, Closing = 2;

    private readonly EnemyRaadSpawnerStructure portal;
    private readonly HealthBehaviour health;
    private readonly TargetableBehaviour targetable;

    public RaadPortalTests() : base("raad")
    {
        GameLoop.Run(1);
        portal = PoolManager.Spawn(Assets.LoadTemplate("structures/raad_portal")!)!.Get<EnemyRaadSpawnerStructure>()!;
        portal.Transform.Place((place + new Vector2(0, 150)).ToVector3());
        health = portal.Get<HealthBehaviour>()!;
        targetable = portal.Get<TargetableBehaviour>()!;
        GameLoop.RunSeconds(0.5);
    }

    [Fact]
    public void It_begins_closed_and_opens_only_for_a_pack()
    {
        Assert.Equal((false, false), (targetable.Enabled, health.LifebarVisible));
        Assert.True(portal.animator.IsPlaying(portal.animationInactiveLoopClip));
        Send(2);
        GameLoop.RunSeconds(Charging - 0.5);
        Assert.Equal((true, false, 0), (targetable.Enabled, portal.SpawnedUnit, Raads().Count));
        GameLoop.RunSeconds(2.5);
        Assert.Equal((true, 2), (portal.SpawnedUnit, Raads().Count));
        GameLoop.RunSeconds(Closing + 1.5);
        Assert.Equal((false, false), (targetable.Enabled, portal.SpawnedUnit));
        Assert.True(portal.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stun_leaves_it_at_once()
    {
        var modifiers = portal.Get<ModifiersBehaviour>()!;
        ModifierUtils.AddModifier<BaseStunModifier>(modifiers, "stun", static stun => stun.Configure(null, 2));
        Assert.NotNull(modifiers.GetModifier("stun"));
        GameLoop.Run(6);
        Assert.Null(modifiers.GetModifier("stun"));
    }

    [Fact]
    public void Ice_has_no_effect_on_an_open_one_and_says_so()
    {
        Send(9);
        GameLoop.RunSeconds(Charging + 1.5);
        const string ice = "power_frostbite_bomb";
        var bomb = new PowerControllerBase(ice, Assets.LoadTemplate("powers/frostbite")!, GameSettings.currentGameSettings.GetConfiguration(ice));
        bomb.InvokeSpecial(portal.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1.5);
        Assert.Single(All<TextMesh>(), static text => text.Text == Localization.GetLocalizedString("REMARK_CANNOT_FREEZE"));
    }

    [Fact]
    public void Every_blow_counts_once_and_a_fallen_one_is_whole_for_the_next_pack()
    {
        Send(9);
        GameLoop.RunSeconds(Charging + 1.5);
        var sent = Raads().Count;
        for (var blow = 1; blow < Blows; blow++) health.doDamage(new DamageData { damage = blow % 2 == 0 ? 0.01f : 5000 });
        Assert.Equal(1, health.currentHealth);
        health.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(1);
        Send(1);
        GameLoop.RunSeconds(1);
        Assert.Equal((false, sent), (targetable.Enabled, Raads().Count));
        GameLoop.RunSeconds(Cooldown - 1);
        Assert.Equal((true, (float)Blows), (targetable.Enabled, health.currentHealth));
        GameLoop.RunSeconds(Charging + 1);
        Assert.Equal(sent + 1, Raads().Count);
        Assert.NotNull(portal.Get<HealthBarOwnerScript>()!.HealthBar);
    }

    [Fact]
    public void A_trooper_who_dies_beside_it_takes_no_blow_back()
    {
        Send(9);
        GameLoop.RunSeconds(Charging + 1.5);
        for (var blow = 0; blow < Blows / 2; blow++) health.doDamage(new DamageData { damage = 1 });
        Raads()[0].Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(Blows / 2, health.currentHealth);
    }

    [Fact]
    public void A_stun_stops_its_time()
    {
        Send(1);
        GameLoop.RunSeconds(1);
        portal.Stun();
        GameLoop.RunSeconds(Charging + 2);
        Assert.Empty(Raads());
        portal.RemoveStun();
        GameLoop.RunSeconds(Charging);
        Assert.Single(Raads());
    }

    [Fact]
    public void Where_an_elite_falls_a_portal_sends_a_pack_for_his_side_and_goes()
    {
        for (var life = 0; life < 2; life++) // the second one comes from the pool
        {
            var elite = Elite(new Vector2(life * 60, 0));
            elite.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_2);
            elite.Kill();
            GameLoop.RunSeconds(2);
            var rift = Rift()!;
            Assert.Equal(Players.PLAYER_2, rift.Get<TargetableBehaviour>()!.playerName);
            GameLoop.RunSeconds(Charging + 6);
            var pack = Raads();
            Assert.InRange(pack.Count, 2, 3);
            Assert.All(pack, static unit => Assert.Equal(Players.PLAYER_2, unit.Get<TargetableBehaviour>()!.playerName));
            GameLoop.RunSeconds(Closing + 2);
            Assert.Null(Rift());
            foreach (var unit in pack) PoolManager.ReturnToPoolOrDestroy(unit);
            GameLoop.Run(2);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_portal_of_an_elite_can_be_destroyed_for_good()
    {
        Elite(Vector2.Zero).Kill();
        GameLoop.RunSeconds(3);
        Rift()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(5);
        Assert.Null(Rift());
        Assert.Empty(Raads());
    }

    [Fact]
    public void An_elite_killed_by_force_leaves_no_portal()
    {
        Elite(Vector2.Zero).ForceKill();
        GameLoop.RunSeconds(2);
        Assert.Null(Rift());
    }

    private static List<SceneObject> Raads() =>
        [.. All<RaadUnitScript>().Where(static unit => unit.Object.ActiveInScene).Select(static unit => unit.Object)];

    private EnemyRaadSpawnerStructure? Rift() =>
        All<EnemyRaadSpawnerStructure>().Find(found => found != portal && found.Object.ActiveInScene);

    private HealthBehaviour Elite(Vector2 from)
    {
        var elite = PoolManager.Spawn(Assets.LoadTemplate("raad/tachyon_elite")!)!;
        elite.Transform.Place((place + from).ToVector3());
        GameLoop.Run(2);
        return elite.Get<HealthBehaviour>()!;
    }

    private void Send(int count) =>
        portal.GetSpawner()!.SpawnWave(new Wave(0, [.. Enumerable.Range(0, count).Select(static i =>
            new WaveSpawn("EnemyRaadIonTrooper", i * 0.5f, Utils.NO_SUBPATH) { pathIndex = Utils.NO_PATH })]));
}
