using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The soldiers' clothes when seen up close, measured from the hip: armor, a jacket, or very little.</summary>
internal sealed partial class Soldier
{
    private bool IsArmoured => !Has(Gear.Bare | Gear.Duster | Gear.Coat);

    private bool IsLithe => stand is { IsLithe: true };

    private Tone Undersuit => IsArmoured ? Iron : figure.Main;

    /// <summary>Measured from the hip: above the belt and below the head.</summary>
    private void CloseTorso()
    {
        if (Has(Gear.Bare)) Muscles();
        else if (IsArmoured) Armour();
        else Jacket();
    }

    private void Armour()
    {
        if (IsLithe)
        {
            Bodice();
            return;
        }
        pencil.Part(Shapes.Free("M-13,6 C-13,-6 -14,-12 -15,-22 H16 C15,-12 14,-6 14,6 C10,13 5,16 1,16 C-4,16 -10,12 -13,6Z", bulk), Undersuit, () =>
        {
            pencil.Seam(-14, -9, 2, -6, 15, -10);
            pencil.Seam(-14, -5, 2, -2, 15, -6);
        });
        pencil.Box(4 * bulk, -42, 20, 10, 4, Undersuit);
        pencil.Part(Shapes.Free("M-19,-33 C-20,-40 -10,-43 1,-43 C13,-43 21,-39 21.5,-32 "
            + "C22,-25 19,-18 15,-13.5 C8,-10 -6,-10 -14,-13.5 C-18,-19 -19,-26 -19,-33Z", bulk), figure.Main, () =>
            {
                pencil.Seam(7 * bulk, -44, 9.5f * bulk, -28, 6 * bulk, -10);
                pencil.Seam(-18 * bulk, -23, -4 * bulk, -17, 7 * bulk, -20);
                pencil.Seam(7 * bulk, -20, 15 * bulk, -19, 20 * bulk, -24);
                pencil.Scratches(-10, -27, -5, -31, -8, -25, -5, -27.5f, 13, -16, 16, -18);
                pencil.Rivets(-12 * bulk, -15, -3 * bulk, -13, 13 * bulk, -15);
            });
        pencil.Part(Shapes.Free("M-11,-42 C-8,-47 14,-47 17,-41.5 C12,-36 -4,-36 -11,-42Z", bulk), figure.Trim);
        if (!Has(Gear.Sash)) pencil.Box(13.5f * bulk, -29, 7, 7, 2.5f, pencil.Lit(figure.Glow));
        Belt();
    }

    private void Bodice()
    {
        pencil.Part(Shapes.Free("M-15,5 C-14,-3 -10,-8 -9,-15 L-12,-24 H13 L11,-15 C12,-8 16,-3 17,5 C13,12 6,16 1,16 C-5,16 -12,12 -15,5Z"), figure.Main, () =>
        {
            pencil.Seam(-8, -16, -4, -4, -9, 10);
            pencil.Seam(10, -16, 8, -4, 13, 10);
            pencil.Fold(-10, -12, 0, -8, 11, -13, 1.6f);
        });
        pencil.Box(4, -42, 11, 10, 3, Skin);
        pencil.Part(Shapes.Free("M-14,-34 C-14,-40 -6,-42 2,-42 C11,-42 16,-39 17,-34 C20,-27 18,-19 12,-17 "
            + "C9,-16 6,-17 4,-19 C0,-16 -8,-15 -12,-18 C-16,-22 -16,-28 -14,-34Z"), figure.Trim, () =>
            {
                pencil.Fold(4, -33, 6, -26, 4, -18, 1.5f);
                pencil.Seam(-14, -32, 2, -36, 17, -32);
                pencil.Scratches(-9, -25, -6, -28, -7.5f, -24, -5.5f, -26);
            });
        pencil.Part(Shapes.Free("M-8,-41 C-5,-45 11,-45 14,-40 C10,-36 -2,-36 -8,-41Z"), figure.Main);
        pencil.Ball(4.5f, -31, 3.4f, 3.4f, pencil.Lit(figure.Glow));
        Belt();
    }

    private void Belt()
    {
        pencil.Box(.5f * bulk, 2, 29 * bulk, 6.5f, 2.4f, Leather);
        foreach (var x in (ReadOnlySpan<float>)[-10, -.5f])
            pencil.Part(Shapes.Box(x * bulk, 5, 8.5f, 9, 2), Leather, () =>
            {
                pencil.Seam(x * bulk - 5, 4, x * bulk, 6, x * bulk + 5, 4);
                pencil.Rivets(x * bulk, 6.6f);
            });
        pencil.Part(Shapes.Box(8.5f * bulk, 2, 8.5f, 8.5f, 2), Gold, () => pencil.Seam(6 * bulk, 2, 8.5f * bulk, 2, 11 * bulk, 2));
    }

