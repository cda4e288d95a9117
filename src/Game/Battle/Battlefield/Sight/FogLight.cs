namespace Quellmarch.Battlefield;

/// <summary>The light that the fog shows around a vision. Its edge is soft, so it reaches beyond the range.</summary>
public static class FogLight
{
    private const float SoftEdge = 75;

    /// <summary>Up to this share of its reach, the ground looks lit.</summary>
    private const float LitShare = 0.8f;

    /// <summary>World units from the center to the edge of the light. A unit that sees nothing has none.</summary>
    public static float GetReach(float visionRange) => visionRange + Math.Min(visionRange, SoftEdge);

    public static bool IsLit(Vector2 place, Vector2 eyes, float visionRange) =>
        visionRange > 0 && Utils.IsInRange(eyes, place, LitShare * GetReach(visionRange));
}
