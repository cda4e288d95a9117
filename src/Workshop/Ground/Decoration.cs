using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Ground;

/// <summary>Something that belongs to a landscape. Its ground point is 0, 0; the seed varies it.</summary>
/// <param name="Draw">Draws it in game units.</param>
/// <param name="Height">0 for flat decorations, which are painted on the ground. The others are sprites, and units walk behind them.</param>
public sealed record Decoration(Action<Pencil, int> Draw, float Height = 0)
{
    /// <summary>How many variants the sheets contain.</summary>
    public int Variants { get; init; } = 1;

    /// <summary>How far it extends from the ground point.</summary>
    public float Reach { get; init; } = 60;

    /// <summary>How far its foot reaches before the ground point. As a sprite, it stands on that edge: nobody climbs its front.</summary>
    public float Foot { get; init; }

    public bool Stands => Height > 0;
}
