using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Refills the magazine of an attack.</summary>
public class ReloadAttackBehaviour : Component
{
    public readonly Accumulator reloadTime = new();

    private float _rateOfFire;

    /// <summary>Larger values lengthen the reload.</summary>
    public virtual float RateOfFireMultiplier { get; set; } = 1;

    /// <summary>Seconds from one attack to the next.</summary>
    public float RateOfFire
    {
        get => _rateOfFire * RateOfFireMultiplier;
        set => _rateOfFire = value / RateOfFireMultiplier;
    }
}
