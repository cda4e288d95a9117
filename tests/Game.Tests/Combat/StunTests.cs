using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class StunTests
{
    private readonly NavMovementBehaviour unit;
    private readonly StunActionScript stun;
    private readonly DisableActionScript disable;
    private readonly Turret turret;
    private readonly Template template;

    public StunTests()
    {
        _ = new Field();
        template = Field.UnitTemplate("Soldiers", fill: t =>
        {
            t.Object.Add<PoolableBehaviour>();
            t.Object.Add<MovementBehaviour>();
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<StunActionScript>();
            t.Object.Add<DisableActionScript>();
            t.Object.Add<ActionsBehaviour>();
            new SceneObject("turret", t.Object).Add<Turret>();
        });
        unit = PoolManager.Spawn(template)!.Get<NavMovementBehaviour>()!;
        (stun, disable, turret) = (unit.Get<StunActionScript>()!, unit.Get<DisableActionScript>()!, unit.GetInChildren<Turret>()!);
    }

    private (bool, int) State()
    {
        GameLoop.Run(4);
        return (unit.CanMove, turret.Stuns);
    }

    [Fact]
    public void Stuns_are_counted()
    {
        stun.Stun();
        stun.Stun();
        Assert.Equal((false, 1), State());
        stun.RemoveStun();
        Assert.Equal((false, 1), State());
        stun.RemoveStun();
        Assert.Equal((true, 0), State());
    }

    [Fact]
    public void One_removal_too_many_is_reported_and_frees_the_unit()
    {
        var errors = 0;
        Log.Written.Add(e => errors += e.Message == "StunAction: stun count shouldn't be less than 0" ? 1 : 0);
        stun.Stun();
        State();
        stun.RemoveStun();
        stun.RemoveStun();
        Assert.Equal((true, 0), State());
        Assert.Equal((1, 0), (errors, stun.stunCount));
    }

    [Fact]
    public void A_stun_that_is_interrupted_leaves_no_lock_behind()
    {
        stun.Stun();
        Assert.Equal((false, 1), State());
        disable.DisableObject();
        disable.DisableObject(stopRunningAction: true);
        Assert.Equal((true, 0), State());
        Assert.True(disable.IsRunning());
        disable.EnableObject();
        Assert.Equal((false, 1), State());
        stun.RemoveStun();
        Assert.Equal((true, 0), State());
        unit.CanMove = false;
        Assert.False(unit.CanMove);
    }

    [Fact]
    public void A_stunned_unit_comes_out_of_the_pool_free()
    {
        stun.Stun();
        State();
        PoolManager.ReturnToPoolOrDestroy(unit.Object);
        GameLoop.Run(1);
        Assert.Same(unit.Object, PoolManager.Spawn(template));
        Assert.Equal((true, 0), State());
        unit.CanMove = false;
        Assert.False(unit.CanMove);
    }

    internal sealed class Turret : Component, Stuneable
    {
        public int Stuns;
        public void Stun() => Stuns++;
        public void RemoveStun() => Stuns--;
    }
}
