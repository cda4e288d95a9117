using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Sets how much health something has.</summary>
public sealed class TriggerDebugSetHealthAction : TriggerAction
{
    [Authored] private HealthBehaviour? health;
    [Authored] private int hitPoints;

    public override string ActionName => health == null ? "Set Health not configured" : $"SetHealth({health.Object.Name}, {hitPoints})";

    public override bool Perform()
    {
        if (health == null) return true;
        health.initHealth = hitPoints;
        health.SetToMax();
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("_health", health != null);
}
