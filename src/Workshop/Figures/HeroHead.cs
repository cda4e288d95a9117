using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Figures;

/// <summary>
/// The face of a hero: his portrait shows it, and his figure wears it. The art is parts from back to front around 0, 0, each a
/// letter and a path: s suit, a accent, l accent that shines, t third colour, w white, d steel; e is filled with ink, i a line of ink, g a glint.
/// Parts with a capital letter, and all that shine or are ink, are gone when we see the back.
/// </summary>
public sealed record HeroHead(string Name, Tone Suit, Tone Accent, Tone Third, string Art, bool HasShoulders = true)
{
    private const float Bold = 1.5f; // the outline's width among icons
    private const float Unit = .34f; // a head is some 100 high
    private const float Worn = .37f; // the same in a rig's units

    private const string Helm = "M-46,0 C-46,-36 -26,-52 4,-52 C34,-52 48,-32 48,-2 C48,30 36,50 6,50 C-30,50 -46,32 -46,0Z";
    private const string Visor = "M4,-24 H42 C50,-24 53,-16 53,-4 C53,10 48,18 38,18 H12 C0,18 -4,10 -4,-4 C-4,-16 -2,-24 4,-24Z";
    private const string Face = "M-36,-14 C-38,28 -22,50 6,50 C34,50 44,26 42,-14 C40,-40 -34,-40 -36,-14Z";
    private const string Ear = "M-40,4 a12,12 0 1,0 24,0 a12,12 0 1,0 -24,0Z";
    private const string Eyes = "M10,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z M28,-2 a5,6 0 1,0 10,0 a5,6 0 1,0 -10,0Z";

    public static HeroHead Of(string name) => All.First(head => head.Name == name);

