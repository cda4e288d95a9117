namespace Quellmarch.Battlefield;

/// <summary>The light that the fog shows around a vision. Its edge is soft, so it reaches beyond the range.</summary>
public static class FogLight
{
    private const float SoftEdge = 75;

    /// <summary>Up to this share of its reach, the ground looks lit. From a range of 300 on, it is lit up to the range.</summary>
    private const float LitShare = 0.8f;

    /// <summary>The outer half of a light fades out, but never more than these world units.</summary>
    private const float WidestFading = 187.5f;

    /// <summary>World units from the center to the edge of the light. A unit that sees nothing has none.</summary>
    public static float GetReach(float visionRange) => visionRange + Math.Min(visionRange, SoftEdge);

    /// <summary>World units from the center to where the light begins to fade.</summary>
    public static float GetBright(float reach) => Math.Max(reach / 2, reach - WidestFading);

    public static bool IsLit(Vector2 place, Vector2 eyes, float visionRange) =>
        visionRange > 0 && Utils.IsInRange(eyes, place, Math.Max(visionRange, LitShare * GetReach(visionRange)));
}
