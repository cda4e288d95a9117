using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Structures;

/// <summary>
/// Something on the battlefield that doesn't walk. It is drawn in its own units, half as large as the game's: a tower is about
/// 120 high. The ground point is 0, 0.
/// </summary>
public sealed record Structure(string Name, Action<Pencil, Moment> Body)
{
    /// <summary>Game units per unit of the drawing.</summary>
    public const float Unit = .5f;

    public float Size { get; init; } = 1;

    /// <summary>How far any drawing extends from the ground point. This determines the size of the untrimmed frames.</summary>
    public float Reach { get; init; } = 170;

    /// <summary>Half the width of the base. The ruin fills it.</summary>
    public float Foot { get; init; } = 56;

    public float Height { get; init; } = 110;

    /// <summary>The material of the ruin.</summary>
    public Tone Rubble { get; init; } = Tones.Steel;

    /// <summary>Draws a custom ruin while it grows from 0 to 1, instead of the heap of plates and girders.</summary>
    public Action<Pencil, float>? Ruin { get; init; }

    /// <summary>Grown, not built by machines.</summary>
    public bool Alive { get; init; }

    public IReadOnlyList<Motion> Motions { get; init; } = [];

    /// <summary>Overlapping bodies, the lowest first, for a structure that the game shows in parts. It collapses as a whole.</summary>
    public IReadOnlyList<Action<Pencil, Moment>> Layers { get; init; } = [];

    /// <summary>The structures for a clip's layers; empty for a plain clip.</summary>
    internal IReadOnlyList<Structure> LayersOf(Motion motion)
    {
        if (Layers.Count == 0) return [];
        return motion.Drawing(motion.Drawings - 1).Fall > 0 ? [this] : [.. Layers.Select(layer => this with { Body = layer })];
    }

    public void Draw(SKCanvas canvas, Moment moment, Action<string, SKPoint>? pins = null)
    {
        canvas.Save();
        if (moment.Fall > 0)
            Wreck.Draw(canvas, this, moment);
        else if (moment.Built < 1)
            Construction.Draw(canvas, this, moment);
        else
            Whole(canvas, moment, pins: pins);
        canvas.Restore();
    }

    internal void Whole(SKCanvas canvas, Moment moment, float power = 1, Action<string, SKPoint>? pins = null) =>
        Pencil.Draw(canvas, pencil => Body(pencil, moment), Unit * Size, power, pins);
}
