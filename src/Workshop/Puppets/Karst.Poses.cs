using System.Numerics;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>Turns a mood into the positions of his parts.</summary>
internal static partial class Karst
{
    /// <summary>How far he sinks to disappear. The game hides everything below the ground.</summary>
    private const float Depth = 290;

    private readonly record struct Mood()
    {
        /// <summary>1 when he is up, 0 when he is gone.</summary>
        public float Up { get; init; } = 1;
        public float Breath { get; init; }
        public float Drift { get; init; }
        public float Lean { get; init; }
        public float Sway { get; init; }

        /// <summary>How high each hand is. Below 0 it leans on the ground.</summary>
        public float Left { get; init; }
        public float Right { get; init; }
        public float LeftOut { get; init; } = 1;
        public float RightOut { get; init; } = 1;
        public float Spread { get; init; }
        public float Wrist { get; init; }

        /// <summary>The power in a hand, and how much of it.</summary>
        public string Power { get; init; } = "";
        public float Charge { get; init; }

        public float Nod { get; init; }
        public float Tilt { get; init; }
        public float Jaw { get; init; }
        public float Glare { get; init; }

        public float Warmth { get; init; } = 1;
        public float Flare { get; init; }

        /// <summary>1 when warmth shines through his cracks.</summary>
        public float Hurt { get; init; }
        public float Sparks { get; init; }
        public int SparkTurn { get; init; }
        public float Fall { get; init; }
    }

    /// <summary>His final resting pose.</summary>
    public static IEnumerable<Placement> Rest => [.. Trunk(Lying(0)), .. Face(Lying(0))];

    public static IEnumerable<Placement> RestingHands => [.. Arm(Lying(0), -1), .. Arm(Lying(0), 1)];

    private static Matrix3x2 Foot(Mood mood) => Cut.At(mood.Sway, Depth * (1 - mood.Up) + 2 * mood.Breath + 12 * mood.Fall, mood.Lean - 7 * mood.Fall);

    private static IEnumerable<Placement> Trunk(Mood mood)
    {
        var fall = mood.Fall;
        if (mood.Up < .02f)
            yield break;
        var foot = Foot(mood);
        yield return foot.On(Cut.Put("body", 0, 0, high: 1 - .36f * fall));
        if (fall < .7f)
            yield return foot.On(Cut.Put("warmth", 0, -66, size: mood.Warmth * (1 + .04f * mood.Breath), alpha: Min(1, .92f + .08f * mood.Breath)));
        yield return foot.On(Cut.Put(fall < .7f ? "ribs" : "warmth_out", 0, -66 + 24 * fall, high: 1 - .3f * fall));
        if (mood.Hurt > .02f && fall < .98f)
            yield return foot.On(Cut.Put("cracks", 0, 0, high: 1 - .36f * fall, alpha: mood.Hurt * (1 - fall)));
        if (mood.Sparks > .05f)
            yield return foot.On(Cut.Put("sparks", 0, -90 + 12 * mood.SparkTurn, side: mood.SparkTurn == 1 ? -1 : 1, size: 1 - .1f * mood.SparkTurn,
                alpha: Min(1, mood.Sparks)));
        if (mood.Flare > .02f)
            yield return foot.On(Cut.Put("flare", 0, -66, size: .5f + .5f * mood.Flare, alpha: Min(1, mood.Flare)));
    }

    private static IEnumerable<Placement> Face(Mood mood)
    {
        var fall = mood.Fall;
        if (mood.Up < .02f)
            yield break;
        var neck = Vector2.Transform(new(-84 * fall, -160 + 94 * fall), Foot(mood));
        var head = Cut.At(neck.X, neck.Y + mood.Breath + mood.Nod, mood.Tilt + mood.Lean * .4f - 45 * fall);
        yield return head.On(Cut.Put("beard", 0, 34 + mood.Breath + 9 * mood.Jaw));
        yield return head.On(Cut.Put("head", 0, 0));
        if (fall < .98f)
            yield return head.On(Cut.Put("eyes", 0, -2, size: 1 + .25f * mood.Glare, alpha: 1 - fall));
    }

    private static IEnumerable<Placement> Arm(Mood mood, int side)
    {
        float up = side < 0 ? mood.Left : mood.Right, way = side < 0 ? mood.LeftOut : mood.RightOut, fall = mood.Fall, wave = mood.Drift * Tau;
        if (way < .02f)
            yield break;
        var shoulder = Vector2.Transform(new(side * 104, -112 + 50 * fall), Foot(mood));
        Vector2 inside = new(side * 62, 6), over = new(side * 104, -150), rest = new(side * (140 + 6 * up + mood.Spread),
            -44 - 104 * up + 5 * Sin(wave + side) * (1 - fall) + 56 * fall);
        var hand = way >= 1 ? rest : (1 - way) * (1 - way) * inside + 2 * way * (1 - way) * over + way * way * rest;
        for (var k = 1; k < 3 && fall < .6f; k++)
        {
            var place = Vector2.Lerp(shoulder, hand, k * .3f) + new Vector2(side * 12, 2 * Sin(wave + k));
            var seen = Math.Clamp((10 - place.Y) / 30, 0, 1) * way; // not below the ground
            if (seen > .05f)
                yield return Cut.Put("link", place.X, place.Y, k * 50, side, 1 - k * .12f, alpha: seen);
        }
        if (mood.Power.Length > 0 && mood.Charge > .03f)
            yield return Cut.Put(mood.Power, hand.X, hand.Y - 50 * Math.Clamp(up * 1.5f, 0, 1), size: mood.Charge);
        yield return Cut.Put(up > .5f ? "hand" : "hand_down", hand.X, hand.Y, side * ((up > .5f ? 8 : -10 - 30 * fall) + mood.Wrist), side, .6f + .4f * way,
            alpha: Math.Clamp(way * 5, 0, 1));
    }
}
