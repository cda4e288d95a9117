using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>The motions from which units are put together. A motion's name is the part of the clip's name after the unit's.</summary>
public static class Motions
{
    /// <summary>The screen directions of the five shooting clips, in the order in which units list their muzzles.</summary>
    private static readonly (string Name, float Heading)[] five =
        [("_down", -90), ("_down_angle", -45), ("", 0), ("_up_angle", 45), ("_up", 90)];

    public static Motion Idle(string name = "idle") =>
        new(name, 4, 6, ClipWrap.Loop, static t => new Pose { Breath = Sin(t * Tau) });

    /// <summary>
    /// Walking without sliding feet. <paramref name="speed"/> is the one in the unit's settings, in game units and frames;
    /// <paramref name="step"/> is how far a foot reaches forward and back, in game units.
    /// A unit that is too fast for its legs runs: each foot is on the ground for a smaller part of the time.
    /// </summary>
    public static Motion Walk(float speed, float step = 5.6f)
    {
        const float shortest = 10, running = .36f, walking = .56f;
        const int mostDrawings = 14;
        var stance = Math.Clamp(2 * step / (speed * shortest), running, walking);
        var frames = 2 * step / (speed * stance);
        var hold = (int)Ceiling(frames / mostDrawings);
        var drawings = (int)Round(frames / hold);
        return Under("walk", drawings, hold, speed * drawings * hold, stance);
    }

    /// <summary>Moving without feet: flying, floating, rolling or crawling.</summary>
    public static Motion Glide(string name = "walk") => Under(name, 8, 3, 0, 1);

    private static Motion Under(string name, int drawings, int hold, float ground, float stance) =>
        new(name, drawings, hold, ClipWrap.Loop, t => new Pose
        {
            Go = 1, Ground = ground, Stance = stance, Phase = t, Breath = Sin(t * Tau) * .5f, Bob = Abs(Sin(t * Tau)), Sway = Sin(t * Tau)
        });

    public static Motion Death(string name = "death") =>
        new(name, 8, 3, ClipWrap.Once, static t => new Pose { Fall = Falling(t), Limp = t > 0 });

    /// <summary>As long as the normal death that it replaces, because pictures must not change the course of a battle.</summary>
    public static Motion SoftDeath() =>
        new("soft_death", 8, 3, ClipWrap.Once, static t => new Pose { Fall = Joints.Ease(t), Gentle = true });

    /// <summary>Draws back, strikes and recovers. The event is on the drawing that strikes. The clip is as long as the attack.</summary>
    public static Motion Strike(string name = "attack", int drawings = 8, int hold = 3, string text = "hit", SKPoint? at = null, bool second = false)
    {
        var strike = Drawing(drawings, .34f);
        return new Motion(name, drawings, hold, ClipWrap.Once, t => Blow(t, strike / (drawings - 1f)) with { Muzzle = at, Second = second })
        {
            Events = [new ClipEvent(strike, text)]
        };
    }

    /// <summary>A blow at work. It doesn't flash, because it hurts nobody.</summary>
    public static Motion Chop(string name) => new(name, 8, 3, ClipWrap.Once, static t => Blow(t, 2 / 7f) with { Flash = false });

    /// <summary>A blow or spit in three directions, with the muzzles for down, side and up.</summary>
    public static IEnumerable<Motion> SpitAround(string name, params SKPoint[] muzzles) =>
        Around(muzzles).Select(way => Strike(name + way.Name, 6, text: "fire", at: way.Muzzle));

    /// <summary>The clips before and after repeated shots: the weapon gathers power, then cools down.</summary>
    public static IEnumerable<Motion> Charging(string name, SKPoint? at = null) =>
    [
        new(name + "_start", 5, 3, ClipWrap.Once, t => new Pose { Wind = .1f + .9f * Joints.Ease(t), Muzzle = at }),
        new(name + "_end", 3, 3, ClipWrap.Once, t => new Pose { Wind = .6f * (1 - t), Muzzle = at })
    ];

    /// <summary>One shot from each mouth. The event's number says which mouth.</summary>
    public static Motion Volley(string name, int mouths) =>
        new(name, mouths * 2 + 2, 3, ClipWrap.Once, t =>
        {
            var beat = (int)Round(t * (mouths * 2 + 1)) - 1;
            var shoots = beat >= 0 && beat < mouths * 2;
            var mouth = Math.Clamp(beat / 2, 0, mouths - 1);
            return new Pose
            {
                Wind = beat < 0 ? 1 : 0, Hit = shoots ? 1 : .2f, Flash = shoots && beat % 2 == 0, Phase = mouth / (float)mouths
            };
        })
        {
            Events = [.. Enumerable.Range(0, mouths).Select(static mouth => new ClipEvent(1 + mouth * 2, "fire", mouth))]
        };

