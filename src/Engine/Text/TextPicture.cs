using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Text;

/// <summary>
/// Draws a laid-out text sharply at the size at which it is really shown. While that size changes, during a pop or a zoom, it
/// scales the existing letters, and makes new ones once the size stays the same.
/// </summary>
internal sealed class TextPicture
{
    // Rounding errors in matrices must not count as a movement.
    private const float SameScale = 0.001f;

    // Letters enlarged by more than this look bad even while they move.
    private const float TooCoarse = 1.5f;

    private readonly List<Letter> letters = [];
    private float madeFor, lastWanted; // real pixels per unit of the text
    private Vector2 lastPlace; // within the view
    private float madeOutline;
    private int version = -1, generation = -1, outlineLetters;

    /// <summary><paramref name="place"/> converts the layout's units, counted from the upper left corner of its box, to those of the list.</summary>
    public void Draw(DrawList list, TextLayout layout, in Matrix3x2 place, TextStyle style, Color color)
    {
        if (color.A <= 0 || layout.Glyphs.IsEmpty) return;
        var wanted = MathF.Sqrt(MathF.Abs(place.GetDeterminant())) * list.PixelsPerUnit;
        if (wanted <= 0) return;

        var rests = MathF.Abs(wanted - lastWanted) <= wanted * SameScale;
        lastWanted = wanted;
        var isCurrent = version == layout.Version && generation == GlyphAtlas.Generation && madeOutline == style.Outline;
        if (rests ? !isCurrent || MathF.Abs(wanted - madeFor) > wanted * SameScale : !isCurrent || wanted > madeFor * TooCoarse)
            Make(layout, style.Outline, rests ? wanted : Math.Max(wanted, list.PixelsPerUnit)); // moving things usually come to rest at scale 1

        var toList = Matrix3x2.CreateScale(1 / madeFor) * place;
        var inView = place.Translation - new Vector2(list.View.X, list.View.Y);
        var stands = Vector2.DistanceSquared(inView, lastPlace) < SameScale * SameScale;
        lastPlace = inView;
        if (stands && place.M12 == 0 && place.M21 == 0) Align(ref toList, list); // a moving text stays with the pictures around it
        // Outlines lie under the letters and overlap each other: if they faded as slowly as the letters, they would cover more than these.
        var outline = (style.OutlineColor with { A = style.OutlineColor.A * color.A * color.A }).Premultiplied();
        var fill = color.Premultiplied();
        for (var i = 0; i < letters.Count; i++) Draw(list, letters[i], toList, i < outlineLetters ? outline : fill);
    }

    private static void Draw(DrawList list, in Letter letter, in Matrix3x2 toList, Color32 color)
    {
        var place = letter.Place;
        list.Quad(letter.Page,
            Vector2.Transform(new Vector2(place.X, place.Y), toList), Vector2.Transform(new Vector2(place.Right, place.Y), toList),
            Vector2.Transform(new Vector2(place.Right, place.Top), toList), Vector2.Transform(new Vector2(place.X, place.Top), toList),
            letter.Uv, color);
    }

    /// <summary>Moves the text by less than a pixel, so that texels and pixels line up.</summary>
    private static void Align(ref Matrix3x2 toList, DrawList list)
    {
        toList.M31 = Whole(toList.M31 - list.View.X) + list.View.X;
        toList.M32 = Whole(toList.M32 - list.View.Y) + list.View.Y;

        float Whole(float units) => MathF.Round(units * list.PixelsPerUnit) / list.PixelsPerUnit;
    }

    private void Make(TextLayout layout, float outline, float pixelsPerUnit)
    {
        (version, generation, madeOutline, madeFor) = (layout.Version, GlyphAtlas.Generation, outline, pixelsPerUnit);
        letters.Clear();
        var size = InSteps(layout.FontSize * pixelsPerUnit);
        if (outline > 0) Add(layout, size, Math.Max(1, InSteps(outline * pixelsPerUnit)));
        outlineLetters = letters.Count;
        Add(layout, size, 0);
    }

    private void Add(TextLayout layout, int size, int outline)
    {
        foreach (var glyph in layout.Glyphs)
        {
            var pen = InSteps(glyph.X * madeFor);
            var phase = pen & GlyphAtlas.Steps - 1;
            var picture = GlyphAtlas.PictureOf(new GlyphKey(glyph.Glyph, size, outline, phase));
            if (picture.Page == null) continue;
            var x = (pen - phase) / GlyphAtlas.Steps;
            var y = MathF.Round(glyph.Y * madeFor);
            letters.Add(new Letter(picture.Page, picture.Uv, picture.Place with { X = picture.Place.X + x, Y = picture.Place.Y + y }));
        }
    }

    private static int InSteps(float pixels) => (int)MathF.Round(pixels * GlyphAtlas.Steps);

    private readonly record struct Letter(Texture Page, Rect Uv, Rect Place);
}
