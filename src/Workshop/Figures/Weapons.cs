using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>Every weapon that figures hold.</summary>
public static class Weapons
{
    public static readonly Weapon Rifle = new(WeaponUse.Aim, 20, new SKPoint(47, -1), static (pencil, _) =>
    {
        pencil.Box(14, 8, 8, 13, 2, Iron);
        pencil.Box(-12, 3, 12, 9, 3, Iron);
        pencil.Box(10, 0, 42, 12, 3, Steel);
        pencil.Box(38, -1, 18, 6, 2, Iron);
        if (pencil.IsFine)
        {
            pencil.Box(8, -8, 18, 5, 1.6f, Iron); // sight
            pencil.Box(16, -8, 3, 3.4f, 1, pencil.Lit(Cyan));
            pencil.Box(45, -1, 6, 8.5f, 1.6f, Steel);
        }
        pencil.Seam(-8, 2, 4, 2, 14, 2);
        pencil.Seam(19, -5, 19, 0, 19, 5);
        pencil.Rivets(-6, -2, 15, -2);
        pencil.Scratches(0, -3, 5, -2, 2, -1, 5, -.4f);
        pencil.Seam(11, 11, 14, 11, 17, 11);
    });

    public static readonly Weapon Carbine = new(WeaponUse.Aim, 16, new SKPoint(36, -1), static (pencil, _) =>
    {
        pencil.Box(10, 7, 7, 11, 2, Iron);
        pencil.Box(-9, 3, 10, 8, 3, Iron);
        pencil.Box(8, 0, 32, 11, 3, Steel);
        pencil.Box(29, -1, 13, 6, 2, Iron);
    });

    /// <summary>The long rifle. The aiming laser starts at the lamp above its barrel.</summary>
    public static readonly Weapon Long = new(WeaponUse.Aim, 26, new SKPoint(78, -1), static (pencil, glow) =>
    {
        pencil.Box(-14, 4, 16, 10, 3, Iron);
        pencil.Box(50, -1, 42, 5, 2, Iron);
        pencil.Box(12, 0, 42, 11, 3, Steel);
        pencil.Box(72, -1, 11, 9, 2, Steel);
        pencil.Box(8, -10, 24, 8, 3, Iron);
        pencil.Seam(-4, 3, 10, 3, 30, 3);
        pencil.Rivets(-2, -2, 28, -2);
        pencil.Scratches(6, -1, 11, -3, 17, 1, 20, 0);
        pencil.Box(42, -8, 12, 7, 2, Iron);
        pencil.Box(46, -8, 6, 7, 2, pencil.Lit(glow));
        pencil.Pin("lamp", 46, -8);
    });

    public static readonly Weapon Minigun = new(WeaponUse.Aim, 22, new SKPoint(62, 3), static (pencil, _) =>
    {
        for (var i = -1; i < 2; i++)
            pencil.Box(44, 3 + i * 6, 34, 5, 2, Iron);
        pencil.Box(10, 3, 38, 24, 7, Steel);
        pencil.Box(54, 3, 7, 22, 3, Steel);
        pencil.Box(8, 14, 16, 12, 4, Gold);
    });

    public static readonly Weapon Pistols = new(WeaponUse.Aim, 17, new SKPoint(32, -1), static (pencil, _) =>
    {
        pencil.At(19, -7, -32, () =>
        {
            pencil.Box(2, 5, 7, 11, 2, Wood);
            pencil.Box(12, -2, 29, 9, 3, Iron);
        });
        pencil.Box(2, 6, 8, 12, 2, Wood);
        pencil.Box(13, -1, 33, 10, 3, Steel);
    });

    /// <summary>A single one, for looking at.</summary>
    public static readonly Weapon Revolver = new(WeaponUse.Aim, 0, new SKPoint(40, -8), static (pencil, _) =>
    {
        pencil.Part(Shapes.Rounded(3, -5, -6, 5, -6, 2, 12, -9, 12), Wood, () => pencil.Rivets(-3, 3));
        pencil.Box(24, -8, 34, 7, 2, Steel);
        pencil.Box(20, -3.5f, 22, 3, 1, Iron);
        pencil.Box(40, -12, 3, 4, 1, Iron);
        pencil.Part(Shapes.Rounded(2, -8, -14, -3, -12, -3, -5, -8, -6), Iron);
        pencil.Box(2, -7, 16, 10, 3, Steel);
        pencil.Box(7, -7, 13, 12, 3, Iron);
        pencil.Seam(2, -9, 7, -9, 12, -9);
        pencil.Seam(2, -5, 7, -5, 12, -5);
        pencil.Scratches(22, -8, 27, -10, 30, -7, 33, -8);
    });

