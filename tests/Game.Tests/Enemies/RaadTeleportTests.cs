using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>When an elite teleports, where to, and what happens if he can't finish.</summary>
public sealed class RaadTeleportTests : HeroTest
{
    private readonly SceneObject elite;
    private readonly EnemyRaadTachyonEliteTeleportBehaviour teleport;
    private readonly TargetableBehaviour targetable;

    public RaadTeleportTests() : base("raad")
    {
        elite = PoolManager.Spawn(Assets.LoadTemplate("raad/tachyon_elite")!)!;
        elite.Transform.Place(place.ToVector3());
        teleport = elite.Get<EnemyRaadTachyonEliteTeleportBehaviour>()!;
        targetable = elite.Get<TargetableBehaviour>()!;
        GameLoop.Run(2);
    }

    [Fact]
    public void Untouchable_he_jumps_a_good_way_again_and_again()
    {
        for (var jump = 0; jump < 3; jump++)
        {
            var from = elite.Transform.Position.ToVector2();
            WaitForJump();
            Assert.Equal((false, false, true), (targetable.CanBeTarget, targetable.CanReceiveModifier, targetable.health!.Invulnerable));
            GameLoop.RunSeconds(1);
            Assert.InRange((elite.Transform.Position.ToVector2() - from).UndoGamePerspective().Length(), 170, 280);
            AssertTouchable();
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void Hurt_he_appears_around_his_target()
    {
        var prey = Enemy(new Vector2(240, 0), "army/ranger");
        GameLoop.RunSeconds(1.5);
        teleport.damageCooldown.Fill();
        targetable.health!.doDamage(new DamageData { damage = 1 });
        WaitForJump();
        GameLoop.RunSeconds(0.6);
        var range = elite.Get<RangeAttackBehaviour>()!.GetEffectiveRange();
        var between = elite.Transform.Position.ToVector2() - prey.Transform.Position.ToVector2();
        Assert.InRange(between.UndoGamePerspective().Length(), range * 0.45f, range * 1.05f);
    }

    [Fact]
    public void On_his_way_he_jumps_ahead_and_who_comes_after_him_goes_on_from_where_he_fell()
    {
        var lane = new Subpath([.. Enumerable.Range(0, 24).Select(i => place + new Vector2(40 * i, 0))]);
        var paths = UniqueGameObjects.GetWorld()!.gamePaths;
        paths.Add(new Quellmarch.Battlefield.Path([lane]));
        elite.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(lane, paths.Count - 1));
        WaitForJump();
        var from = elite.Transform.Position.X;
        GameLoop.RunSeconds(0.6);
        Assert.InRange(elite.Transform.Position.X - from, 160, 320);

        var fallen = elite.Transform.Position.X;
        targetable.health!.Kill();
        GameLoop.RunSeconds(9.5);
        var next = All<RaadUnitScript>().First(static unit => unit.Object.ActiveInScene);
        Assert.InRange(next.Transform.Position.X, fallen + 30, fallen + 200);
    }

    [Fact]
    public void He_never_jumps_to_where_he_could_not_walk()
    {
        SceneGround.Current.AddObstacle().SetBox(place + new Vector2(100, 0), new Vector2(20, 4000), 0);
        GameLoop.Run(2);
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(1);
            Assert.True(elite.Transform.Position.X < place.X + 100);
        }
    }

    [Theory]
    [InlineData("stunned")]
    [InlineData("killed")]
    [InlineData("recalled")]
    public void Whoever_stops_him_leaves_him_touchable(string how)
    {
        WaitForJump();
        var stun = elite.Get<StunActionScript>()!;
        if (how == "stunned") stun.Stun();
        else if (how == "killed") targetable.health!.ForceKill();
        else PoolManager.ReturnToPoolOrDestroy(elite);
        GameLoop.RunSeconds(how == "killed" ? 5 : 0.2);
        if (how == "stunned") stun.RemoveStun();
        else Assert.Same(elite, PoolManager.Spawn(Assets.LoadTemplate("raad/tachyon_elite")!));
        GameLoop.Run(3);
        AssertTouchable();
    }

    private void AssertTouchable()
    {
        Assert.Equal((true, true, false), (targetable.CanBeTarget, targetable.CanReceiveModifier, targetable.health!.Invulnerable));
        Assert.True(targetable.CanAttack && elite.Get<NavMovementBehaviour>()!.CanMove);
    }

    private void WaitForJump()
    {
        for (var i = 0; i < 300 && !teleport.IsRunning(); i++) GameLoop.Run(1);
        Assert.True(teleport.IsRunning());
    }
}
