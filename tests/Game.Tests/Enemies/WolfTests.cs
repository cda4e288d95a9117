/*
 * Checks a pack of wolves and its alpha: the alpha's fading and hard first bite, and how the pack
 * follows its choice of prey. The first test watches the alpha alone through fading, biting and
 * being hurt. The second joins wolves and alpha in a squad, marks a prey by hand, then removes the
 * alpha and expects each wolf to act for itself. Choose asks a wolf for its target directly, so no
 * attack has to be awaited.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>A pack with its alpha, with their real templates and settings.</summary>
public sealed class WolfTests() : HeroTest("natives")
{
    [Fact]
    public void Left_in_peace_the_alpha_fades_and_its_first_bite_is_four_times_as_hard()
    {
        var alpha = Wolf("fenrir/alpha", new Vector2(300, 0));
        GameLoop.Run(3);
        AssertHidden(alpha, true);

        var victim = Victim(new Vector2(315, 0));
        var bites = new List<float>();
        // Collects the damage of each blow in order, so that the first bite can be compared with
        // the later ones.
        victim.EventDamageReceived.Add((_, blow) => bites.Add(blow.damage));
        GameLoop.RunSeconds(4);
        Assert.True(bites.Count >= 3);
        // The first bite comes out of hiding and does four times the second; the second and third
        // must be equal, so the bonus is spent once.
        Assert.Equal(4, bites[0] / bites[1], 0.01f);
        Assert.Equal(bites[1], bites[2], 0.01f);
        AssertHidden(alpha, false);

        victim.Object.Destroy();
        // Two seconds after its prey is gone the alpha is still visible, and after 3.5 it has
        // faded again.
        GameLoop.RunSeconds(2);
        AssertHidden(alpha, false);
        GameLoop.RunSeconds(1.5);
        AssertHidden(alpha, true);
        // A single point of damage is enough to reveal it.
        alpha.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 1 });
        GameLoop.Run(2);
        AssertHidden(alpha, false);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // removed alive
    public void The_pack_bites_whom_the_alpha_bites_and_breaks_up_without_it(bool dies)
    {
        var alpha = Wolf("fenrir/alpha", Vector2.Zero);
        var wolves = Enumerable.Range(0, 3).Select(i => Wolf("fenrir/wolf", new Vector2(-10, 15 * i - 15))).ToList();
        var squad = new SquadImpl(new SquadFormationFixedProvider());
        // The alpha is put in front so that it joins the squad before its wolves.
        foreach (var wolf in wolves.Prepend(alpha)) wolf.Get<SquadUnitScript>()!.Join(squad);
        var (prey, others) = (Victim(new Vector2(90, 0)), new[] { Victim(new Vector2(60, 90)), Victim(new Vector2(60, -90)) });
        GameLoop.Run(3);
        Assert.All(wolves, static wolf => Assert.True(Attack(wolf).HasLeader));
        // Marking by hand makes the prey certain, instead of waiting for the alpha to choose and
        // bite.
        Mark(prey.Targetable!);
        Assert.All(wolves, wolf => Assert.Equal(prey.Targetable, Choose(wolf)));
        AssertFearsFire(wolves[0], false);

        if (dies) alpha.Get<HealthBehaviour>()!.Kill();
        else PoolManager.ReturnToPoolOrDestroy(alpha);
        GameLoop.Run(3);
        // The whole squad must dissolve, not merely lose the alpha, whether it died or was
        // recalled alive.
        Assert.Empty(squad.GetMembers());
        Assert.All(wolves, static wolf => Assert.False(Attack(wolf).HasLeader));
        // Three different answers from three wolves mean that each now picks another of the three
        // victims.
        Assert.Equal(3, wolves.Select(Choose).Distinct().Count());
        // Comes after the check of the targets because it runs two more seconds, in which the
        // wolves can move and bite.
        AssertFearsFire(wolves[0], true);
        Assert.All(others, static other => Assert.True(other.IsAlive()));
        Assert.Empty(complaints);
    }

    private static EnemyFenrirWolfRangeAttackBehaviour Attack(SceneObject wolf) => wolf.Get<EnemyFenrirWolfRangeAttackBehaviour>()!;

    private static TargetableBehaviour? Choose(SceneObject wolf) =>
        Attack(wolf).FindBestTarget(new Quellmarch.Foundation.Range(0, 300), Attack(wolf).GetPosition());

    /// <summary>The way the alpha marks its chosen prey.</summary>
    private static void Mark(TargetableBehaviour prey) => ModifierUtils.AddModifier<BaseDurationModifier>(
        prey.modifiers, ModifierIdentifiers.FenrirAlphaTargetModifier, static mark => mark.Configure(null, 1));

    /// <summary>
    /// Hidden shows in two ways that must agree: others do not target it automatically, and it is
    /// drawn at half opacity.
    /// </summary>
    private static void AssertHidden(SceneObject alpha, bool hidden)
    {
        Assert.Equal(!hidden, alpha.Get<TargetableBehaviour>()!.isAutotargetable);
        Assert.Equal(hidden ? 0.5f : 1, alpha.GetInChildren<Sprite>()!.Alpha);
    }

    /// <summary>
    /// Takes over two seconds of game time and costs the wolf health, so its place among other
    /// checks matters.
    /// </summary>
    private static void AssertFearsFire(SceneObject wolf, bool fears)
    {
        GameLoop.RunSeconds(2); // until it can be frightened
        wolf.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 20, damageType = DamageType.Fire });
        GameLoop.Run(3);
        Assert.Equal(fears, wolf.Get<FearFireBehaviour>()!.IsRunning());
    }

    private SceneObject Wolf(string template, Vector2 from)
    {
        var wolf = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        wolf.Transform.Place((place + from).ToVector3());
        return wolf;
    }

    private HealthBehaviour Victim(Vector2 from) => Enemy(from, "army/ranger");
}