    /// <summary>Both pointed at the same enemy.</summary>
    public static readonly Weapon AimedPistols = new(WeaponUse.Aim, 14, new SKPoint(32, -1), static (pencil, _) =>
    {
        pencil.Box(-1, -8, 7, 11, 2, Wood);
        pencil.Box(12, -15, 31, 9, 3, Iron);
        pencil.Box(2, 6, 8, 12, 2, Wood);
        pencil.Box(13, -1, 33, 10, 3, Steel);
    });

    public static readonly Weapon Pistol = new(WeaponUse.Aim, 8, new SKPoint(24, -2), static (pencil, glow) =>
    {
        pencil.Box(2, 5, 8, 11, 2, Iron);
        pencil.Box(10, -2, 26, 9, 3, Cloth);
        pencil.Box(16, -2, 8, 5, 2, pencil.Lit(glow));
    });

    public static readonly Weapon Lance = new(WeaponUse.Aim, 22, new SKPoint(56, -1), static (pencil, glow) =>
    {
        pencil.Hard(Night, -16, -7, 28, -9, 56, -2, 28, 0, 24, 9, -12, 8);
        pencil.Vein(glow, 4, -4, -1, 28, -4, 44, -3);
    });

    public static readonly Weapon Blade = new(WeaponUse.Swing, 0, new SKPoint(78, -3), static (pencil, glow) =>
    {
        pencil.Box(-2, 0, 20, 7, 3, Iron);
        pencil.Box(9, 0, 6, 20, 3, Steel);
        pencil.Glow(44, -2, 36, glow, .3f);
        pencil.Hard(pencil.Hot(glow), 12, -5, 52, -8, 78, -3, 50, 4, 12, 4);
    });

    public static readonly Weapon Axe = new(WeaponUse.Swing, 0, new SKPoint(50, -10), static (pencil, _) =>
    {
        pencil.Box(16, 0, 62, 7, 3, Wood);
        pencil.Hard(Pelt, 30, -4, 26, -20, 52, -22, 56, 4, 46, 10, 42, -3);
    });

    public static readonly Weapon Mace = new(WeaponUse.Swing, 0, new SKPoint(50, 0), static (pencil, glow) =>
    {
        pencil.Box(14, 0, 50, 8, 3, Night);
        pencil.Stone(46, 0, 32, 34, Slate);
        pencil.Vein(glow, 4, 38, -6, 46, 2, 56, -4);
        pencil.Vein(glow, 4, 46, 2, 44, 12);
    });

    /// <summary>A knight's sword, as broad as an arm.</summary>
    public static readonly Weapon Broadsword = new(WeaponUse.Swing, 0, new SKPoint(78, 26), static (pencil, _) => pencil.At(2, 2, 20, () =>
    {
        pencil.Box(-4, 0, 22, 8, 3, Leather);
        pencil.Ball(-16, 0, 6, 6, Gold);
        pencil.Part(Shapes.Hard(10, -11, 66, -12, 82, 0, 66, 12, 10, 11), Enamel, () =>
        {
            pencil.Mark(Steel.Light, 5, 12, 0, 68, 0);
            pencil.Seam(14, -3, 40, -3, 69, -3);
            pencil.Seam(14, 3, 40, 3, 69, 3);
            pencil.Scratches(30, -7, 37, -9, 52, 7, 58, 5, 46, -6, 49, -8);
        });
        pencil.Box(10, 0, 9, 34, 3, Gold);
        pencil.Rivets(10, -12, 10, 0, 10, 12);
    }));

