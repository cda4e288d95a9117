using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>
/// Precise vision that can replace <see cref="VisionGridImplementation"/>. Each query checks every single vision, so it is only
/// suitable for a few of them, or for measuring how precise the grid is.
/// </summary>
public sealed class VisionImplementation(int players) : Vision
{
    private readonly PlayerVision?[] playerVisions = new PlayerVision?[players];

    public PlayerVision GetPlayerVision(int player) => playerVisions[player] ??= new PlayerVisionImplementation();
}

public sealed class PlayerVisionImplementation : PlayerVision
{
    private readonly List<UnitVisionImplementation> unitVisions = [];

    public UnitVision CreateVisionUnit(Vector2 position, float range)
    {
        var vision = new UnitVisionImplementation(this);
        vision.Update(position, range);
        return vision;
    }

    public bool InsideVision(Vector2 position)
    {
        foreach (var vision in unitVisions)
            if (vision.InRange(position)) return true;
        return false;
    }

    public bool InsideVision(Vector2 position, Bounds bounds)
    {
        var (min, max) = (position + bounds.Min.ToVector2(), position + bounds.Max.ToVector2());
        return InsideVision(min) || InsideVision(new Vector2(min.X, max.Y)) || InsideVision(new Vector2(max.X, min.Y)) || InsideVision(max);
    }

    public bool IsLit(Vector2 position)
    {
        foreach (var vision in unitVisions)
            if (vision.Lights(position)) return true;
        return false;
    }

    /// <summary>It can't be disabled.</summary>
    public void SetEnabled(bool enabled) { }

    public bool IsEnabled() => true;

    internal void Add(UnitVisionImplementation vision)
    {
        if (!unitVisions.Contains(vision)) unitVisions.Add(vision);
    }

    internal void Remove(UnitVisionImplementation vision) => unitVisions.Remove(vision);
}

internal sealed class UnitVisionImplementation(PlayerVisionImplementation teamVision) : UnitVision
{
    private Vector2 position;
    private float range;

    public void Update(Vector2 position, float range)
    {
        (this.position, this.range) = (position, range);
        teamVision.Add(this);
    }

    public void Remove() => teamVision.Remove(this);

    public bool InRange(Vector2 point) => Utils.IsInRange(position, point, range);

    public bool Lights(Vector2 place) => FogLight.IsLit(place, position, range);
}
