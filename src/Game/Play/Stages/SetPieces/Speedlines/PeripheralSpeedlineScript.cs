using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>A strip of the floor that speeds up machines of its own side.</summary>
public sealed partial class PeripheralSpeedlineScript : Component
{
    /// <summary>The strip's area. If it isn't set, the first collider below this object.</summary>
    public Collider? speedlineCollider;

    /// <summary>The owner of the machines that it helps.</summary>
    [NameOf("player")] public string team = Players.PLAYER_1;

    /// <summary>In units a frame. It doesn't make anyone faster than this.</summary>
    [Setting("maxSpeed")] public float maxSpeed = 4;

    [Setting("speedMultiplier")] public float speedMultiplier = 2;

    /// <summary>In seconds. It is slightly longer than the time between two searches, so that the push has no gaps.</summary>
    public float speedModifierDuration = Utils.RATE_FIND_TARGETS_TIME + 0.2f;

    /// <summary>If it isn't set, the first one below this object.</summary>
    public PeripheralSpeedlineModel? speedlineModel;

    /// <summary>Shown on the units that it pushes.</summary>
    public Template? modifierEffectControllerTemplate;

    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private Func<TargetableBehaviour, bool> applySpeed = null!;
    private World? world;
    private bool unitApplied;

    /// <summary>Always returns false, so that the search continues.</summary>
    public bool ApplySpeed(TargetableBehaviour target)
    {
        if (target.health == null || target.CachedUnitScript is not PeripheralUnitScript machine || !machine.CanUseSpeedlines()) return false;
        var movement = target.Get<MovementBehaviour>();
        if (movement == null || !speedlineCollider!.Contains(target.GetPosition())) return false;
        PeripheralSpeedlineSpeedModifier.Apply(
            modifierEffectControllerTemplate, target, speedMultiplier, maxSpeed, movement, speedModifierDuration, machine.GetMovementEffect());
        unitApplied = true;
        return false;
    }

    protected override void OnCreate()
    {
        world = UniqueGameObjects.GetWorld();
        applySpeed = ApplySpeed;
        if (speedlineCollider == null) speedlineCollider = GetInChildren<Collider>(includeInactive: true);
        if (speedlineModel == null) speedlineModel = GetInChildren<PeripheralSpeedlineModel>(includeInactive: true);
    }

    /// <summary>The strips of a stage take turns, so that they don't all search in the same step.</summary>
    protected override void OnStart() => findTargetsCooldown.Randomize();

    protected override void OnPhysicsStep()
    {
        findTargetsCooldown.Increase(Time.Delta);
        if (!findTargetsCooldown.IsFull() || world == null || speedlineCollider == null) return;
        findTargetsCooldown.Reset();
        unitApplied = false;
        var strip = speedlineCollider.Bounds;
        world.GetQuadTree(team).ProcessItems(new Bounds(new Vector3(strip.Center, 0), new Vector3(strip.Size, 0)), applySpeed);
        if (speedlineModel == null) return;
        if (unitApplied) speedlineModel.SpeedlineTouched();
        else speedlineModel.NoUnitsInSpeedline();
    }
}
