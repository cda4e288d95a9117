using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

public struct RelocateModifierConfiguration
{
    public Template? modifierEffectControllerTemplate;
    public float duration;
    public Vector2 direction;
    /// <summary>The total distance for a small unit.</summary>
    public float distance;
    public bool checkPhysics2d;
    public bool checkNavMesh;
}

/// <summary>Pushes a unit until something blocks it. Bigger units don't move as far.</summary>
public sealed class RelocateModifier : BaseTickModifier
{
    private const float MOVEMENT_TICK = 0.06f;

    private RelocateModifierConfiguration configuration;
    private float distancePerTick;
    private NavMovement? navMovement;
    private float unitSizeMultiplier = 1;

    public RelocateModifier() => _tickTime = MOVEMENT_TICK;

    public void Configure(RelocateModifierConfiguration configuration)
    {
        Configure(configuration.modifierEffectControllerTemplate, configuration.duration);
        this.configuration = configuration;
        if (configuration.duration > 0) distancePerTick = configuration.distance / configuration.duration * MOVEMENT_TICK;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        navMovement = modifiers.Get<NavMovement>();
        var targetable = modifiers.Get<TargetableBehaviour>();
        unitSizeMultiplier = targetable == null ? 1 : Utils.GetUnitSizeRelocateMultiplier(targetable.unitSize);
    }

    public override bool OnTick() =>
        navMovement != null
        && !navMovement.Relocate(configuration.direction, unitSizeMultiplier * distancePerTick, configuration.checkPhysics2d, configuration.checkNavMesh);

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        navMovement = null;
        base.OnRemoved(modifiers);
    }
}
