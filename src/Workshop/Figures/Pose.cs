using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>One moment of a figure. Every rig reads the same few numbers, so every motion fits every rig.</summary>
public readonly record struct Pose()
{
    /// <summary>0 standing, 1 walking.</summary>
    public float Go { get; init; }

    /// <summary>How much ground passes below it in one walk cycle, in game units.</summary>
    public float Ground { get; init; }

    /// <summary>For which share of the cycle a foot stands on the ground.</summary>
    public float Stance { get; init; } = .5f;

    /// <summary>Where in the walk cycle, 0 to 1.</summary>
    public float Phase { get; init; }

    /// <summary>How high the step lifts the body, 0 to 1.</summary>
    public float Bob { get; init; }

    /// <summary>-1 to 1: what hangs or swings with the walk.</summary>
    public float Sway { get; init; }

    /// <summary>-1 to 1.</summary>
    public float Breath { get; init; }

    /// <summary>0 to 1: drawing back for a blow.</summary>
    public float Wind { get; init; }

    /// <summary>1 in the moment of the blow or shot, then falling to 0.</summary>
    public float Hit { get; init; }

    /// <summary>The drawing that shows the shot or the impact.</summary>
    public bool Flash { get; init; }

    /// <summary>Uses the second of its tubes.</summary>
    public bool Second { get; init; }

    /// <summary>0 to 1: hands or head lifted for a special.</summary>
    public float Raise { get; init; }

    /// <summary>0 to 1: a foot lifted to stamp.</summary>
    public float Lift { get; init; }

    /// <summary>0 to 1: down on the knees.</summary>
    public float Kneel { get; init; }

    /// <summary>Turns round and round with both arms stretched out; <see cref="Phase"/> says how far.</summary>
    public bool Whirl { get; init; }

    /// <summary>0 to 1: how far its parachute is open.</summary>
    public float Chute { get; init; }

    /// <summary>In the air, in game units.</summary>
    public float Height { get; init; }

    /// <summary>Far above the ground, where its shadow isn't under its feet.</summary>
    public bool Flying { get; init; }

    /// <summary>0 to 1: shaken by a hit.</summary>
    public float Hurt { get; init; }

    /// <summary>0 to 1: dug into the ground.</summary>
    public float Buried { get; init; }

    /// <summary>0 standing, 1 lying dead.</summary>
    public float Fall { get; init; }

    /// <summary>Falls without strength: soldiers let go of their weapon, their knees give way, and they lie flat.</summary>
    public bool Limp { get; init; }

    /// <summary>Falls without violence: sinks to its knees and lies down.</summary>
    public bool Gentle { get; init; }

    /// <summary>0 whole, 1 gone: its pieces fly apart and turn into light.</summary>
    public float Apart { get; init; }

    /// <summary>0 himself, 1 gone: a splinter of light, thinner and thinner.</summary>
    public float Thin { get; init; }

    /// <summary>Takes aim: braced, weapon up.</summary>
    public bool Aiming { get; init; }

    /// <summary>Degrees: 0 to the right, 90 away from us, -90 towards us.</summary>
    public float Heading { get; init; }

    /// <summary>Where the muzzle (or striking hand) has to lie: game units from the ground point, y up. None: where the rig likes.</summary>
    public SKPoint? Muzzle { get; init; }
}
