using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The king and the prison, with their real templates and settings.</summary>
public sealed class KingAndPrisonTests : HeroTest
{
    public KingAndPrisonTests() : base("natives")
    {
        foreach (var other in All<TargetableBehaviour>()) other.Object.Destroy(); // its towers and houses
        GameLoop.Run(2);
    }

    [Fact]
    public void The_king_eats_only_when_he_is_hurt_and_gets_1500_back()
    {
        var king = Bring("gaar/king", Vector2.Zero).Get<HealthBehaviour>()!;
        GameLoop.RunSeconds(11);
        king.doDamage(new DamageData { damage = 3000, armorPenetration = 100 });
        var hurt = king.currentHealth;
        GameLoop.RunSeconds(3);
        Assert.Equal(1500, king.currentHealth - hurt, 60f);
        GameLoop.RunSeconds(6);
        Assert.Equal(1500, king.currentHealth - hurt, 60f); // not again yet
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(MovementSpaceType.Ground, 16)]
    [InlineData(MovementSpaceType.Air, 60)]
    public void His_rock_hits_anyone_who_is_too_far_away_for_his_mace(MovementSpaceType space, float height)
    {
        var victim = Enemy(new Vector2(110, 0), "army/ranger");
        (victim.Targetable!.movementSpaceType, victim.Targetable.targetPoint) = (space, new Vector2(0, height));
        Bring("gaar/king", Vector2.Zero).Get<ChaseTargetActionScript>()!.Enabled = false;
        GameLoop.RunSeconds(8);
        Assert.InRange(victim.initHealth - victim.currentHealth, 1, 1200);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_broken_prison_frees_two_guardians_where_they_stood_and_gives_a_command_point()
    {
        var prison = Bring("structures/prison", Vector2.Zero);
        var points = player.GetTotalSlots();
        prison.Get<HealthBehaviour>()!.Kill();
        Assert.DoesNotContain(All<SquadMemberBehaviour>(), static member => member.Object.ActiveInScene);
        GameLoop.RunSeconds(0.4);
        var free = All<SquadMemberBehaviour>().Where(static member => member.Object.ActiveInScene).ToList();
        Assert.True(free.Count >= 2);
        Assert.Equal(points + 1, player.GetTotalSlots());
        foreach (var stood in (Vector2[])[new(60, -30), new(-59, -46)])
            Assert.Contains(free, member => Vector2.Distance(member.Transform.Position.ToVector2(), place + stood) < 12);
        Assert.Empty(complaints);
    }

    private SceneObject Bring(string template, Vector2 from)
    {
        var o = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        o.Transform.Place((place + from).ToVector3());
        GameLoop.Run(2);
        return o;
    }
}
