using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>Ice on which everybody is slow.</summary>
public sealed class BorealisIcyFloor : Component
{
    [Authored] private AreaEffectSlow _areaSlow = null!;

    /// <summary>How far it reaches, if the settings don't decide that.</summary>
    public Region? region;

    protected override void OnStart()
    {
        if (region != null) _areaSlow.areaEffect.Range = region.range;
        _areaSlow.Init();
    }
}