    /// <summary>A pole with a steel crescent.</summary>
    public static readonly Weapon Glaive = new(WeaponUse.Swing, 0, new SKPoint(82, -4), static (pencil, glow) => pencil.At(4, 0, -8, () =>
    {
        pencil.Box(8, 0, 104, 7, 3, Gold);
        pencil.Halo(76, 0, 34, glow, .5f);
        if (pencil.IsFine)
        {
            pencil.Part(Shapes.Rounded(2, 54, -6, 72, -12, 82, 0, 72, 12, 54, 6), Gold, () => pencil.Rivets(66, 0)); // its socket
            for (var ring = -3; ring < 4; ring++)
                pencil.Seam(ring * 5, -3, ring * 5 + 2, 0, ring * 5, 3);
        }
        pencil.Soft(pencil.Hot(glow), 46, 22, 60, 30, 86, 26, 104, -2, 92, -28, 70, -36, 82, -12, 72, 8);
        pencil.Ball(58, 2, 7, 7, Gold);
    }));

    /// <summary>Held in the middle, with energy at both ends.</summary>
    public static readonly Weapon Pole = new(WeaponUse.Swing, 0, new SKPoint(78, 31), static (pencil, glow) => pencil.At(0, 0, 22, () =>
    {
        pencil.Box(0, 0, 110, 7, 3, Gold);
        for (var end = -1; end < 2; end += 2)
        {
            pencil.Halo(end * 62, 0, 26, glow);
            pencil.Hard(pencil.Hot(glow), end * 42, 0, end * 52, -11, end * 84, 0, end * 52, 11);
            pencil.Box(end * 44, 0, 8, 15, 3, Gold);
            pencil.Seam(end * 54, 0, end * 66, 0, end * 80, 0);
        }
        for (var ring = -2; ring < 3; ring++)
            pencil.Seam(ring * 4 - 22, -3, ring * 4 - 20, 0, ring * 4 - 22, 3);
    }));

    /// <summary>An armored fist.</summary>
    public static readonly Weapon Gauntlet = new(WeaponUse.Swing, 0, new SKPoint(22, 0), static (pencil, _) => pencil.At(0, 0, 70, () =>
    {
        pencil.Box(-2, 0, 13, 23, 4, Gold);
        pencil.Ball(12, 0, 14, 14, Steel);
        for (var finger = -1; finger < 2; finger++)
            pencil.Box(22, finger * 8, 10, 9, 4, Iron);
    }));

    /// <summary>Diplomatic baggage, and heavy.</summary>
    public static readonly Weapon Case = new(WeaponUse.Swing, 0, new SKPoint(36, 12), static (pencil, glow) => pencil.At(6, 0, 12, () =>
    {
        pencil.Mark(Iron.Dark, 5, -8, 4, -8, -4, 8, -4, 8, 4);
        pencil.Box(0, 20, 50, 33, 5, Leather);
        pencil.Box(0, 11, 50, 5, 1, Wood);
        pencil.Box(-15, 14, 7, 9, 2, Gold);
        pencil.Box(15, 14, 7, 9, 2, Gold);
        pencil.Ball(0, 25, 7, 7, pencil.Lit(glow));
    }));

    /// <summary>A funnel that throws nets.</summary>
    public static readonly Weapon NetGun = new(WeaponUse.Aim, 22, new SKPoint(60, 0), static (pencil, glow) =>
    {
        pencil.Box(-14, 5, 18, 11, 4, Wood);
        pencil.Box(12, 0, 36, 17, 5, Steel);
        pencil.Box(10, -12, 16, 10, 4, pencil.Lit(glow));
        pencil.Hard(Olive, 26, -7, 54, -21, 60, -21, 60, 21, 54, 21, 26, 7);
        pencil.Ball(59, 0, 5, 17, Iron);
        pencil.Seam(30, -9, 33, 0, 30, 9);
        pencil.Seam(43, -14, 47, 0, 43, 14);
        pencil.Rivets(0, -4, 0, 4, 22, -4, 22, 4);
        pencil.Scratches(36, 5, 42, 3, 38, 7, 41, 6);
    });