    /// <summary>Keeps a flame on the target.</summary>
    public static IEnumerable<Motion> BurnAround(string name, params SKPoint[] muzzles) =>
        Around(muzzles).Select(way => new Motion(name + way.Name, 4, 3, ClipWrap.Loop, t => new Pose
        {
            Aiming = true, Heading = way.Heading, Muzzle = way.Muzzle, Flash = true, Hit = .8f + .2f * Sin(t * Tau)
        })
        {
            Events = [new ClipEvent(0, "fire")]
        });

    /// <summary>Continuous shots: flash, recoil, back on the target. One event for each flash.</summary>
    public static Motion Shoot(string name, SKPoint muzzle, float heading = 0, int shots = 2, int hold = 2) =>
        new(name, shots * 3, hold, ClipWrap.Loop, t =>
        {
            var beat = (int)Round(t * shots * 3) % 3;
            return new Pose { Aiming = true, Heading = heading, Muzzle = muzzle, Flash = beat == 0, Hit = beat == 1 ? 1 : .4f };
        })
        {
            Events = [.. Enumerable.Range(0, shots).Select(static shot => new ClipEvent(shot * 3, "fire"))]
        };

    /// <summary>Shooting clips with the muzzles for down, diagonally down, side, diagonally up and up; or for down, side and up.</summary>
    public static IEnumerable<Motion> ShootAround(string name, int shots, params SKPoint[] muzzles) =>
        Around(muzzles).Select(way => Shoot(name + way.Name, way.Muzzle, way.Heading, shots));

    /// <summary>Between two attacks: the weapon stays on the target while a hand works on it.</summary>
    public static IEnumerable<Motion> ReloadAround(params SKPoint[] muzzles) =>
        Around(muzzles).Select(static way => new Motion("reload" + way.Name, 4, 4, ClipWrap.Loop, t => new Pose
        {
            Aiming = true, Heading = way.Heading, Muzzle = way.Muzzle, Wind = Sin(t * PI), Breath = -Sin(t * PI)
        }));

    /// <summary>Holds a tool to something in front of them, and sparks fly.</summary>
    public static Motion Tinker(string name) =>
        new(name, 8, 3, ClipWrap.Loop, static t => new Pose
        {
            Raise = .9f + .1f * Sin(t * Tau), Wind = t is > .2f and < .7f ? 1 : 0, Flash = t is > .3f and < .4f or > .6f and < .7f, Breath = Sin(t * Tau)
        });

    /// <summary>One frame for each aiming angle, from straight down to straight up.</summary>
    public static Motion AimFrames(string name, params SKPoint[] muzzles) =>
        new(name, muzzles.Length, 1, ClipWrap.Single, t => new Pose
        {
            Aiming = true, Heading = -90 + t * 180, Muzzle = muzzles[(int)Round(t * (muzzles.Length - 1))]
        });

    /// <summary>A hand or weapon goes up, something happens, and it comes down.</summary>
    public static Motion Raise(string name, SKPoint? at = null, int drawings = 7, int hold = 3, string text = "action")
    {
        var act = Drawing(drawings, .5f);
        return new Motion(name, drawings, hold, ClipWrap.Once, t =>
        {
            var now = (int)Round(t * (drawings - 1));
            var up = now <= act ? Joints.Ease(now / (act - 1f)) : 1 - Joints.Ease((now - act) / (drawings - 1f - act));
            return new Pose { Raise = Max(.01f, up), Wind = now < act ? up : 0, Flash = now == act, Muzzle = at };
        })
        {
            Events = [new ClipEvent(act, text)]
        };
    }

    /// <summary>Down on his knees and up again with his hands in the air, four times, then one turn to that side.</summary>
    public static Motion Dance(string name, int side) =>
        new(name, 24, 3, ClipWrap.Once, t =>
        {
            const float turn = .6f;
            var (beat, around) = (Abs(Sin(t / turn * Tau * 2)), Joints.Ease((t - turn) / (1 - turn)));
            return t < turn
                ? new Pose { Heading = -90 + side * 50 * Sin(t / turn * Tau), Raise = beat, Kneel = .7f * (1 - beat), Bob = beat, Sway = side * beat }
                : new Pose { Heading = -90 + side * 360 * around, Raise = Sin(around * PI), Bob = Sin(around * PI), Sway = side };
        });

