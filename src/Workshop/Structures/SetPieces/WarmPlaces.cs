using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>Places to warm up on the ice planet: a steaming spring, and a fire where there is always a free seat.</summary>
internal static class WarmPlaces
{
    private static readonly Tone spring = new(0x6cd0d0, 0xd8fff6, 0x3c98a4), stone = new(0x8d8496, 0xc8c0d0, 0x5d566a),
        lime = new(0xe6c08a, 0xfff0cc, 0xb0805a);

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("warm_spring", Pool) { Size = 1.4f, Reach = 130, Motions = [Motions.Loop("", 10, 5)] },
        new("warm_spring_steam", Steam) { Size = 1.4f, Reach = 200, Motions = [Motions.Loop("", 12, 4)] },
        new("guest_fire", Fire) { Size = 1.5f, Reach = 170, Motions = [Motions.Loop("", 8, 4)] }
    ];

    private static void Pool(Pencil pencil, Moment moment)
    {
        var rough = new Rough(17);
        pencil.Part(new Rough(5).Blob(0, 4, 82, 35, 15, .08f), new Tone(0xb9a48c, 0xd8c8b0, 0x8f7c68)); // the snow has melted here
        pencil.Part(new Rough(8).Blob(0, 0, 62, 25, 13, .09f), lime);
        pencil.Part(new Rough(8).Blob(0, 1, 52, 19.5f, 13, .09f), spring, () =>
        {
            using var deep = Colour.Fill(spring.Dark, .6f);
            pencil.Canvas.DrawOval(5, 5, 30, 9, deep);
            for (var ring = 0; ring < 3; ring++) // it comes up in the center
            {
                var way = (moment.Time + ring / 3f) % 1;
                using var wave = Colour.Line(spring.Light, 2.4f, 1 - way);
                pencil.Canvas.DrawOval(-3, 0, 6 + 42 * way, 2 + 15 * way, wave);
            }
        });
        for (var i = 0; i < 13; i++)
        {
            float angle = i * Tau / 13 + .2f, size = rough.Between(8, 15);
            if (i == 3) continue; // the way in
            pencil.Boulder(Cos(angle) * 64, Sin(angle) * 26 + 5, size, stone, i, i % 3 == 0 ? 0 : .3f);
        }
    }

    private static void Steam(Pencil pencil, Moment moment)
    {
        if (pencil.Inking) return;
        for (var puff = 0; puff < 7; puff++)
        {
            var rise = (moment.Time + puff / 7f) % 1;
            float x = -34 + puff % 4 * 22 + 10 * Sin(rise * 6 + puff * 2), size = 9 + 19 * rise;
            using var white = Colour.Fill(Colour.White, .62f * Sin(Min(1, rise * 1.15f) * PI));
            pencil.Canvas.DrawOval(x, -4 - 104 * rise, size * 1.15f, size * .86f, white);
        }
    }

    /// <summary>A ring of stones, a kettle, and two trunks to sit on.</summary>
    private static void Fire(Pencil pencil, Moment moment)
    {
        pencil.Part(new Rough(5).Blob(0, 4, 92, 40, 15, .08f), new Tone(0xb9a48c, 0xd8c8b0, 0x8f7c68));
        pencil.Halo(0, -16, 120 + 8 * moment.Sway, 0xff9a30, .5f);
        Trunk(pencil, -74, -4, -58);
        Trunk(pencil, 74, -4, 58);
        for (var i = 0; i < 6; i++) pencil.Boulder(-33 + i * 13, -8 - 4 * Sin(i * PI / 5), 10, stone, i);
        foreach (var (x, toX) in (ReadOnlySpan<(float, float)>)[(-24, 14), (24, -14), (-6, 4)]) pencil.Limb(new SKPoint(x, 3), new SKPoint(toX, -16), 9, Wood);
        Flames(pencil, moment);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Limb(new SKPoint(side * 44, 8), new SKPoint(side * 3, -92), 5, Wood);
        pencil.Mark(Colour.Ink, 2.4f, 0, -88, 0, -64);
        pencil.Part(Shapes.Soft(-17, -62, 17, -62, 20, -50, 12, -40, -12, -40, -20, -50), Iron);
        pencil.Ball(0, -62, 16, 4, new Tone(0xd89a4a, 0xffd890, 0x9a6428)); // soup
        for (var i = 0; i < 6; i++) pencil.Boulder(-35 + i * 14, 13 + 4 * Sin(i * PI / 5), 11, stone, i + 9);
        for (var puff = 0; puff < 3 && !pencil.Inking; puff++)
        {
            var rise = (moment.Time + puff / 3f) % 1;
            using var steam = Colour.Fill(Colour.White, .5f * (1 - rise));
            pencil.Canvas.DrawCircle(6 * Sin(rise * 5 + puff * 2), -70 - 44 * rise, 4 + 8 * rise, steam);
        }
    }

    private static void Trunk(Pencil pencil, float x, float y, float turn) => pencil.At(x, y, turn * .5f, () =>
    {
        pencil.Limb(new SKPoint(0, -24), new SKPoint(0, 22), 21, Wood);
        pencil.Ball(0, 26, 10, 7, new Tone(0xe0bc84, 0xfbe2b4, 0xa87c4c));
        pencil.Soft(Snow, -9, -30, 3, -35, 9, -26, 2, -20, -7, -22);
    });

    private static void Flames(Pencil pencil, Moment moment)
    {
        if (pencil.Inking) return;
        ReadOnlySpan<(uint Colour, float Size)> layers = [(0xe8531c, 1), (0xff9a2a, .74f), (0xfff0a8, .42f)];
        foreach (var (colour, size) in layers)
            for (var tongue = -1; tongue < 2; tongue++)
            {
                float lick = Sin((moment.Time + tongue * .3f + size * .2f) * Tau), high = (tongue == 0 ? 58 : 36) * size + 6 * lick,
                    x = tongue * 14 * size, half = 15 * size;
                using var shape = Shapes.Soft(x - half, 2, x - half * 1.1f, -high * .35f, x - half * .2f + 4 * lick, -high * .8f, x + 5 * lick, -high * 1.25f,
                    x + half * .5f + 3 * lick, -high * .7f, x + half * 1.1f, -high * .3f, x + half, 2);
                using var fire = Colour.Fill(colour);
                pencil.Canvas.DrawPath(shape, fire);
            }
        pencil.Glow(0, -20, 70, 0xff8a20, .5f);
        for (var spark = 0; spark < 5; spark++)
        {
            var rise = (moment.Time + spark * .23f) % 1;
            using var hot = Colour.Fill(0xffd060, 1 - rise);
            pencil.Canvas.DrawCircle(-20 + spark * 10 + 7 * Sin(rise * 7 + spark), -34 - 66 * rise, 2.2f, hot);
        }
    }
}
