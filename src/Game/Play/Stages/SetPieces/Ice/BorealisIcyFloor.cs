using Quellmarch.Combat;

namespace Quellmarch.Stages;

/// <summary>Ice that slows down everyone on it.</summary>
public sealed class BorealisIcyFloor : Component
{
    [Authored] private AreaEffectSlow _areaSlow = null!;

    /// <summary>The area is as large as this region, whatever the settings say.</summary>
    public Region? region;

    protected override void OnStart()
    {
        if (region != null) _areaSlow.areaEffect.Range = region.range;
        _areaSlow.Init();
    }
}