    /// <summary>Lifts a foot and stamps it on the ground 0.4 s after the beginning.</summary>
    public static Motion Stamp(string name) =>
        new(name, 9, 3, ClipWrap.Once, static t =>
        {
            const float down = .5f;
            return t < down - .01f
                ? new Pose { Lift = Joints.Ease(t / down * 1.5f), Raise = .4f * Joints.Ease(t / down) }
                : new Pose { Hit = 1 - Joints.Ease((t - down) / (1 - down)) };
        })
        {
            Events = [new ClipEvent(4, "stamp")]
        };

    /// <summary>Draws its arms back, ready to spin.</summary>
    public static Motion WindUp(string name) =>
        new(name, 5, 3, ClipWrap.Once, static t => new Pose
        {
            Wind = Joints.Ease(t), Breath = 1.5f * Joints.Ease(t), Aiming = t > .4f, Heading = -60 * Joints.Ease(t)
        });

    /// <summary>Sinks to the ground under a parachute, which collapses behind him.</summary>
    public static Motion Parachute(string name, float height) =>
        new(name, 14, 3, ClipWrap.Once, t =>
        {
            const float landed = .7f;
            var down = Math.Clamp(t / landed, 0, 1);
            return new Pose
            {
                Height = height * (1 - down), Chute = t <= landed ? 1 : 1 - Joints.Ease((t - landed) / (1 - landed)),
                Sway = Sin(down * Tau * 1.5f) * (1 - down), Raise = t < landed ? .8f : .01f, Fall = 0, Breath = t > landed && t < landed + .1f ? -2 : 0
            };
        });

    /// <summary>Lies on the ground, gets to his feet and waves.</summary>
    public static Motion GetUp(string name) =>
        new(name, 16, 4, ClipWrap.Once, static t =>
        {
            const float up = .5f;
            return t < up
                ? new Pose { Fall = .92f * (1 - Joints.Ease(t / up)), Gentle = true }
                : new Pose { Raise = Max(.01f, Min(1, Sin((t - up) / (1 - up) * PI) * 1.6f) * (.8f + .2f * Cos(t * Tau * 6))) };
        });

    /// <summary>Waves for someone to come.</summary>
    public static Motion Call(string name) =>
        new(name, 12, 4, ClipWrap.Once, static t => new Pose
        {
            Raise = Max(.01f, Min(1, Sin(t * PI) * 1.6f) * (.75f + .25f * Cos(t * Tau * 4))), Breath = Sin(t * Tau * 2)
        });

    /// <summary>Heavy arms go up, pound the ground again and again, and finally sink.</summary>
    public static IEnumerable<Motion> Pounding(string name)
    {
        const float down = .4f;
        return
        [
            new(name + "_start", 5, 3, ClipWrap.Once, static t => new Pose { Raise = .1f + .9f * Joints.Ease(t) }),
            new(name + "_attack", 6, 3, ClipWrap.Once, static t => t < down - .01f
                ? new Pose { Raise = 1 - t }
                : new Pose { Raise = Max(.01f, Joints.Ease((t - down) / (1 - down))), Hit = 1 - (t - down) / (1 - down), Flash = t < down + .01f })
            {
                Events = [new ClipEvent(2, "hit")]
            },
            new(name + "_end", 4, 3, ClipWrap.Once, static t => new Pose { Raise = 1 - .95f * Joints.Ease(t) })
        ];
    }

    /// <summary>In the air, with legs apart and one arm up.</summary>
    public static Motion Leap(string name) =>
        new(name, 4, 3, ClipWrap.Loop, static t => new Pose { Go = 1, Ground = 30, Phase = .25f, Raise = .8f, Breath = Sin(t * Tau), Flying = true });

    public static Motion Whirl(string name) => new(name, 8, 1, ClipWrap.Loop, static t => new Pose { Whirl = true, Phase = t });

