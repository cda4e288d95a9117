using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Structures;

/// <summary>The movements that structures share.</summary>
public static class Motions
{
    public const int GunDirections = 19;

    public static Motion Still(string name = "") => new(name, 1, 1, ClipWrap.Loop, static _ => new Moment());

    public static Motion Loop(string name = "", int drawings = 6, int hold = 6, float open = 0) =>
        new(name, drawings, hold, ClipWrap.Loop, time => new Moment { Time = time, Open = open });

    /// <summary>It rises from the ground, from bottom to top.</summary>
    public static Motion Build(string name = "build") =>
        new(name, 12, 3, ClipWrap.Once, static time => new Moment { Built = time, Time = time });

    /// <summary>The pale picture that is shown on a holder while the tower is built.</summary>
    public static Motion Preview() => new("preview", 1, 1, ClipWrap.Loop, static _ => new Moment { Built = 0, Aim = -55 });

    /// <summary>Explodes and collapses into a ruin. The ruin is also a separate clip.</summary>
    public static Motion[] Death(string death = "death", string ruins = "ruins") =>
    [
        new(death, 10, 3, ClipWrap.Once, static time => new Moment { Fall = time }),
        new(ruins, 1, 1, ClipWrap.Loop, static _ => new Moment { Fall = 1 })
    ];

    /// <summary>Opens and closes.</summary>
    public static Motion[] Door() =>
    [
        new("open", 5, 3, ClipWrap.Once, static time => new Moment { Open = time }),
        new("close", 5, 3, ClipWrap.Once, static time => new Moment { Open = 1 - time })
    ];

    /// <summary>Raises its strength once, with the event at the peak.</summary>
    public static Motion Act(string name, string text, int drawings = 8, int hold = 3) =>
        new(name, drawings, hold, ClipWrap.Once, static time => new Moment { Act = MathF.Sin(time * MathF.PI), Time = time })
        {
            Events = [new ClipEvent(drawings / 2, text)]
        };

    /// <summary>A gun in every direction from straight down the screen (-90) to straight up (90). The game mirrors the left side.</summary>
    public static Motion Turn(string name = "") =>
        new(name, GunDirections, 1, ClipWrap.Single, static time => new Moment { Aim = time * 180 - 90 });
}
