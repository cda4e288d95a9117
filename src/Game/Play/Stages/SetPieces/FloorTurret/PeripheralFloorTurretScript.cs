using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// A turret in the floor. It rises when someone comes near and sinks when no one is left. In the floor, it can't be hurt. This action runs
/// while the turret rises, sinks or waits in the floor. In between, the attack runs.
/// </summary>
[Requires(typeof(PeripheralFloorTurretRangeAttackBehaviour))]
public sealed partial class PeripheralFloorTurretScript : ActionBehaviour, Poolable, RangeProvider
{
    /// <summary>The upper layer has the color of the side that has turned it off.</summary>
    public Sprite2dSpriteAnimatorByLayers animator = null!;

    [NameOf("clip"), EndAwaited] public string openingClipName = "peripheral_structures_floor_turret_opening";
    [NameOf("clip"), EndAwaited] public string closingClipName = "peripheral_structures_floor_turret_closing";
    [NameOf("clip")] public string openClipName = "peripheral_structures_floor_turret_open";
    [NameOf("clip")] public string closedClipName = "peripheral_structures_floor_turret_closed";

    private readonly Accumulator closeCooldown = new() { total = 1.5f };
    private TargetableBehaviour targetable = null!;
    private PeripheralFloorTurretRangeAttackBehaviour rangeAttack = null!;
    private LayerBehaviour layerBehaviour = null!;
    private TurretState state = TurretState.Closed;
    private bool tryingToClose, isSealed;
    private bool activated = true; // if false, it stays in the floor

    public enum TurretState
    {
        Opening = 0,
        Open = 1,
        Closing = 2,
        Closed = 3,
    }

    public bool IsOpen => state == TurretState.Open;

    public bool IsClosed => state == TurretState.Closed;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public float GetEffectiveRange() => rangeAttack.GetRange().maxRange;

    public Vector2 GetPosition() => targetable.GetPosition();

    public override void RunPassive() => closeCooldown.Increase(Time.Delta);

    public override bool Run()
    {
        if (state == TurretState.Closed && activated && rangeAttack.HasValidTargets()) Open();
        else if (state == TurretState.Open) CloseWhenAlone();
        return isActive;
    }

    /// <summary>If a stun or something else interrupts the turret while it is rising or sinking, it continues afterward.</summary>
    public override void OnStopRunning() => isActive = state != TurretState.Open;

    public void Open()
    {
        if (state != TurretState.Closed) return;
        state = TurretState.Opening;
        isActive = true;
        Play(openingClipName);
        layerBehaviour.SetLayer(Layer.LayerName.Entities);
        targetable.health!.LifebarVisible = true;
    }

    public void Close()
    {
        if (state != TurretState.Open) return;
        state = TurretState.Closing;
        isActive = true;
        tryingToClose = false;
        targetable.health!.LifebarVisible = false;
        SetFighting(false);
        Play(closingClipName);
    }

    public void OnSpawned() => Play(closedClipName); // the previous life may have ended with the turret raised

    public void OnPooled()
    {
        Work.Cancel(fade);
        fadesToActivated = null;
        closeCooldown.Reset();
        (activated, tryingToClose) = (true, false);
        LieBelow();
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        rangeAttack = Get<PeripheralFloorTurretRangeAttackBehaviour>()!;
        layerBehaviour = Get<LayerBehaviour>()!;
        closeCooldown.current = Rng.Range(0, closeCooldown.total); // so that the turrets of a row don't all sink at the same time
        animator.Completed.Add(HandleClipCompleted);
        Play(closedClipName);
        animator.SetLayerActive(OverlayLayer, false);
    }

    protected override void OnStart() => LieBelow();

    private void CloseWhenAlone()
    {
        if (rangeAttack.HasValidTargets())
        {
            tryingToClose = false;
            closeCooldown.Reset();
        }
        else if (!tryingToClose)
        {
            tryingToClose = true;
            closeCooldown.Reset();
        }
        else if (closeCooldown.IsFull()) Close();
    }

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == openingClipName && state == TurretState.Opening)
        {
            state = TurretState.Open;
            Play(openClipName);
            Seal(false);
            SetFighting(!IsFading);
            StopRunning();
        }
        else if (clip.Name == closingClipName && state == TurretState.Closing)
        {
            LieBelow();
            Play(closedClipName);
        }
    }

    private void LieBelow()
    {
        state = TurretState.Closed;
        isActive = true;
        SetFighting(false);
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
        Seal(true);
        layerBehaviour.SetLayer(Layer.LayerName.Decals);
    }

    private void SetFighting(bool fighting)
    {
        targetable.CanAttack = fighting;
        targetable.CanBeTarget = fighting;
    }

    /// <summary>CanReceiveModifier is counted, so it is only set when the state changes.</summary>
    private void Seal(bool seal)
    {
        if (seal == isSealed) return;
        isSealed = seal;
        targetable.CanReceiveModifier = !seal;
    }

    private void Play(string name) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(name), 0);
}
