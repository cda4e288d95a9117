using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class ProjectileAttackTests
{
    public ProjectileAttackTests() => _ = new Field();

    private static RangeAttackBehaviourWithReloadAndProjectile Add<T>(string player, Action<RangeAttackBehaviourWithReloadAndProjectile>? fill = null)
        where T : ProjectileBaseScript, new()
    {
        var shot = Template.Build("shot", o =>
        {
            o.Add<ProjectileBehaviour>();
            o.Add<T>();
            o.Add<ProjectilePerformDamageScript>();
        });
        var unit = Field.AddUnit(player, 10, 20, fill: t =>
        {
            t.Object.Add<Sprite>();
            t.Object.Add<DamageModifierBehaviour>();
            var attack = t.Object.Add<RangeAttackBehaviourWithReloadAndProjectile>();
            (attack.projectileTemplate, attack.range.maxRange, attack.damage.minDamage, attack.damage.maxDamage) = (shot, 200, 10, 20);
            fill?.Invoke(attack);
        });
        return unit.Get<RangeAttackBehaviourWithReloadAndProjectile>()!;
    }

    private static (SceneObject Shot, Vector3 Origin, Vector3 Destination) Fire(RangeAttackBehaviourWithReloadAndProjectile attack, TargetableBehaviour target)
    {
        (SceneObject, Vector3, Vector3) fired = default;
        attack.EventProjectileFired.Add((shot, origin, destination) => fired = (shot, origin, destination));
        attack.SetTarget(target);
        Assert.True(attack.Fire());
        return fired;
    }

    [Fact]
    public void The_payload_carries_the_damage_of_its_unit()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 110, 20);
        var attack = Add<Arc>(Players.PLAYER_0);
        attack.Get<DamageModifierBehaviour>()!.damageMultiplier = 2;
        var (shot, _, _) = Fire(attack, enemy);
        var payload = shot.Get<ProjectilePerformDamageScript>()!;
        Assert.Equal((20, 40, true), (payload.Damage.minDamage, payload.Damage.maxDamage, payload.targetGround));
        Assert.Equal(PlayersManager.GetEnemiesFlags(0), payload.TargetPlayerFlags);
        Assert.Equal(10, attack.damage.minDamage);
        shot.Get<Arc>()!.OnDestinationReached(enemy);
        Assert.InRange(enemy.health!.currentHealth, 60, 80);
        Assert.False(shot.ActiveSelf);
    }

    [Theory]
    [InlineData(false, 20)]
    [InlineData(true, 0)]
    public void The_muzzle_turns_with_the_unit(bool flipped, float x)
    {
        var attack = Add<Arc>(Players.PLAYER_0, a => a.offset = new Vector2(10, 30));
        attack.Get<Sprite>()!.FlipX = flipped;
        Assert.Equal(new Vector3(x, 20, 30), Fire(attack, Field.AddUnit(Players.PLAYER_1, 110, 20)).Origin);
    }

    [Theory]
    [InlineData(Players.PLAYER_0, true)]
    [InlineData(Players.PLAYER_1, false)]
    public void Only_the_player_leads_his_shots(string player, bool leads)
    {
        var walker = Field.AddWalker(60, 20, player: player == Players.PLAYER_0 ? Players.PLAYER_1 : Players.PLAYER_0);
        walker.SetDestination(new Vector2(600, 20));
        GameLoop.Run(10);
        var destination = Fire(Add<Arc>(player), walker.targetable!).Destination;
        Assert.Equal(leads, destination.X > walker.Transform.Position.X + 1);
    }

    [Theory]
    [InlineData(false, 40, false)]
    [InlineData(true, 0, true)]
    public void Flyers_are_hit_in_the_air(bool forceGround, float height, bool atGround)
    {
        var flyer = Field.AddUnit(Players.PLAYER_1, 60, 20, fill: t => (t.movementSpaceType, t.targetPoint) = (MovementSpaceType.Air, new Vector2(0, 40)));
        var attack = Add<Arc>(Players.PLAYER_0, a =>
        {
            a.useDistanceToTargetForT1 = true;
            a.forceTargetGroundOnAirTarget = forceGround;
        });
        var (shot, _, destination) = Fire(attack, flyer);
        Assert.Equal((height, atGround), (destination.Z, shot.Get<ProjectilePerformDamageScript>()!.targetGround));
        // A quarter of the range.
        Assert.Equal((attack.t1 / 4, -45), (shot.Get<Arc>()!.t1, shot.Get<Arc>()!.g));
    }

    internal sealed class Arc : ParabolaBehaviour
    {
        public override void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget) => projectileBehaviour = Get<ProjectileBehaviour>();
    }
}
