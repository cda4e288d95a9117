using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>One moment of a figure. Every rig reads the same few numbers, so every motion fits every rig.</summary>
public readonly record struct Pose()
{
    /// <summary>0 is standing, 1 walking.</summary>
    public float Go { get; init; }

    /// <summary>How much ground passes below it during one walk cycle, in game units.</summary>
    public float Ground { get; init; }

    /// <summary>The share of the cycle in which a foot is on the ground.</summary>
    public float Stance { get; init; } = .5f;

    /// <summary>The position in the walk cycle, 0 to 1.</summary>
    public float Phase { get; init; }

    /// <summary>How much the step lifts the body, 0 to 1.</summary>
    public float Bob { get; init; }

    /// <summary>-1 to 1: the swing of hanging parts while walking.</summary>
    public float Sway { get; init; }

    /// <summary>-1 to 1.</summary>
    public float Breath { get; init; }

    /// <summary>0 to 1: drawing back for a strike.</summary>
    public float Wind { get; init; }

    /// <summary>1 at the moment of the strike or shot, then falling to 0.</summary>
    public float Hit { get; init; }

    /// <summary>The drawing that shows the shot or the impact.</summary>
    public bool Flash { get; init; }

    /// <summary>Uses its second tube.</summary>
    public bool Second { get; init; }

    /// <summary>0 to 1: hands or head raised for a special ability.</summary>
    public float Raise { get; init; }

    /// <summary>0 to 1: a foot raised to stamp.</summary>
    public float Lift { get; init; }

    /// <summary>0 to 1: kneeling.</summary>
    public float Kneel { get; init; }

    /// <summary>Spins with both arms stretched out; <see cref="Phase"/> says how far.</summary>
    public bool Whirl { get; init; }

    /// <summary>0 to 1: how far the parachute is open.</summary>
    public float Chute { get; init; }

    /// <summary>The height in the air, in game units.</summary>
    public float Height { get; init; }

    /// <summary>Far above the ground, where the shadow isn't under its feet.</summary>
    public bool Flying { get; init; }

    /// <summary>0 to 1: shaken by a hit.</summary>
    public float Hurt { get; init; }

    /// <summary>0 to 1: dug into the ground.</summary>
    public float Buried { get; init; }

    /// <summary>0 is standing, 1 lying dead.</summary>
    public float Fall { get; init; }

    /// <summary>Falls limply: soldiers drop their weapon, their knees give way, and they end up flat on the ground.</summary>
    public bool Limp { get; init; }

    /// <summary>Falls gently: sinks to its knees and lies down.</summary>
    public bool Gentle { get; init; }

    /// <summary>0 is whole, 1 gone: its pieces fly apart and turn into light.</summary>
    public float Apart { get; init; }

    /// <summary>0 is himself, 1 gone: a splinter of light that gets thinner and thinner.</summary>
    public float Thin { get; init; }

    /// <summary>Takes aim: braced, weapon up.</summary>
    public bool Aiming { get; init; }

    /// <summary>In degrees: 0 is to the right, 90 away from us, -90 toward us.</summary>
    public float Heading { get; init; }

    /// <summary>Where the muzzle (or striking hand) must be: game units from the ground point, y up. If null, the rig decides.</summary>
    public SKPoint? Muzzle { get; init; }
}
