using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

// In a duel his hands are separate figures, so here he has none.
internal static partial class OldGrumble
{
    public static readonly Puppet Duellist = (new Puppet("old_grumble_duel", Parts,
    [
        new("Idle", 72, 1 / Second, t => Armless(Standing(t))) { Loops = true },
        new("BatteryBlastStart", 36, 1 / Second, t => Armless(Gathering(t, 0))) { Next = "BatteryBlastGrowing" },
        new("BatteryBlastGrowing", 24, 1 / Second, t => Armless(Gathering(1, t))) { Loops = true },
        new("BatteryBlastFire", 50, 1 / Second, t => Armless(Blasting(t))) { Events = At((12, "fire_spawn")) },
        new("SpawnBomb", 30, 1 / Second, t => Armless(Coughing(t, Standing(0)))) { Events = At((14, "bomb_spawn")) },
        new("FellwrightBossDmg", 30, 1 / Second, t => Armless(Reeling(t))),
        new("Death", 130, 1 / Second, t => Pose(Dying(t))) // the hands are gone by then
    ]) { Family = "old_grumble", Sheet = "puppet_old_grumble" }).Sized(.9f);

    private static IEnumerable<Placement> Armless(Mood mood) => Pose(mood with { LeftOut = 0, RightOut = 0 });

    /// <summary>Something in him has burst: he ducks, shakes himself, and is grumpier than before.</summary>
    private static Mood Reeling(float t) => new()
    {
        Up = Cut.Keys(t, (0, 1), (.12f, .8f), (.3f, .84f), (.6f, 1.04f), (.85f, 1)), Blink = Cut.Keys(t, (0, 0), (.08f, 1), (.4f, 1), (.5f, 0)),
        Lean = 9 * Sin(t * 22) * (1 - t), Sway = 5 * Sin(t * 40) * (1 - t), Split = t < .7f, Frown = Cut.Keys(t, (0, -10), (.4f, -10), (.6f, 26), (1, 10)),
        Jaw = Cut.Keys(t, (0, 0), (.1f, 1), (.4f, .4f), (.65f, .9f), (1, 0))
    };
}
