using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Any value of 1 or more adds a single stun.</summary>
public sealed class StunStatMultiplier : StatMultiplier<StunActionScript>
{
    protected override void Apply(StunActionScript behaviour)
    {
        if (multiplier >= 1) behaviour.Stun();
    }

    protected override void Unapply(StunActionScript behaviour)
    {
        if (multiplier >= 1) behaviour.RemoveStun();
    }
}