    public static IReadOnlyList<HeroHead> All { get; } =
    [
        new("hero_marine", Gold, Aqua, Skin, $"sM-22,-46 C-16,-80 20,-82 36,-64 L24,-42Z|s{Helm}|l{Visor}|g M10,-16 h12 l-8,16 h-10Z|d{Ear}"),
        new("hero_gunslinger", Leather, Crimson, Skin, $"T{Face}|e{Eyes}|aM-38,10 C-10,22 22,20 44,8 C44,40 32,62 8,66 C-20,62 -38,40 -38,10Z|sM-32,-22 C-38,-74 -12,-70 4,-60 C20,-72 44,-70 40,-24Z|sM-76,-34 C-40,-26 44,-26 82,-40 C66,-10 34,-8 4,-8 C-28,-8 -60,-12 -76,-34Z"),
        new("hero_mercenary", Olive, Crimson, Skin, "sM-52,56 C-66,-10 -40,-66 8,-66 C48,-62 62,-10 48,40 L32,58Z|eM-16,44 C-24,2 -12,-36 16,-38 C42,-36 50,0 42,38 L18,54Z|lM10,-6 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z|gM20,-11 a5,5 0 1,0 10,0 a5,5 0 1,0 -10,0Z|DM-12,22 H44 L38,42 L16,54 L-6,42Z"),
        new("hero_dr_dirad", Enamel, Mint, Skin, $"wM-30,-12 C-70,-4 -74,-50 -48,-50 C-46,-66 -24,-62 -20,-44Z|t{Face}|iM8,32 C18,40 30,38 36,28|dM-38,-12 H10 V2 H-38Z|lM-10,-6 a17,17 0 1,0 34,0 a17,17 0 1,0 -34,0Z|lM22,-6 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z|gM-2,-12 h8 l-4,10 h-6Z|gM30,-12 h7 l-4,10 h-5Z"),
        new("hero_mecha", Crimson, Gold, Skin, "dM-30,-44 L-36,-82 L-26,-82 L-16,-46Z|sM-52,-38 L-38,-54 H42 L54,-40 V26 L40,46 H-38 L-52,28Z|lM-12,-24 H54 V-2 H-12Z|gM-4,-19 h14 l-4,10 h-10Z|DM-18,16 H54 V28 L42,46 H-6Z|iM8,24 V38 M22,24 V38 M36,24 V38"),
        new("hero_duzevu", Orange, Olive, Skin, $"tM-26,-40 C-44,-70 -12,-72 -14,-94 C6,-82 12,-72 14,-62 C24,-70 24,-78 22,-84 C42,-70 40,-50 30,-38Z|s{Helm}|AM-14,-26 C2,-38 50,-34 52,-4 C52,26 28,36 8,34 C-18,32 -26,-8 -14,-26Z|eM2,-8 l18,6 a9,9 0 0,1 -18,-6Z M46,-10 l-17,8 a9,9 0 0,0 17,-8Z|iM10,18 H36"),
        new("hero_zudarud", Aqua, Gold, Skin, "wM-34,-30 C-66,-44 -70,-78 -54,-94 C-52,-70 -34,-58 -12,-50Z|wM22,-48 C30,-66 50,-70 64,-88 C68,-58 54,-40 40,-30Z|sM-46,-4 C-46,-40 -24,-54 6,-54 C38,-54 50,-30 50,-6 L62,14 L40,44 L4,54 C-32,50 -46,30 -46,-4Z|eM-2,-16 L26,-6 L22,8 C8,8 -2,0 -2,-16Z M58,-16 L38,-6 L40,8 C52,6 58,-2 58,-16Z|gM4,-7 l14,6 l-2,5 c-6,-1 -10,-5 -12,-11Z M54,-8 l-11,5 l1,5 c6,-1 9,-5 10,-10Z|iM20,30 L34,26 L50,28"),
        new("hero_paragon", Enamel, Blue, Gold, $"aM0,-48 C-8,-94 -70,-92 -74,-44 C-76,-20 -64,-8 -58,-2 C-56,-34 -34,-44 -4,-40Z|s{Helm}|tM12,-54 H28 V52 H12Z|eM-6,-14 H54 V2 H28 V32 H14 V2 H-6Z|gM0,-9 h12 v6 h-12Z M32,-9 h16 v6 h-16Z"),
        new("hero_power_girl", Pink, Aqua, Skin, $"sM-30,-30 C-84,-50 -104,0 -84,50 C-74,36 -58,30 -56,8 C-50,12 -36,8 -30,0Z|T{Face}|sM-42,4 C-50,-48 -20,-62 8,-60 C40,-60 54,-36 46,-12 C30,-14 18,-22 10,-32 C0,-18 -24,-14 -30,10Z|lM0,-12 H46 V8 C36,14 10,14 0,8Z|gM6,-7 h10 l-4,11 h-7Z|iM14,32 C20,36 28,36 32,30|d{Ear}"),
        new("hero_shatra", Violet, Gold, Violet, "sM-28,-30 C-76,-30 -80,30 -92,70 C-60,60 -40,40 -30,14Z|sM26,-30 C64,-40 70,20 84,58 C58,52 44,36 40,12Z|sM-38,-12 C-38,28 -22,52 8,54 C36,52 44,26 42,-12 C40,-44 -36,-44 -38,-12Z|eM2,-8 L24,0 L20,12 C8,12 0,4 2,-8Z M46,-8 L32,0 L34,12 C44,10 48,2 46,-8Z|gM8,-1 l11,5 l-2,5 c-5,0 -9,-4 -9,-10Z M42,-1 l-7,5 l1,5 c4,-1 6,-5 6,-10Z|aM-36,-18 L-40,-58 L-14,-38 L6,-70 L24,-38 L46,-56 L42,-18 C20,-30 -12,-30 -36,-18Z|iM16,34 H32"),
        new("hero_sparas", Leather, Olive, Skin, "sM-46,-28 L-56,-78 L-14,-52Z|sM20,-52 L56,-80 L50,-26Z|sM-50,50 L-58,20 L-50,-6 C-48,-44 -22,-58 6,-58 C38,-58 54,-40 54,-4 L60,20 L50,50 L28,58 H-26Z|TM-22,-10 C-22,-30 44,-32 46,-8 C48,30 32,44 12,44 C-10,44 -22,24 -22,-10Z|lM-12,-6 a14,14 0 1,0 28,0 a14,14 0 1,0 -28,0Z|lM20,-6 a13,13 0 1,0 26,0 a13,13 0 1,0 -26,0Z|iM8,28 L16,24 L24,28 L32,24"),
        new("hero_tank", Olive, Gold, Skin, "dM-78,56 C-84,30 -70,22 -56,22 H58 C74,22 82,34 76,56 C70,74 -70,74 -78,56Z|sM-66,30 L-50,4 H52 L66,30 L58,44 H-58Z|dM28,-30 H92 V-16 H28Z|dM82,-36 H98 V-10 H82Z|sM-46,6 L-40,-34 C-34,-46 30,-48 36,-36 L44,6Z|dM-22,-42 H10 V-56 H-22Z|aM14,-26 H38 V-10 H14Z|gM-24,-27 l4,8 l9,1 l-7,6 l2,9 l-8,-4 l-8,4 l2,-9 l-7,-6 l9,-1Z|iM-50,52 H-46 M-24,54 H-20 M2,54 H6 M28,54 H32 M52,52 H56", HasShoulders: false),
        new("hero_spaceship", Blue, Gold, Skin, "dM-60,-4 H-34 V44 H-60Z|dM36,-4 H62 V44 H36Z|sM-24,4 L-96,40 L-92,16 L-52,-26Z|sM24,4 L98,40 L94,16 L54,-26Z|wM0,-74 C28,-50 36,0 30,44 L14,60 H-14 L-30,44 C-36,0 -28,-50 0,-74Z|aM0,-44 C14,-34 18,-14 16,2 H-16 C-18,-14 -14,-34 0,-44Z|gM-8,-22 l8,-10 v20 h-9Z|iM-14,22 H14 M-12,32 H12", HasShoulders: false),
        new("hero_rizerar", Mint, Orange, Skin, "aM-44,-8 L-78,-30 L-46,-34 L-60,-66 L-24,-50 L-18,-84 L6,-54Z|sM-48,8 C-48,-34 -24,-56 8,-54 C34,-52 44,-34 52,-18 C74,-16 86,-4 84,12 C80,26 60,24 46,22 C30,50 -44,60 -48,8Z|wM22,18 l6,16 l7,-15Z M40,18 l6,15 l7,-14Z M58,17 l6,13 l7,-13Z|sM0,24 C24,42 58,40 78,28 C72,52 40,64 10,58Z|gM10,-20 a10,10 0 1,0 20,0 a10,10 0 1,0 -20,0Z|eM18,-28 h6 v16 h-6Z", HasShoulders: false),
    ];

    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(-1, 3);
        canvas.Scale(Bold);
        if (HasShoulders)
        {
            Part(canvas, Suit, "M-44,112 V66 C-44,48 -30,40 -12,40 H24 C42,40 54,50 54,66 V112Z");
            Part(canvas, Steel, "M-16,44 H30 L22,62 H-8Z");
            Part(canvas, Suit, "M-84,112 C-88,74 -76,54 -54,54 C-36,54 -30,70 -32,112Z");
            Part(canvas, Suit, "M46,112 C42,76 50,58 66,58 C84,58 92,78 88,112Z");
        }
        foreach (var part in Art.Split('|'))
            Draw(canvas, part[0], part[1..]);
        canvas.Restore();
    }

    private void Draw(SKCanvas canvas, char kind, string path)
    {
        if (ToneOf(kind) is { } tone)
        {
            Part(canvas, tone, path);
            return;
        }
        canvas.Save();
        canvas.Scale(Unit / Bold);
        Line(canvas, kind, path);
        canvas.Restore();
    }

    /// <summary>The same head on a figure's neck, <paramref name="size"/> times as large as a helmet.</summary>
    public void Draw(Pencil pencil, Turn turn, uint glow, float size = 1)
    {
        size *= Worn;
        if (turn.Back)
            pencil.Part(Scaled(Helm, size), Suit);
        foreach (var part in Art.Split('|'))
        {
            var kind = part[0];
            if (turn.Back && (char.IsUpper(kind) || kind is 'l' or 'e' or 'i' or 'g'))
                continue;
            if (ToneOf(kind) is { } tone)
            {
                pencil.Part(Scaled(part[1..], size), kind == 'l' ? pencil.Lit(glow) : tone);
                continue;
            }
            if (pencil.Inking || kind == 'g' && pencil.Power < .5f)
                continue;
            pencil.Canvas.Save();
            pencil.Canvas.Scale(size);
            Line(pencil.Canvas, kind, part[1..]);
            pencil.Canvas.Restore();
        }
    }

    private Tone? ToneOf(char kind) => char.ToLowerInvariant(kind) switch
    {
        's' => Suit,
        'a' or 'l' => Accent,
        't' => Third,
        'w' => Enamel,
        'd' => Steel,
        _ => null
    };

    private void Line(SKCanvas canvas, char kind, string path)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = kind == 'i' ? Colour.Line(Colour.Ink, 4.5f) : Colour.Fill(kind == 'e' ? Colour.Ink : Colour.Mix(Accent.Light, Colour.White, .4f));
        canvas.DrawPath(shape, paint);
    }

    private static SKPath Scaled(string path, float size)
    {
        var shape = SKPath.ParseSvgPathData(path);
        shape.Transform(SKMatrix.CreateScale(size, size));
        return shape;
    }

    private static void Part(SKCanvas canvas, Tone tone, string path) =>
        Pencil.Draw(canvas, pencil => pencil.Part(SKPath.ParseSvgPathData(path), tone), Unit / Bold);
}
