namespace Quellmarch.Battlefield;

/// <summary>The light that a unit's vision adds to the fog. It follows the unit, and shrinks when the vision ends.</summary>
public sealed class FogTextureMeshVisionObjectScript
{
    private const float SecondsToShrink = 0.75f;

    private UnitVisionScript? eyes;
    private float range, secondsLeft;

    public Vector2 Position { get; private set; }

    /// <summary>World units from the center to the edge of the light.</summary>
    public float Reach { get; private set; }

    /// <summary>Whether the area in this light stays explored.</summary>
    public bool Explores => eyes != null && range >= FogOfWarTextureScript.SmallestExplored;

    public void Open(UnitVisionScript eyes) => this.eyes = eyes;

    public void Close() => (eyes, secondsLeft) = (null, FogOfWarTextureScript.tweenVisionOnDestroy ? SecondsToShrink : 0);

    /// <summary>Returns false when the light has disappeared.</summary>
    internal bool Update()
    {
        if (eyes != null)
        {
            (Position, range) = (eyes.Place.Shown.ToVector2(), eyes.GetVisionRange());
            Reach = FogLight.GetReach(range);
            return true;
        }
        secondsLeft -= Time.Delta;
        var left = Math.Max(secondsLeft / SecondsToShrink, 0);
        Reach = FogLight.GetReach(range) * (1 - Easing.QuadOut.Apply(1 - left));
        return left > 0;
    }
}