    /// <summary>Open over a shirt.</summary>
    private void Jacket()
    {
        pencil.Box(4 * bulk, -42, 13, 10, 4, Skin);
        pencil.Part(Shapes.Free("M-18,-33 C-18,-40 -8,-43 2,-43 C13,-43 19,-39 20,-33 "
            + "C20,-22 16,-12 17,7 C8,11 -8,11 -16,7 C-14,-10 -18,-22 -18,-33Z", bulk), figure.Main, () =>
        {
            pencil.Inlay(Shapes.Free("M-2,-44 H16 L12,-20 L11,10 H3 L3,-20Z", bulk), Has(Gear.Coat) ? figure.Trim : Cloth);
            pencil.Seam(7 * bulk, -40, 8 * bulk, -20, 7 * bulk, 8);
            pencil.Rivets(8 * bulk, -28, 8 * bulk, -20, 8 * bulk, -12);
            pencil.Fold(-15, -22, -10, -14, -12, -2, 1.6f);
            pencil.Fold(-9, -18, -4, -10, -6, 2, 1.3f);
        });
        pencil.Part(Shapes.Free("M-5,-43 L4,-20 L-3,-26 L-4,-31 L-11,-34 L-9,-41Z", bulk), figure.Main, () => pencil.Seam(-7, -38, -2, -32, 2, -24));
        pencil.Part(Shapes.Free("M17,-41 L12,-20 L16,-25 L17,-30 L20,-32Z", bulk), figure.Main);
        if (Has(Gear.Sash))
            pencil.Part(Shapes.Free("M-17,-36 L-10,-40 L17,-4 L14,2 L10,2Z", bulk), Leather, () =>
            {
                for (var shell = 0; shell < 7; shell++)
                    pencil.Mark(Gold.Light, 2.6f, -12 + shell * 4, -36 + shell * 5.6f, -14 + shell * 4, -33 + shell * 5.6f);
            });
        Belt();
    }

    private void Muscles()
    {
        pencil.Part(Shapes.Free("M-13,7 C-12,-4 -13,-10 -16,-18 C-20,-26 -21,-34 -17,-39 "
            + "C-10,-44 12,-44 19,-39 C23,-33 20,-24 16,-17 C13,-9 13,-3 14,7 C8,15 -6,15 -13,7Z", bulk), figure.Main, () =>
            {
                pencil.Fold(-17 * bulk, -27, -5 * bulk, -17, 6 * bulk, -24, 2.6f);
                pencil.Fold(6 * bulk, -24, 14 * bulk, -18, 20 * bulk, -28, 2.2f);
                pencil.Fold(6 * bulk, -40, 8 * bulk, -30, 5 * bulk, -22, 1);
                pencil.Fold(5 * bulk, -20, 7 * bulk, -10, 5 * bulk, 0, 1);
                foreach (var y in (ReadOnlySpan<float>)[-14, -8])
                {
                    pencil.Fold(-6 * bulk, y, -1 * bulk, y + 3, 5 * bulk, y + 1, 1);
                    pencil.Fold(6 * bulk, y + 1, 10 * bulk, y + 3, 13 * bulk, y - 1, 1);
                }
                pencil.Vein(figure.Glow, 2, -14 * bulk, -34, -9 * bulk, -29, -3 * bulk, -33);
                pencil.Vein(figure.Glow, 2, 19 * bulk, -34, 15 * bulk, -29, 11 * bulk, -33);
            });
        pencil.Part(Shapes.Free("M-17,-37 L-11,-41 L15,-7 L13,1 L9,1Z", bulk), Leather, () =>
        {
            pencil.Seam(-13, -36, 0, -19, 11, -3);
            pencil.Rivets(-7, -29, 5, -13);
        });
        pencil.Part(Shapes.Free("M-8,3 C-2,5 8,5 14,3 C14,12 15,20 13,27 L6,23 L1,29 L-7,24 C-9,16 -8,10 -8,3Z", bulk), Cloth, () =>
        {
            pencil.Fold(-2, 6, -3, 16, -1, 26, 1.6f);
            pencil.Fold(7, 6, 9, 14, 8, 24, 1.6f);
            pencil.Mark(figure.Trim.Base, 2.4f, -8, 20, 1, 24.5f, 6, 19, 14, 22);
        });
        Belt();
    }

