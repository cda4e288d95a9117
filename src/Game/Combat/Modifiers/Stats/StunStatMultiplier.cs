namespace Quellmarch.Combat;

/// <summary>One stun from a value of 1 on, however large it is.</summary>
public class StunStatMultiplier : StatMultiplier<StunActionScript>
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
