namespace Quellmarch.Combat;

/// <summary>Fire that spreads in steps.</summary>
public sealed class ExpandingFireAreaEffectDamageScript : FireAreaEffectDamageScript
{
    /// <summary>The time between two steps.</summary>
    public readonly Accumulator expandCooldown = new() { total = 5.1f };

    /// <summary>The increase of its range per step.</summary>
    public float expandRange = 7.5f;
    public int maxExpandings = 2;

    private int currentExpandings;

    public override void OnPooled()
    {
        base.OnPooled();
        expandCooldown.Deplete();
        currentExpandings = 0;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!areaEffect.Active || currentExpandings >= maxExpandings) return;
        if (!expandCooldown.IsDue(Time.Delta)) return;
        areaEffect.Range += expandRange;
        currentExpandings++;
    }
}
