/*
 * Makes the clips of hovering bowls that fill with one of three powers. For each power there are
 * 16 short loops, one per stage of ripeness, and a clip in which the bowl rises; one breaking clip
 * serves them all. Ripening and Rise leave the bowl itself to BossProps.Charge and add the light
 * around it.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Puppets;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// The charges that Karst calls out of the ground: hovering bowls in which a power ripens. The
/// ring below a bowl shows how far along it is.
/// </summary>
internal static class KarstCharges
{
    private const int Stages = 16;
    private const float Reach = 100;

    /// <summary>
    /// The name goes into the clip names and also to BossProps.Charge, so it has to be one that
    /// both sides know.
    /// </summary>
    private static readonly (string Name, Light Light)[] powers = [("rock", Light.Amber), ("fire", Light.Fire), ("orb", RaadWeaponEffects.Pink)];

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. powers.SelectMany(static power => Enumerable.Range(0, Stages).Select(stage => Ripening(power.Name, power.Light, stage))),
        .. powers.Select(static power => new Effect($"karst_charge_{power.Name}_start", 7, 2, Reach, (brush, time) => Rise(brush, power.Name, power.Light, time))),
        new("karst_charge_break", 9, 2, 110, static (brush, time) =>
        {
            brush.Flash(0, -4, Part(time, 0, .5f), 40, Light.Amber);
            brush.Debris(time, 9, 25, 62, 46, 9, Tones.Slate);
            brush.Sparks(Part(time, 0, .7f), 10, 7, 70, 40, 3, Light.Amber);
        }),
    ];

    private static Effect Ripening(string power, Light light, int stage) => Effect.Loop($"karst_charge_{power}_{stage}", 2, 4, Reach, (brush, time) =>
    {
        // Takes the middle of the stage: stage 0 gives about .03 and stage 15 about .97. The glow
        // grows with it, from a radius of about 15 to 37 before the pulse.
        var ripe = (stage + .5f) / Stages;
        BossProps.Charge(brush, 0, 0, power, ripe);
        brush.Glow(0, -BossProps.ChargeHeight - 30, 14 + 24 * ripe + 5 * time, light, .25f + .4f * ripe);
    });

    private static void Rise(Brush brush, string power, Light light, float time)
    {
        brush.Ring(0, 0, 46 * Ease(time), 5, light, 1 - time);
        // The sine adds up to .12 halfway through and nothing at the end, so the bowl swells a
        // little on its way up without changing its final size.
        var size = Ease(time) + .12f * Sin(PI * time);
        brush.Among(0, 0, 0, size, size, () => BossProps.Charge(brush, 0, 0, power, 0));
    }
}
