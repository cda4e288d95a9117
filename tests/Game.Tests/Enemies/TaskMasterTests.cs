/*
 * Checks how a task master sends oculi, at enemies when there are some and to wrecks otherwise,
 * and how the oculi appear and vanish. The constructor clears the wrecks that the scene brings, so
 * each test works only with those it lays itself. Tests place a master with Bring, add soldiers or
 * wrecks, then run time and count the active oculi with Oculi. Limits are checked by sampling that
 * count every tenth of a second and keeping the peak.
 */
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>The machines that a task master sends, with its real template and settings.</summary>
public sealed class TaskMasterTests : HeroTest
{
    private const int MostUnits = 4;

    public TaskMasterTests() : base("wrecks")
    {
        foreach (var body in All<PeripheralDeadBodyScript>()) body.Object.Destroy();
        // Lets the destruction take effect before a test lays its own wrecks.
        GameLoop.Run(2);
    }

    [Fact]
    public void He_sends_oculi_at_each_enemy_in_turn_and_never_too_many()
    {
        var enemies = new[] { Soldier(new Vector2(180, 40)), Soldier(new Vector2(180, -40)) };
        Bring("peripheral/taskmaster", Vector2.Zero);
        var most = 0;
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(0.1);
            most = Math.Max(most, Oculi().Count);
        }
        // The peak over six seconds must be exactly four: a fifth breaks the limit, and fewer
        // would mean the limit was never reached.
        Assert.Equal(MostUnits, most);
        GameLoop.RunSeconds(6);
        // Both soldiers must be hurt, which fails if the oculi all go for the same one.
        Assert.All(enemies, static enemy => Assert.True(enemy.currentHealth < enemy.initHealth));
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_oculus_can_only_act_when_it_is_down()
    {
        Soldier(new Vector2(180, 0));
        Bring("peripheral/taskmaster", Vector2.Zero);
        // Steps one frame at a time, for at most 90 frames, to catch the oculus right after it
        // appears, while it is still invisible and its actions are off.
        for (var i = 0; i < 90 && Oculi().Count == 0; i++) GameLoop.Run(1);
        var first = Oculi()[0];
        var sprite = first.GetInChildren<Sprite>()!;
        Assert.Equal((false, 0f), (first.Get<ActionsBehaviour>()!.Enabled, sprite.Alpha));
        GameLoop.RunSeconds(1.7);
        Assert.Equal((true, 1f), (first.Get<ActionsBehaviour>()!.Enabled, sprite.Alpha));
    }

    [Fact]
    public void Without_enemies_he_sends_three_to_wrecks()
    {
        LayWrecks(5, 150);
        Bring("peripheral/taskmaster", Vector2.Zero);
        var most = 0;
        for (var i = 0; i < 80; i++)
        {
            GameLoop.RunSeconds(0.1);
            most = Math.Max(most, Oculi().Count);
        }
        // Five wrecks lie in reach, so the peak of three comes from the master's limit for wrecks
        // and not from a lack of them.
        Assert.Equal(3, most);
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_oculus_with_nothing_left_to_do_fades_and_is_like_new_the_next_time()
    {
        var enemy = Soldier(new Vector2(180, 0));
        Bring("peripheral/taskmaster", Vector2.Zero);
        GameLoop.RunSeconds(4);
        Assert.Equal(MostUnits, Oculi().Count);
        enemy.Object.Destroy();
        GameLoop.RunSeconds(12);
        Assert.Empty(Oculi());
        // Spawned straight from its template, without a master, so it must be opaque and able to
        // act at once; an alpha of 0 left by the fading would show here.
        var next = Bring("peripheral/oculus", new Vector2(100, 0));
        Assert.Equal(1, next.GetInChildren<Sprite>()!.Alpha);
        Assert.True(next.Get<ActionsBehaviour>()!.Enabled);
    }

    [Fact]
    public void Enemies_end_his_care_for_wrecks()
    {
        LayWrecks(8, -150);
        Bring("peripheral/taskmaster", Vector2.Zero);
        GameLoop.RunSeconds(7);
        // Clears the oculi sent to wrecks, so those found at the end were sent after this point,
        // with the soldier present.
        foreach (var oculus in Oculi()) oculus.Destroy();
        Soldier(new Vector2(180, 0));
        GameLoop.RunSeconds(5);
        Assert.NotEmpty(Oculi());
    }

    [Fact]
    public void He_goes_to_those_who_come_into_his_zone()
    {
        var master = Bring("peripheral/taskmaster", Vector2.Zero);
        var zone = new SceneObject("Zone");
        zone.Transform.Place(place.ToVector3());
        var guarded = zone.Add<EnemiesPatrolZoneBehaviour>();
        guarded.range = 420;
        master.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(guarded);
        Soldier(new Vector2(330, 0));
        GameLoop.RunSeconds(10);
        // He starts at 0 and the soldier stands at 330, inside the zone's 420: he must come
        // closer, yet stop well short of him.
        Assert.InRange(master.Transform.Position.X - place.X, 50, 200);
        Assert.NotEmpty(Oculi());
    }

    /// <summary>
    /// Builds a new list on each call, so a test may destroy the oculi while looping over it.
    /// </summary>
    private static List<SceneObject> Oculi() =>
        [.. All<PeripheralOculusReviveActionBehaviour>().Where(static oculus => oculus.Object.ActiveInScene).Select(static oculus => oculus.Object)];

    private void LayWrecks(int count, float x)
    {
        // Wrecks stand in a column 45 apart around the middle: five run from -90 to 90, eight from
        // -180 to 135.
        for (var i = 0; i < count; i++)
            Bring("peripheral/wreck", new Vector2(x, 45 * (i - count / 2))).Get<PeripheralDeadBodyScript>()!.Configure(UnitSize.Small, 0);
    }

    private SceneObject Bring(string template, Vector2 from)
    {
        var machine = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        machine.Transform.Place((place + from).ToVector3());
        return machine;
    }

    private HealthBehaviour Soldier(Vector2 from) => Enemy(from, "army/recruit");
}
