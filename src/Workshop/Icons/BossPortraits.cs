using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Icons;

/// <summary>The faces of bosses that have their own panel, and of the tower that hunts one. The clerk loses his shell, then his temper.</summary>
internal static class BossPortraits
{
    private static readonly Tone glass = new(0x4fc79a, 0xc4ffe4, 0x1f7a64);

    public static IReadOnlyList<(string Name, Tone Ground, Action<SKCanvas> Draw)> All { get; } =
    [
        ("boss_grumble", Grounds.Brood, static canvas => Pencil.Draw(canvas, Grumble)),
        ("boss_clerk_1", Grounds.Machine, static canvas => Pencil.Draw(canvas, ClerkInShell)),
        ("boss_clerk_2", Grounds.Trade, static canvas => Pencil.Draw(canvas, ClerkWithoutShell)),
        ("boss_clerk_3", Grounds.Strike, static canvas => Pencil.Draw(canvas, ClerkInRage)),
        ("boss_karst", Grounds.Frost, static canvas => Pencil.Draw(canvas, Karst)),
        ("hero_special_rarozira", Grounds.Night, static canvas => Pencil.Draw(canvas, Rarozira.Face)),
    ];

    private static void Grumble(Pencil pencil)
    {
        pencil.Hard(Ice, -7, -15, -5, -25, 0, -30, 5, -25, 7, -15);
        pencil.Hard(Bone, -22, -10, -31, -19, -15, -17);
        pencil.Hard(Bone, 22, -10, 31, -19, 15, -17);
        pencil.Part(Shapes.Soft(-27, 12, -22, -10, 0, -19, 22, -10, 27, 12, 20, 32, -20, 32), Purple);
        Eye(pencil, -10);
        Eye(pencil, 10);
        pencil.Hard(Bone, -22, -9, -19, -13, -3, -4, -4, 0);
        pencil.Hard(Bone, 22, -9, 19, -13, 3, -4, 4, 0);
        pencil.Part(Shapes.Soft(-14, 15, 0, 12, 14, 15, 11, 26, -11, 26), new Tone(0x3a1230, 0x5a2248, 0x240a1e));
        for (var x = -8; x <= 8; x += 8) pencil.Hard(Bone, x - 3, 27, x, 19, x + 3, 27);
        pencil.Soft(Bone, 0, 8, 13, 8, 23, 17, 12, 17, 0, 14, -12, 17, -23, 17, -13, 8);
        pencil.Ball(0, 7, 5.5f, 4.5f, Flesh);

        static void Eye(Pencil pencil, float x)
        {
            pencil.Ball(x, 0, 7, 6.5f, pencil.Lit(Tones.Green));
            pencil.Inlay(Shapes.Oval(x * .85f, 1, 2.4f, 3.2f), new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
        }
    }

    private static void ClerkInShell(Pencil pencil)
    {
        Jars(pencil);
        pencil.Part(Shapes.Soft(-29, 10, -22, -10, 0, -15, 22, -10, 29, 10, 20, 30, -20, 30), Shell);
        Eye(pencil, 5, 14, Lens);
        pencil.Part(Shapes.Soft(-17, 1, -12, -9, 0, -12, 12, -9, 17, 1, 0, -1), Teal); // a tired lid
        pencil.Part(Shapes.Soft(-25, -10, 0, -18, 25, -10, 0, -6), glass); // his eyeshade
    }

    private static void ClerkWithoutShell(Pencil pencil)
    {
        Jars(pencil);
        Files(pencil);
        Eye(pencil, 5, 15, Lens);
        pencil.Part(Shapes.Soft(-17, -1, -12, -10, 0, -13, 12, -10, 17, -1, 0, -5), Teal);
    }

    private static void ClerkInRage(Pencil pencil)
    {
        Files(pencil);
        Eye(pencil, 3, 20, Lens);
        pencil.Mark(Lens, 1.6f, -17, -4, -11, -1, -9, -5);
        pencil.Mark(Lens, 1.6f, 17, 11, 11, 8, 10, 12);
        pencil.Mark(Lens, 1.6f, -14, 15, -9, 10);
        pencil.Burst(0, 3, 13, Lens);
    }

    private static void Jars(Pencil pencil)
    {
        for (var x = -15; x <= 15; x += 15)
        {
            pencil.Box(x, -18, 11, 17, 5, Ice);
            pencil.Inlay(Shapes.Oval(x, -18, 3.4f, 4.6f), Skin);
        }
    }

    private static void Files(Pencil pencil)
    {
        pencil.Box(0, 8, 54, 42, 5, Iron);
        for (var x = -23; x <= 23; x += 6) pencil.Mark(x % 4 == 1 ? 0x8aeae0u : 0xe2e9eeu, 3, x, -7, x, 24);
    }

    private static void Eye(Pencil pencil, float y, float radius, uint light)
    {
        pencil.Ball(0, y, radius, radius, Enamel);
        pencil.Ball(0, y, radius * .52f, radius * .52f, pencil.Lit(light));
        pencil.Inlay(Shapes.Oval(0, y, radius * .2f, radius * .2f), new Tone(Colour.Ink, Colour.Ink, Colour.Ink));
    }

    private static void Karst(Pencil pencil)
    {
        pencil.Hard(Slate, -20, -4, -25, -21, -12, -15, -8, -27, 0, -19, 8, -27, 12, -15, 25, -21, 20, -4); // his crown
        pencil.Hard(Slate, -19, -8, 0, -14, 19, -8, 22, 9, 13, 26, -13, 26, -22, 9);
        pencil.Hard(Night, -19, -5, -2, 3, 2, 3, 19, -5, 18, -10, 0, -5, -18, -10);
        pencil.Hard(pencil.Lit(Pale), -16, -1, -4, 4, -6, 8, -14, 6);
        pencil.Hard(pencil.Lit(Pale), 16, -1, 4, 4, 6, 8, 14, 6);
        pencil.Hard(pencil.Lit(Amber), -10, 15, -5, 13, 0, 16, 5, 13, 10, 15, 6, 22, -6, 22); // what he drank glows inside him
        pencil.Vein(Pale, 1.6f, -13, 12, -17, 17, -14, 22);
        pencil.Vein(Pale, 1.6f, 8, -13, 5, -8, 9, -5);
    }
}