    /// <summary>An ability in three clips: hands go up, stay up while it lasts, and come down.</summary>
    public static IEnumerable<Motion> Phases(string name, SKPoint? at = null, string middle = "_middle", string text = "action", bool loops = false) =>
    [
        new(name + "_start", 3, 3, ClipWrap.Once, t => new Pose { Raise = .1f + .9f * Joints.Ease(t), Muzzle = at }),
        new(name + middle, 4, 3, loops ? ClipWrap.Loop : ClipWrap.Once, t => new Pose
        {
            Raise = 1, Wind = t < .2f ? 1 : 0, Flash = t is > .2f and < .4f, Breath = Sin(t * Tau), Muzzle = at
        })
        {
            Events = [new ClipEvent(1, text)]
        },
        new(name + "_end", 3, 3, ClipWrap.Once, t => new Pose { Raise = 1 - .95f * Joints.Ease(t), Muzzle = at })
    ];

    /// <summary>An ability in three clips: fists go into the ground, shake there while it lasts, and come out.</summary>
    public static IEnumerable<Motion> Drilling(string name) =>
    [
        new(name + "_start", 4, 3, ClipWrap.Once, static t => new Pose { Buried = .1f + .9f * Joints.Ease(t) }),
        new(name + "_middle", 4, 2, ClipWrap.Once, static t => new Pose { Buried = 1, Sway = Sin(t * Tau * 1.5f), Breath = Cos(t * Tau * 1.5f) })
        {
            Events = [new ClipEvent(1, "action")]
        },
        new(name + "_end", 4, 3, ClipWrap.Once, static t => new Pose { Buried = 1 - .95f * Joints.Ease(t) })
    ];

    /// <summary>Keeps its hands raised at a place while a beam burns.</summary>
    public static Motion Held(string name, SKPoint at) =>
        new(name, 4, 3, ClipWrap.Loop, t => new Pose { Raise = 1, Muzzle = at, Wind = .5f + .5f * Sin(t * Tau) });

    /// <summary>Death in reverse: something rises from the ground.</summary>
    public static Motion Rise(string name) => new(name, 10, 3, ClipWrap.Once, static t => new Pose { Fall = 1 - Joints.Ease(t) });

    /// <summary>In the air, for rigs that fly when raised.</summary>
    public static Motion Flight(string name) =>
        new(name, 6, 3, ClipWrap.Once, static t => new Pose { Raise = Sin((.15f + .85f * t) * PI), Wind = t });

    /// <summary>Folds or unfolds, from one value of <see cref="Pose.Raise"/> to another.</summary>
    public static Motion Fold(string name, float from, float to) =>
        new(name, 5, 3, ClipWrap.Once, t => new Pose { Raise = from + (to - from) * Joints.Ease(t), Breath = 1 - t });

    /// <summary>Pieces of light come together.</summary>
    public static Motion Gather(string name) =>
        new(name, 10, 3, ClipWrap.Once, static t => new Pose { Apart = Round((1 - t) * (1 - t) * 100) / 100 });

    /// <summary>Lifts a hand and turns into light.</summary>
    public static Motion Dissolve(string name) =>
        new(name, 11, 3, ClipWrap.Once, static t =>
        {
            const float lifted = .4f;
            var gone = Math.Clamp((t - lifted) / (1 - lifted), 0, 1);
            return new Pose { Raise = Max(.01f, Joints.Ease(Math.Min(1, t / lifted))), Apart = Round(gone * gone * 100) / 100 };
        });

    /// <summary>Something that lay dark lights up and trembles.</summary>
    public static Motion Wake(string name) =>
        new(name, 8, 3, ClipWrap.Once, static t => new Pose { Wind = Joints.Ease(t), Hurt = .4f * Sin(t * Tau * 3) * (1 - t) });

    /// <summary>Armor that comes off in pieces, and armor that comes together around someone.</summary>
    public static IEnumerable<Motion> Armour() =>
    [
        new("armor_out", 10, 2, ClipWrap.Once, static t => Loosened(t)), new("armor_in", 10, 2, ClipWrap.Once, static t => Loosened(1 - t))
    ];

    /// <summary>Turns into a splinter of light and back into himself, in a different place. The event comes when nothing is left of him.</summary>
    public static Motion Blink(string name) =>
        new(name, 11, 2, ClipWrap.Once, static t => new Pose { Thin = Math.Clamp(1.1f - Abs(t - .5f) * 2.2f, 0, 1) })
        {
            Events = [new ClipEvent(5, "teleport")]
        };

    private static Pose Loosened(float t)
    {
        var loose = Math.Clamp((t - .2f) / .8f, 0, 1);
        return new Pose { Apart = Round(loose * loose * 100) / 100 }; // rounded, so that both directions share their drawings
    }

