using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class GenericAttackTests
{
    public GenericAttackTests() => _ = new Field();

    [Fact]
    public void A_magazine_is_filled_some_time_after_its_last_shot()
    {
        var weapon = new BasicAttackWeapon();
        weapon.Configure(3, 2);
        for (var i = 0; i < 3; i++)
        {
            Assert.True(weapon.IsLoaded());
            weapon.Consume();
        }
        for (var i = 0; i < 3; i++)
        {
            Assert.False(weapon.IsLoaded());
            weapon.Reload(0.6f);
        }
        weapon.Reload(0.6f);
        Assert.Equal(3, weapon.currentBullets);
    }

    [Fact]
    public void It_holds_its_target_until_the_player_marks_another()
    {
        var controller = Template.Build("player", o => o.Add<PlayerControllerBase>().playerName = Players.PLAYER_0).Instantiate().Get<PlayerControllerBase>()!;
        var near = Field.AddUnit(Players.PLAYER_1, 20, 0);
        var far = Field.AddUnit(Players.PLAYER_1, 60, 0);
        var unit = Field.AddUnit(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<Ray>();
            t.Object.Add<ActionsBehaviour>();
        });
        var ray = unit.Get<Ray>()!;
        ray.OnConfiguration(Field.Settings("""{ "ray": { "range": { "maxRange": 100.0 } } }"""), "ray");
        GameLoop.RunSeconds(2);
        Assert.Equal((near, 1), (ray.Target, ray.Starts));
        far.SetManualTargetedBy(true, 0);
        controller.GetManualTargets().Add(far);
        GameLoop.RunSeconds(1.1f);
        Assert.Equal((far, 2), (ray.Target, ray.Starts));
        unit.CanAttack = false;
        GameLoop.Run(4);
        Assert.Equal((null, false), (ray.Target, ray.isActive));
    }

    [Fact]
    public void Custom_attacks_look_around_twice_a_second_and_forget_who_is_gone()
    {
        var template = Field.UnitTemplate(Players.PLAYER_1, fill: t => t.Object.Add<PoolableBehaviour>());
        var enemies = Enumerable.Range(0, 3).Select(_ => PoolManager.Spawn(template)!).ToList();
        GameLoop.Run(2);
        var tower = Field.AddUnit(Players.PLAYER_0, 10, 0);
        var (all, best) = (new CustomAttack(), new CustomAttackSingleTarget());
        all.searcherParameters.source = best.searcherParameters.source = tower;
        all.range.maxRange = best.range.maxRange = 50;
        all.Init(new ClosestTargetSearcher(), tower.Transform);
        best.Init(new ClosestTargetSearcher(), tower.Transform);
        Assert.Equal([false, true, false, true], Enumerable.Range(0, 4).Select(_ => all.Update(0.25f)));
        best.ForceCollect();
        Assert.Equal((3, true), (all.TargetsCount, best.GetAttackTarget().HasTarget()));
        PoolManager.ReturnToPoolOrDestroy(enemies[1]);
        GameLoop.Run(1);
        Assert.Equal(2, all.TargetsCount);
        Assert.Equal(2, all.Targets.Count);
    }

    internal sealed class Ray : ActionGenericAttackScript
    {
        public int Starts;
        public TargetableBehaviour? Target => attackTarget.GetTarget();
        protected override AttackWeapon AttackWeapon { get; } = new BasicAttackWeapon();
        protected override bool ShouldRetargetPriorityTargets() => true;
        protected override void OnStartRunning() => Starts++;
    }
}
