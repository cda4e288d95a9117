using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>A strip of the floor that hurries machines of its side along.</summary>
public class PeripheralSpeedlineScript : Component, IConfigurationReceiver
{
    /// <summary>The strip. The first one below it, if it isn't set.</summary>
    public Collider? speedlineCollider;

    /// <summary>Whose machines it serves.</summary>
    [NameOf("player")] public string team = Players.PLAYER_1;

    /// <summary>In units a frame. It makes nobody faster than that.</summary>
    public float maxSpeed = 4;

    public float speedMultiplier = 2;

    /// <summary>In seconds: a little longer than it takes to look again, so that the push has no gaps.</summary>
    public float speedModifierDuration = Utils.RATE_FIND_TARGETS_TIME + 0.2f;

    /// <summary>The first one below it, if it isn't set.</summary>
    public PeripheralSpeedlineModel? speedlineModel;

    /// <summary>Seen on whom it pushes.</summary>
    public Template? modifierEffectControllerTemplate;

    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private Func<TargetableBehaviour, bool> applySpeed = null!; // both from its creation on
    private World? world;
    private bool unitApplied;

    public void OnConfiguration(Configuration configuration)
    {
        speedMultiplier = configuration.GetFloat("speedMultiplier");
        maxSpeed = configuration.GetFloat("maxSpeed");
    }

    /// <summary>Always false: the search goes on.</summary>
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

    /// <summary>Not all strips of a stage look in the same step.</summary>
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