    private void ClosePad(int side)
    {
        if (Has(Gear.Duster) || Has(Gear.Coat) && stand is { IsLithe: false }) return; // a coat has sleeves
        float x = (side > 0 ? -18 : 21) * bulk, size = (side > 0 ? 1 : .76f) * (IsLithe ? .8f : 1);
        var tone = Side(figure.Trim, side < 0);
        pencil.At(x, -33, side > 0 ? -8 : 12, () =>
        {
            pencil.Part(Shapes.Free("M-12,8 C-15,-6 -8,-14 1,-14 C10,-14 15,-5 12.5,8 C5,4 -5,4 -12,8Z", size * bulk), tone, () =>
            {
                pencil.Seam(-13, 3, 0, -2, 13, 3);
                pencil.Scratches(4, -9, 8, -6, 5, -6.5f, 7.5f, -4.5f);
            });
            if (Has(Gear.Star) && side > 0) pencil.Part(Shapes.Star(0, -4, 7.5f), figure.Main);
        });
    }

    /// <summary>Heavy cloth that falls from the shoulders and swings out above the ground.</summary>
    private void CloseCape()
    {
        var high = (hip.Y - 38) / -85;
        pencil.Part(Shapes.Free("M14,-84 C-6,-90 -24,-84 -28,-68 C-32,-46 -42,-26 -50,-10 C-44,-13 -40,-4 -33,-6 "
            + "C-27,-8 -24,-1 -16,-4 C-9,-7 -6,-2 2,-6 C6,-30 14,-60 14,-84Z", 1, high), figure.Trim, () =>
            {
                pencil.Fold(-24, -66 * high, -30, -36 * high, -40, -9, 2.4f);
                pencil.Fold(-17, -62 * high, -18, -34 * high, -25, -7, 3);
                pencil.Fold(-9, -56 * high, -8, -30 * high, -9, -6, 2);
                pencil.Seam(-47, -14, -38, -10, -24, -8, -8, -9, 4, -10);
            });
    }

    /// <summary>Down to the shins, with folds.</summary>
    private void CloseSkirt()
    {
        float top = hip.Y - 2, end = stand is null ? -9 : -14, middle = (top + end) / 2, sway = pose.Sway * 3, waist = 17 * bulk;
        using var hem = new SKPathBuilder();
        hem.MoveTo(-waist, top);
        hem.LineTo(waist, top);
        hem.CubicTo(19, middle, 24, end - 8, 27 + sway, end);
        hem.CubicTo(18, end + 6, 12, end + 1, 6, end + 5);
        hem.CubicTo(-2, end + 8, -8, end + 2, -14, end + 5);
        hem.CubicTo(-20, end + 6, -24, end + 3, sway - 29, end - 2);
        hem.CubicTo(-24, middle, -18, top + 8, -waist, top);
        hem.Close();
        pencil.Part(hem.Detach(), figure.Main, () =>
            {
                pencil.Fold(-10, top + 4, -14, middle, -18, end + 4, 2.4f);
                pencil.Fold(-2, top + 4, -4, middle, -5, end + 5, 2);
                pencil.Fold(12, top + 4, 15, middle, 19, end + 3, 2.4f);
                pencil.Seam(5, top, 6, middle, 7, end + 6);
                pencil.Mark(figure.Trim.Base, 2.6f, -28, end - 5, -14, end + 1, 6, end + 1, 27, end - 4);
            });
    }

    /// <summary>The tails of a long open coat, behind the legs.</summary>
    private void CloseTails()
    {
        var top = hip.Y - 4;
        pencil.Part(Shapes.Hard(-16, top, 17, top, 21, top * .5f, 27, -12, 16, -8, 8, -14, -4, -7, -16, -12, -26, -4, -40, -14, -27, -28, -19, top * .7f),
            figure.Main.Far, () =>
        {
            pencil.Fold(-12, top + 6, -18, top * .5f, -26, -6, 2.4f);
            pencil.Fold(-2, top + 6, -4, top * .5f, -8, -8, 2);
            pencil.Fold(12, top + 6, 15, top * .5f, 18, -10, 2);
            pencil.Scratches(-30, -16, -25, -19, -22, -12, -18, -14);
        });
    }
}
