using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

internal static partial class ClerkZero
{
    /// <summary>The drawer below the eye. It looks like a mouth and spits people out.</summary>
    public static readonly Puppet Hatch = new Puppet("clerk_zero_hatch",
        [
            new("skirt", 138, 46, Skirt), new("drawer", 80, 52, static pencil => Drawer(pencil, full: true)),
                new("drawer_empty", 80, 52, static pencil => Drawer(pencil, full: false)),
                    new("flash", 120, 120, static pencil => pencil.Burst(0, 0, 26, Drawing.Tones.Cyan))
        ],
        [
            new("Idle", 2, 1 / Second, static _ => Mouth(0, 0, true)),
            new("Spawn", 36, 1 / Second, static t => Mouth(Cut.Keys(t, (.04f, 0), (.3f, .9f), (.42f, .8f), (.5f, 1.25f), (.6f, .9f), (.72f, 1), (.94f, 0)),
                Cut.Keys(t, (.1f, 0), (.4f, 1), (.49f, 1), (.5f, 0)), t < .5f, t is >= .5f and < .62f ? 1 - (t - .5f) * 6 : 0))
            {
                Events = new Dictionary<int, string> { [18] = "SpawnAction" }
            },
            new("Death", 30, 1 / Second, static t => Hanging(t))
        ]) { Sheet = Sheet }.Sized(Size);

    private static IEnumerable<Placement> Mouth(float open, float tremble, bool full, float flash = 0)
    {
        var shift = tremble * 1.5f * Sin(open * 60);
        yield return Cut.Put("skirt", shift, 46);
        if (open > .03f)
            yield return Cut.Put(full ? "drawer" : "drawer_empty", shift, 44 + 14 * open, size: .8f + .3f * open);
        if (flash > 0)
            yield return Cut.Put("flash", 0, 56, flash * 40, size: .6f + flash, alpha: flash);
    }

    /// <summary>First one hinge breaks, then the other.</summary>
    private static IEnumerable<Placement> Hanging(float t)
    {
        yield return Cut.Put("skirt", 0, 46 + 200 * Cut.Phase(t, .5f, 1) * Cut.Phase(t, .5f, 1),
            Cut.Keys(t, (.1f, 0), (.3f, 26), (.38f, 17), (.5f, 21), (1, 90)),
            alpha: 1 - Cut.Phase(t, .8f, 1));
        yield return Cut.Put("drawer_empty", 10 * t, 52 + 260 * t * t, 160 * t, alpha: 1 - Cut.Phase(t, .6f, .9f));
    }
}