    /// <summary>A flask on an open hand.</summary>
    public static readonly Weapon Flask = new(WeaponUse.Hold, 0, new SKPoint(0, -12), static (pencil, glow) =>
    {
        pencil.Halo(0, -12, 26, glow, .5f);
        pencil.Ball(0, -10, 13, 12, pencil.Lit(glow));
        pencil.Box(0, -25, 8, 12, 2, Enamel);
        if (!pencil.IsFine) return;
        pencil.Inlay(Shapes.Free("M-11.5,-12 C-6,-15 4,-9 11.8,-12 C12,-4 6,1 0,1 C-6,1 -12,-4 -11.5,-12Z"), Tone.From(Colour.Mix(glow, Colour.Ink, .3f)));
        pencil.Mark(Colour.White, 2, -8, -15, -4, -19); // on the glass
        pencil.Rivets(-4, -7, 3, -4, 5, -8, -1, -11, 1, -16);
        pencil.Box(0, -31, 7, 5, 1.5f, Wood);
    });

    public static readonly Weapon SnowBall = new(WeaponUse.Throw, 0, new SKPoint(20, 15), static (pencil, _) => pencil.Stone(6, 15, 30, 28, Ice));

    /// <summary>Held with both hands.</summary>
    public static readonly Weapon Boulder = new(WeaponUse.Throw, 0, new SKPoint(0, 0), static (pencil, _) =>
    {
        pencil.Stone(0, 0, 58, 47, Pelt);
        pencil.Mark(Pelt.Dark, 2, -6, -10, 2, -2, 2, -2, -2, 9, 2, -2, 13, 2);
        pencil.Inlay(Shapes.Soft(-22, -15, -16, -24, 10, -24, 24, -13, 12, -16, 2, -11, -10, -16), Snow);
    });

    /// <summary>The leg of something large.</summary>
    public static readonly Weapon Haunch = new(WeaponUse.Hold, 0, new SKPoint(30, 0), static (pencil, _) =>
    {
        pencil.Limb(new SKPoint(-9, 0), new SKPoint(14, 0), 6, Bone);
        pencil.Ball(-11, -3, 4.5f, 4, Bone);
        pencil.Ball(-11, 3, 4.5f, 4, Bone);
        pencil.Part(Shapes.Soft(6, -3, 13, -11, 31, -12, 37, 0, 31, 12, 13, 11, 6, 3), new Tone(0xa8503a, 0xe89a6c, 0x6c2c28),
            () => pencil.Mark(0x6c2c28, 2, 17, -5, 22, 2, 25, -6, 29, 1));
    });

    /// <summary>The horn that calls the clans: a tusk with golden rings, as long as a soldier.</summary>
    public static readonly Weapon GreatHorn = new(WeaponUse.Blow, 0, new SKPoint(46, -34), static (pencil, _) =>
    {
        pencil.Part(Shapes.Soft(-35, 1, -12, 3, 10, -3, 25, -16, 30, -37, 58, -28, 50, -6, 28, 12, -4, 18, -35, 8), Bone, () =>
        {
            pencil.Mark(Gold.Base, 7, -14, 1, -13, 19);
            pencil.Mark(Gold.Base, 8, 13, -8, 23, 16);
            pencil.Mark(Bone.Dark, 2, -2, 12, 8, 10);
            pencil.Mark(Crimson.Base, 3, 28, -8, 38, 2, 32, -14, 44, -6);
        });
        pencil.At(44, -33, 18, () =>
        {
            pencil.Ball(0, 0, 17, 7, Gold);
            pencil.Ball(0, -.5f, 12, 4, new Tone(0x4a2c1c, 0x4a2c1c, 0x2c1810));
        });
        pencil.Ball(-36, 4.5f, 4, 5, Gold);
    });

    /// <summary>Energy above an open hand, with sparks around it.</summary>
    public static readonly Weapon Orb = new(WeaponUse.Hold, 0, new SKPoint(0, -16), static (pencil, glow) =>
    {
        pencil.Glow(0, -16, 36, glow);
        pencil.Ball(0, -16, 13, 13, pencil.Lit(glow));
        for (var k = 0; k < 5; k++)
        {
            float angle = k * Tau / 5 - .2f, x = Cos(angle) * 24, y = -16 + Sin(angle) * 24;
            pencil.Hard(pencil.Lit(glow), x - 3, y, x, y - 6, x + 3, y, x, y + 6);
        }
    });
}
