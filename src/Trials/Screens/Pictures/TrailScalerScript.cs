/*
 * Multiplies the measures of the trails found on its object by one factor, once, in OnCreate.
 */
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Enlarges the trails of its object at the beginning.</summary>
internal sealed class TrailScalerScript : Component
{
    public float scale = 100;

    protected override void OnCreate()
    {
        var trails = new List<TrailRenderer>();
        Object.GetAll(trails);
        trails.ForEach(ScaleTrail);
    }

    /// <summary>
    /// Changes the trail in place, so a second call would scale it again.
    /// </summary>
    private void ScaleTrail(TrailRenderer trail)
    {
        trail.TileLength *= scale;
        trail.StartWidth *= scale;
        trail.EndWidth *= scale;
        trail.Spacing *= scale;
    }
}
