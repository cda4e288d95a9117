using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Small things that are scattered or grow on the ground. Grass grows in patches with their own soil, and not on roads.</summary>
internal sealed class GrowthPainter(Easel easel)
{
    private const float TuftDistance = 3.4f; // a patch gets one more tuft for every stretch of this many units

    private readonly List<SKPoint> tufts = [];

    /// <summary>Chooses the patches and darkens their soil.</summary>
    public void PaintSoil()
    {
        var (canvas, _, look, land, rough) = easel;
        if (look.Growth is not { } growth)
            return;
        for (var i = Landscape.Amount(growth.Patches, land); i > 0; i--)
        {
            var middle = easel.Anywhere();
            float wide = rough.Between(50, 130), high = wide * rough.Between(.38f, .55f);
            foreach (var (part, alpha) in (ReadOnlySpan<(float, float)>)[(1.1f, .22f), (.75f, .26f)])
            {
                using var patch = rough.Blob(middle.X, middle.Y, wide * part, high * part, 13, .24f);
                using var soil = Colour.Fill(growth.Soil, alpha);
                canvas.DrawPath(patch, soil);
            }
            for (var tuft = (int)(wide / TuftDistance); tuft > 0; tuft--)
            {
                float way = rough.Between(0, MathF.Tau), far = MathF.Sqrt(rough.Next());
                tufts.Add(new SKPoint(middle.X + MathF.Cos(way) * far * wide, middle.Y + MathF.Sin(way) * far * high));
            }
        }
        tufts.Sort(static (one, other) => one.Y.CompareTo(other.Y));
    }

    public void Plant()
    {
        foreach (var tuft in tufts)
            if (!IsRoad(tuft) && IsFree(tuft))
                easel.Put(easel.Look.Kind(easel.Look.Growth!.Kind), tuft, easel.Rough.Between(.7f, 1.15f));
    }

    /// <summary>Stones and other small things, a few of them on the road too.</summary>
    public void Scatter()
    {
        foreach (var (kind, count) in easel.Look.Scatter)
            for (var i = Landscape.Amount(count, easel.Land); i > 0; i--)
            {
                var place = easel.Anywhere();
                if ((i % 8 == 0 || !IsRoad(place)) && IsFree(place))
                    easel.Put(easel.Look.Kind(kind), place, 1);
            }
    }

    private bool IsRoad(SKPoint place) => easel.Land.Road.Contains(place.X, place.Y + 6);

    private bool IsFree(SKPoint place)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-16, 0), (16, 0), (0, -16), (0, 12)])
            if (!easel.Land.Floor.Contains(place.X + x, place.Y + y))
                return false;
        foreach (var mark in easel.Plan.Marks)
        {
            var other = easel.Land.Place(mark.Place);
            if (MathF.Abs(other.X - place.X) < 56 * mark.Size && MathF.Abs(other.Y - place.Y) < 40 * mark.Size)
                return false;
        }
        return true;
    }
}
