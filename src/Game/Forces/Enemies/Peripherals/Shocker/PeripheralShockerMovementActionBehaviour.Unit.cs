using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

// How the rest of the unit behaves while it is below the ground. ExposeUnit reverses everything that is turned off there.
public sealed partial class PeripheralShockerMovementActionBehaviour
{
    private TargetableBehaviour targetable = null!;
    private HealthBarOwnerScript? healthBar;
    private ShadowOwnerBehaviour? shadow;
    private PeripheralUnitScript? peripheralUnit;
    private PeripheralSpawnOnDeathScript? spawnOnDeathScript;
    private MovementSimpleAnimationDelegate? movementSimpleAnimationDelegate;
    private IdleBehaviour? idle;
    private Vector3 defaultLocalPosition;
    private float captureWeight;
    private bool leavesBody;
    private bool isHeld; // true while it isn't allowed to move

    private void FindParts()
    {
        movement = Get<NavMovementBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        healthBar = Get<HealthBarOwnerScript>();
        shadow = Get<ShadowOwnerBehaviour>();
        peripheralUnit = Get<PeripheralUnitScript>();
        spawnOnDeathScript = Get<PeripheralSpawnOnDeathScript>();
        movementSimpleAnimationDelegate = Get<MovementSimpleAnimationDelegate>();
        idle = Get<IdleBehaviour>();
        defaultLocalPosition = animator.Transform.LocalPosition;
    }

    private void GoUnderground()
    {
        isHidden = true;
        isIdle = false;
        targetable.CanBeTarget = false;
        targetable.health!.Invulnerable = true;
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
        targetable.CanReceiveModifier = false;
        captureWeight = targetable.captureWeight;
        targetable.SetCaptureWeight(0);
        if (spawnOnDeathScript != null) (leavesBody, spawnOnDeathScript.spawnEnabled) = (spawnOnDeathScript.spawnEnabled, false);
        ShowMarks(false);
        if (isHeld) movement.CanMove = true;
        isHeld = false;
    }

    private void ExposeUnit()
    {
        targetable.CanBeTarget = true;
        targetable.health!.Invulnerable = false;
        targetable.CanReceiveModifier = true;
        targetable.SetCaptureWeight(captureWeight);
        if (spawnOnDeathScript != null) spawnOnDeathScript.spawnEnabled = leavesBody;
        ShowMarks(true);
    }

    private void HoldUnit()
    {
        if (!isHeld) movement.CanMove = false;
        isHeld = true;
    }

    private void ShowMarks(bool shown)
    {
        if (healthBar != null) healthBar.Enabled = shown;
        if (shadow != null) shadow.Enabled = shown;
    }

    private void ShowAboveGround()
    {
        SetClips(idleAnimationName);
        SetModelVisible(true);
        animator.Transform.LocalPosition = defaultLocalPosition;
        ShowElectricity(true);
    }

    private void ShowElectricity(bool shown)
    {
        var effect = peripheralUnit == null ? null : peripheralUnit.GetMovementEffect();
        if (effect != null) effect.Object.SetActive(shown);
    }

    /// <summary>Standing and walking use the same clip, both above and below the ground.</summary>
    private void SetClips(string clip)
    {
        if (idle != null) idle.Configure(clip, animator);
        if (movementSimpleAnimationDelegate != null) movementSimpleAnimationDelegate.Configure(clip, animator);
    }
}
