/*
 * Puts units through 120 simulated seconds of random stuns, deaths and recalls, then checks that
 * nothing of it lingers. A derived class names the scene and the templates. Each step may bring a
 * unit and lets Strike hit one at random; afterwards everyone is killed, the wrecks are inspected
 * and fresh units from the same pools are judged by IsAsNew.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Units fight while they are randomly stunned, killed and recalled in the middle of whatever they do.</summary>
public abstract class WildBattle(string scene, params string[] kinds) : HeroTest(scene)
{
    /// <summary>
    /// Limits only what the test brings; units that come out of others can push the number higher.
    /// </summary>
    private const int MostUnits = 40;

    /// <summary>
    /// Evaluated anew at each use, so loops that kill units copy it to a list first.
    /// </summary>
    private static IEnumerable<SceneObject> Units => All<UnitScript>().Select(static unit => unit.Object).Where(static unit => unit.ActiveInScene);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void It_leaves_no_wreck_reserved_and_everybodys_next_life_begins_as_the_first(int seed)
    {
        // A fixed seed repeats the same sequence of choices, which makes a failure easier to
        // reproduce.
        var fate = new Random(seed);
        for (var i = 0; i < 1200; i++)
        {
            var units = Units.ToList();
            if (units.Count < MostUnits) Bring(kinds[fate.Next(kinds.Length)], new Vector2(fate.Next(-250, 250), fate.Next(-150, 150)));
            if (units.Count > 0) Strike(units[fate.Next(units.Count)], fate);
            GameLoop.RunSeconds(0.1);
        }
        for (var i = 0; i < 4; i++) // some come out of others
        {
            foreach (var unit in Units.ToList()) unit.Get<HealthBehaviour>()!.Kill();
            GameLoop.RunSeconds(4);
        }
        Assert.Empty(Units);
        // Nobody is alive to use a wreck now, so one still targeted or reviving was never released
        // by whoever reserved it.
        Assert.DoesNotContain(All<PeripheralDeadBodyScript>(), static body => body.State is DeadBodyState.Targeted or DeadBodyState.Reviving);
        foreach (var body in All<PeripheralDeadBodyScript>()) body.Object.Destroy(); // they would occupy the new ones

        // Twenty of each kind are taken without running time, which draws many used units from the
        // pool; the kind is passed as message to name the failing template.
        foreach (var kind in kinds)
            for (var i = 0; i < MostUnits / 2; i++)
                Assert.True(IsAsNew(Bring(kind, new Vector2(i * 10, 0))), kind);
        Assert.Empty(complaints);
    }

    private static void Strike(SceneObject unit, Random fate)
    {
        // Of twelve equal outcomes four stun, one each recalls, kills, force-kills or sets the
        // health, and 8 to 11 do nothing.
        switch (fate.Next(12))
        {
            case < 4:
                var stun = unit.Get<StunActionScript>()!;
                stun.Stun();
                // The stun lasts from 0.1 to just under 1.1 seconds, mostly longer than a step, so
                // further strikes can hit a unit that is still stunned.
                Work.Call(stun, 0.1f + fate.NextSingle(), stun.RemoveStun);
                break;
            case 4: PoolManager.ReturnToPoolOrDestroy(unit); break;
            case 5: unit.Get<HealthBehaviour>()!.Kill(); break;
            case 6: unit.Get<HealthBehaviour>()!.ForceKill(); break;
            case 7: unit.Get<HealthBehaviour>()!.SetFactor(0.1f + 0.9f * fate.NextSingle()); break;
        }
    }

    private static bool IsAsNew(SceneObject unit)
    {
        var targetable = unit.Get<TargetableBehaviour>()!;
        var health = targetable.health!;
        return targetable.IsTargetable() && targetable.CanReceiveModifier
            && targetable.IsSelectable() && targetable.CanAttack && !health.Invulnerable && health.LifebarVisible
            && unit.GetInChildren<Sprite>() is { Visible: true, Alpha: 1 };
    }

    private SceneObject Bring(string kind, Vector2 from)
    {
        var unit = PoolManager.Spawn(Assets.LoadTemplate(kind)!)!;
        unit.Transform.Place((place + from).ToVector3());
        return unit;
    }
}
