using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Drawing;

/// <summary>Everything that shines: it has no ink line and no shade, and fades with <see cref="Power"/>.</summary>
public sealed partial class Pencil
{
    /// <summary>The tone of a lamp, visor, eye or core.</summary>
    public Tone Lit(uint colour) => new(
        Colour.Mix(0x3a3f55, colour, Power),
        Colour.Mix(0x3a3f55, Colour.White, Power),
        Colour.Mix(0x2a2d40, Colour.Mix(colour, Colour.Ink, .3f), Power));

    /// <summary>The tone of a blade or beam: brighter than a lamp.</summary>
    public Tone Hot(uint colour)
    {
        var lamp = Lit(colour);
        return new Tone(Colour.Mix(lamp.Base, Colour.White, .45f * Power), lamp.Light, lamp.Base);
    }

    /// <summary>Light in a crack.</summary>
    public void Vein(uint colour, float width, params ReadOnlySpan<float> points)
    {
        var lamp = Lit(colour);
        Mark(lamp.Base, width, points);
        Mark(lamp.Light, width * .35f, points);
    }

    /// <summary>A soft round light. It brightens the drawing under it and, with its remaining alpha, the ground behind the sprite.</summary>
    public void Glow(float x, float y, float radius, uint colour, float alpha = .6f)
    {
        if (!Inking)
            Shine(x, y, radius, colour, alpha);
    }

    /// <summary>Light around a thing, behind its outline. Call it before drawing the thing itself.</summary>
    public void Halo(float x, float y, float radius, uint colour, float alpha = .6f)
    {
        if (Inking)
            Shine(x, y, radius, colour, alpha);
    }

    private void Shine(float x, float y, float radius, uint colour, float alpha)
    {
        if (Power * alpha < .05f)
            return;
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius,
            [Colour.Of(Colour.Mix(colour, Colour.White, .4f), alpha * Power), Colour.Of(colour, alpha * Power * .45f), Colour.Of(colour, 0)],
            [0, .45f, 1], SKShaderTileMode.Clamp);
        using var light = new SKPaint { Blender = Additive.Blender, Shader = shader };
        Canvas.DrawCircle(x, y, radius, light);
    }

    /// <summary>A muzzle flash or hit: a star with a white core.</summary>
    public void Burst(float x, float y, float radius, uint colour)
    {
        if (Inking)
            return;
        Glow(x, y, radius * 2, colour, .7f);
        Span<float> star = stackalloc float[32];
        for (var i = 0; i < 16; i++)
        {
            var angle = i * Tau / 16;
            var reach = i % 2 == 1 ? radius * .42f : i % 4 == 0 ? radius * 1.2f : radius * .8f;
            star[i * 2] = x + Cos(angle) * reach;
            star[i * 2 + 1] = y + Sin(angle) * reach;
        }
        using var shape = Shapes.Hard(star);
        using SKPaint rim = Colour.Fill(colour), core = Colour.Fill(Colour.White);
        Canvas.DrawPath(shape, rim);
        Canvas.DrawCircle(x, y, radius * .42f, core);
    }

    /// <summary>A shot from a barrel that points to the right: a long tongue, two short ones, light all around.</summary>
    public void Shot(float x, float y, float size, uint colour)
    {
        if (Inking)
            return;
        Glow(x + size * .8f, y, size * 2.9f, colour, .85f);
        using SKPath wide =
            Shapes.Hard(x - size * .2f, y, x + size * .5f, y - size * .42f, x + size * 1.2f, y - size * 1.05f, x + size * 1.15f, y - size * .38f,
            x + size * 3.1f, y, x + size * 1.15f, y + size * .38f, x + size * 1.2f, y + size * 1.05f, x + size * .5f, y + size * .42f),
            core = Shapes.Hard(x, y, x + size * .7f, y - size * .3f, x + size * 2.1f, y, x + size * .7f, y + size * .3f);
        using SKPaint rim = Colour.Fill(colour), hot = Colour.Fill(Colour.White);
        Canvas.DrawPath(wide, rim);
        Canvas.DrawPath(core, hot);
    }

    /// <summary>The arc that a blade leaves in the air, around the current origin. Angles are in degrees, clockwise from the right.</summary>
    public void Slash(float radius, float from, float sweep, uint colour)
    {
        if (Inking)
            return;
        var circle = new SKRect(-radius, -radius, radius, radius);
        using SKPaint rim = Colour.Line(colour, radius * .2f, .55f), core = Colour.Line(Colour.White, radius * .07f, .95f);
        Canvas.DrawArc(circle, from, sweep, false, rim);
        Canvas.DrawArc(circle, from + sweep * .3f, sweep * .7f, false, core);
    }

    /// <summary>A tongue of fire to the right, with a <paramref name="force"/> from 0 to 1.</summary>
    public void Flame(float x, float y, float force)
    {
        if (Inking || force < .15f)
            return;
        Glow(x + 45 * force, y, 80 * force, 0xff7020, .7f);
        ReadOnlySpan<uint> layers = [0xe8531c, 0xff9a2a, 0xfff2b0];
        for (var i = 0; i < layers.Length; i++)
        {
            float reach = force * (1 - i * .2f), height = 22 * reach * (1 - i * .22f);
            using var tongue = Shapes.Soft(x, y, x + 25, y - height, x + 72 * reach, y - height,
                x + 92 * reach, y - height * .3f, x + 70 * reach, y + height, x + 25, y + height);
            using var fire = Colour.Fill(layers[i]);
            Canvas.DrawPath(tongue, fire);
        }
    }

    /// <summary>The fire of an engine, to the right of its nozzle.</summary>
    public void Jet(float x, float y, float length, float width)
    {
        if (Inking || Power < .3f)
            return;
        Glow(x + length * .4f, y, length * .9f, 0xff8a30, .5f);
        ReadOnlySpan<uint> layers = [0xff7a24, 0xffd060, 0xfffbe8];
        for (var i = 0; i < layers.Length; i++)
        {
            float reach = length * (1 - i * .3f), half = width * (.5f - i * .13f);
            using var tongue = Shapes.Soft(x - 2, y - half, x + reach * .4f, y - half * 1.3f,
                x + reach, y, x + reach, y, x + reach * .4f, y + half * 1.3f, x - 2, y + half);
            using var fire = Colour.Fill(layers[i]);
            Canvas.DrawPath(tongue, fire);
        }
    }

    /// <summary>Smoke over a wreck, with a <paramref name="force"/> from 0 to 1.</summary>
    public void Smoke(float x, float y, float force)
    {
        if (Inking || force <= .5f)
            return;
        using var grey = Colour.Fill(0x3a3a48, .5f);
        for (var k = 0; k < 4; k++)
            Canvas.DrawCircle(x + k * 8, y - k * 15 * force, (15 - k * 2) * force, grey);
    }
}