    /// <summary>Digs itself in (0 to 1) or out (1 to 0). The event comes when the hole is open.</summary>
    public static Motion Dig(string name, float from, float to) =>
        new(name, 8, 3, ClipWrap.Once, t => new Pose { Buried = from + (to - from) * Joints.Ease(t), Sway = Sin(t * Tau * 2) })
        {
            Events = [new ClipEvent(from < to ? 5 : 2, "hole")]
        };

    /// <summary>Sets up its device, one hammer blow at a time. It takes a while.</summary>
    public static Motion SetUp(string name) =>
        new(name, 12, 8, ClipWrap.Once, static t => new Pose { Buried = Joints.Ease(t), Sway = Sin(t * Tau * 2), Breath = Abs(Sin(t * Tau * 3)) });

    /// <summary>Rests next to the device that it has set up.</summary>
    public static Motion Ready(string name) => new(name, 4, 6, ClipWrap.Loop, static t => new Pose { Buried = 1, Breath = Sin(t * Tau) });

    /// <summary>One shot from the device that it has set up. The event is on the flash.</summary>
    public static Motion Lob(string name) =>
        new(name, 9, 3, ClipWrap.Once, static t => new Pose
        {
            Buried = 1, Raise = t < .4f ? Joints.Ease(t * 2.5f) : 0, Flash = Abs(t - .5f) < .01f, Hit = t < .49f ? 0 : 1 - Joints.Ease(t * 2 - 1)
        })
        {
            Events = [new ClipEvent(4, "launch")]
        };

    /// <summary>Moving below the ground: only the earth stirs.</summary>
    public static Motion Tunnel(string name) =>
        new(name, 6, 3, ClipWrap.Loop, static t => new Pose { Buried = 1, Go = 1, Phase = t, Sway = Sin(t * Tau) });

    /// <summary>One clip for each aiming angle of a machine that is dug in, numbered from 1.</summary>
    public static IEnumerable<Motion> AimClips(string name, params SKPoint[] muzzles) =>
        muzzles.Select((muzzle, i) => new Motion($"{name}_{i + 1}", 1, 1, ClipWrap.Loop, _ => new Pose
        {
            Aiming = true, Buried = 1, Muzzle = muzzle, Heading = -90 + i * 180f / (muzzles.Length - 1)
        }));

    /// <summary>A shot from a machine that is dug in.</summary>
    public static Motion DugShot(string name, SKPoint muzzle, float heading) =>
        new(name, 4, 3, ClipWrap.Once, t => new Pose { Aiming = true, Buried = 1, Muzzle = muzzle, Heading = heading, Flash = t < .1f, Hit = 1 - t })
        {
            Events = [new ClipEvent(0, "fire")]
        };

    /// <summary>Dying without an end: it is shaken again and again, half collapsed.</summary>
    public static Motion Writhe(string name) =>
        new(name, 6, 4, ClipWrap.Loop, static t => new Pose { Fall = .35f, Hurt = .5f + .5f * Sin(t * Tau), Phase = t, Go = .8f, Breath = Cos(t * Tau) });

    /// <summary>Single sprites, distinguished by their phase. Without a name, it is the unit's own sprite.</summary>
    public static Motion Still(string name = "", int count = 1) =>
        new(name, count, 1, ClipWrap.Single, t => new Pose { Phase = t });

    public static SKPoint At(float x, float y) => new(x, y);

    private static Pose Blow(float t, float strike) => new()
    {
        Wind = t < strike - .001f ? Joints.Ease(t / strike * 2) : 0,
        Hit = t < strike - .001f ? 0 : 1 - Joints.Ease((t - strike) / (1 - strike)),
        Flash = Abs(t - strike) < .01f
    };

    /// <summary>Accelerates, bounces once, then stays still.</summary>
    private static float Falling(float t)
    {
        t *= 1.3f;
        return t < 1 ? t * (.4f + .6f * t) : 1 - .07f * Sin((t - 1) / .3f * PI);
    }

    private static int Drawing(int drawings, float part) => Math.Max(1, (int)Round((drawings - 1) * part));

    private static IEnumerable<(string Name, float Heading, SKPoint Muzzle)> Around(SKPoint[] muzzles)
    {
        var ways = muzzles.Length == five.Length ? five : [five[0], five[2], five[4]];
        if (ways.Length != muzzles.Length)
            throw new ArgumentException($"Expected 3 or 5 muzzles, got {muzzles.Length}.", nameof(muzzles));
        return ways.Zip(muzzles, static (way, muzzle) => (way.Name, way.Heading, muzzle));
    }
}
