using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Figures;

/// <summary>Draws one body type in a pose. Rigs use their own units, in which a soldier is 100 high.</summary>
public delegate void Rig(Pencil pencil, Figure figure, Pose pose);

/// <summary>A unit as the workshop sees it: a rig, two tones, an accent, a weapon, proportions, and its motions.</summary>
public sealed record Figure(string Name, Rig Rig, Tone Main, Tone Trim, uint Glow)
{
    /// <summary>Game units per rig unit: a soldier of size 1 is 40 high.</summary>
    public const float RigUnit = .4f;

    public Weapon? Weapon { get; init; }

    /// <summary>Where the weapon's muzzle is when it points to the side: game units from the ground point, y up.</summary>
    public SKPoint Muzzle { get; init; } = new(20, 14);

    public Gear Gear { get; init; }

    /// <summary>A hero's face, the same as in his portrait. Other figures' faces depend on their gear.</summary>
    public HeroHead? Face { get; init; }

    public float Size { get; init; } = 1;

    public float Bulk { get; init; } = 1;

    public float Head { get; init; } = 1;

    /// <summary>How far any drawing extends from the ground point, in rig units. This determines the size of the untrimmed frames.</summary>
    public float Reach { get; init; } = 190;

    public IReadOnlyList<Motion> Motions { get; init; } = [];

    /// <summary>Separate figures that the game puts together, such as a body and its legs. They are on the same sheet.</summary>
    public IReadOnlyList<Figure> Parts { get; init; } = [];

    /// <summary>
    /// For a figure made of several overlapping pictures, of which the game shows some: how each differs from the figure, the
    /// lowest first. A motion can have its own layers.
    /// </summary>
    public IReadOnlyList<Func<Figure, Figure>> Layers { get; init; } = [];

    /// <summary>False for a figure on top of a different layer that already has the shadow.</summary>
    public bool CastsShadow { get; init; } = true;

    /// <summary>For a layer that consists only of light: it doesn't darken toward the feet.</summary>
    public bool IsLight { get; init; }

    /// <summary>For a figure made only of light: it shines in this color, and things behind it shine through.</summary>
    public uint? Spirit { get; init; }

    /// <summary>Added to every clip name: "_upgraded" for the upgraded skin.</summary>
    public string Postfix { get; init; } = "";

    /// <summary>Added before the names of clips, but not of their frames.</summary>
    public string ClipPrefix { get; init; } = "";

    /// <summary>Seen up close, as in the large pictures of menus: with gloves, seams and folds.</summary>
    public bool IsClose { get; init; }

    /// <summary>A hero's pose where the player has time to look. Only used up close.</summary>
    public Stand? Stand { get; init; }

    /// <summary>How high the game itself raises it, in game units. Its pictures have neither this height nor a shadow.</summary>
    public float Hover { get; init; }

    public float Scale => RigUnit * Size;

    public bool Has(Gear gear) => (Gear & gear) != 0;

    /// <summary>Converts a place from game units, y up, to the rig's units.</summary>
    public SKPoint InRig(SKPoint place) => new(place.X / Scale, -place.Y / Scale);

    public void Draw(SKCanvas canvas, Pose pose, Action<string, SKPoint>? pins = null)
    {
        if (pose.Apart > 0)
        {
            DrawApart(canvas, pose with { Apart = 0 }, pose.Apart);
            return;
        }
        if (pose.Thin > 0)
        {
            DrawThin(canvas, pose with { Thin = 0 }, pose.Thin);
            return;
        }
        var all = Reach * Scale;
        canvas.SaveLayer(new SKRect(-all, -all, all, all), null);
        canvas.Translate(0, Hover);
        Pencil.Draw(canvas, pencil =>
        {
            pencil.CastsShadow = CastsShadow && Hover == 0;
            Rig(pencil, this, pose);
        }, Scale, Math.Max(0, 1 - pose.Fall * 1.1f), pins, IsClose);
        if (!IsLight) Grade(canvas);
        if (Spirit is { } light)
        {
            canvas.DrawColor(Colour.Of(light, .38f), SKBlendMode.SrcATop);
            canvas.DrawColor(Colour.Of(0, .82f), SKBlendMode.DstIn);
        }
        canvas.Restore();
    }

    private void DrawThin(SKCanvas canvas, Pose pose, float thin)
    {
        if (thin >= 1)
            return;
        var all = Reach * Scale;
        canvas.Save();
        canvas.Scale(1 - thin, 1 + .3f * thin);
        canvas.SaveLayer(new SKRect(-all, -all, all, all), null);
        Draw(canvas, pose);
        canvas.DrawColor(Colour.Of(Colour.Mix(Glow, Colour.White, thin), MathF.Sqrt(thin)), SKBlendMode.SrcATop);
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Its pieces drift up and to the sides, and get brighter and brighter.</summary>
    private void DrawApart(SKCanvas canvas, Pose pose, float apart)
    {
        if (apart >= 1)
            return;
        const float piece = 11;
        var all = Reach * Scale;
        var whole = new SKRect(-all, -all, all, all);
        using var recorder = new SKPictureRecorder();
        var drawing = recorder.BeginRecording(whole);
        drawing.SaveLayer(whole, null);
        Pencil.Draw(drawing, pencil =>
        {
            pencil.CastsShadow = false;
            Rig(pencil, this, pose);
        }, Scale);
        Grade(drawing);
        drawing.DrawColor(Colour.Of(0xd8f8ff, .25f + .7f * apart), SKBlendMode.SrcATop);
        drawing.Restore();
        using var picture = recorder.EndRecording();
        using var faded = new SKPaint { Color = Colour.Of(0, 1 - apart * apart) };
        for (var row = -1; row * piece < all; row++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                canvas.Save();
                canvas.Translate(side * apart * (4 + row % 3 * 4), -apart * (3 + row * 3.5f));
                canvas.ClipRect(new SKRect(Math.Min(0, side * all), -(row + 1) * piece, Math.Max(0, side * all), -row * piece));
                canvas.SaveLayer(whole, faded);
                canvas.DrawPicture(picture);
                canvas.Restore();
                canvas.Restore();
            }
    }

    /// <summary>Darker toward the feet, so that units in front stand out from those behind. Heads keep their colors.</summary>
    private void Grade(SKCanvas canvas)
    {
        // Anything farther down is light: the fire of a gun that shoots toward us.
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, 10), new SKPoint(0, -20),
            [Colour.Of(Colour.Ink, 0), Colour.Of(Colour.Ink, .42f), Colour.Of(Colour.Ink, .2f), Colour.Of(Colour.Ink, 0)],
            [0, .2f, .6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(paint);
    }

    /// <summary>The same unit with its upgraded skin: more plates, lighter trim.</summary>
    public Figure Upgraded() => this with
    {
        Trim = Trim.Polished, Gear = Gear | Gear.Plates, Size = Size * 1.04f, Postfix = "_upgraded"
    };
}
