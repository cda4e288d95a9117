using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Shows the boss as a figure. The events in his animations say when a bomb is released or a hand lands.</summary>
public sealed class FellwrightBossModelViewImpl : Component, FellwrightBossModelView
{
    [MoveOf(nameof(animator), Loops = true)] public const string HiddenStateName = "Hidden";

    private const float ChargeStep = 0.1f;
    private const int PhysicsSteps = 3; // in the same time

    [MoveOf(nameof(animator))] public string hidingAnimationStateName = "Hide";
    [MoveOf(nameof(animator))] public string hidingAndDeactivateAnimationStateName = "HideAndDeactivate";
    [MoveOf(nameof(animator))] public string showingAnimationStateName = "Show";
    [MoveOf(nameof(animator), Tells = ["bomb_spawn"])] public string firingBombAnimationStateName = "FireBomb";
    [MoveOf(nameof(animator), Tells = ["hidden_bomb_spawn"])] public string firingBombHiddenAnimationStateName = "FellwrightBossHiddenShot";
    [MoveOf(nameof(animator), Tells = ["left_hand_attack"])] public string leftHandStompAnimationStateName = "LeftHandAttackStomp";
    [MoveOf(nameof(animator))] public string leftHandChargeAnimationStateName = "LeftHandAttackCharge";
    [MoveOf(nameof(animator), Tells = ["right_hand_attack"])] public string rightHandStompAnimationStateName = "RightHandAttackStomp";
    [MoveOf(nameof(animator))] public string rightHandChargeAnimationStateName = "RigthHandAttackCharge";
    [MoveOf(nameof(animator))] public string blastChargeAnimationStateName = "BlastCharge";
    [MoveOf(nameof(animator), Tells = ["blast_attack"])] public string blastAttackAnimationStateName = "BlastAttack";
    [MoveOf(nameof(animator))] public string deathAnimationStateName = "Death";

    // The figure, and positions on it.
    public AnimationController animator = null!;
    public FellwrightBossModelHelper modelHelper = null!;
    public Transform bombReference = null!;
    public Transform bombWhileHiddenReference = null!;
    public Transform blastReference = null!;
    public Transform particlePositionReference = null!;

    public Template? rocksExplosionTemplate;
    public Vector3 rocksExplosionPositionOffset;

    /// <summary>Obstacles that keep units out. He needs less room while he is below the ground.</summary>
    public SceneObject hiddenNavObstacles = null!;
    public SceneObject visibleNavObstacles = null!;

    private FellwrightBossCrystalExplosionScript? normalExplosion;

    private bool performingAction, hidden, dying, showAnimationCompleted;
    private float remainingChargingTime;
    private Action<Vector3>? fireBombCallback, blastAttackCallback;
    private Action? leftHandDamageAttackCallback, rigthHandDamageAttackCallback, stompChargedCallback;
    private int handRoutine, blastRoutine;

    public void SetHidden()
    {
        Object.SetActive(true);
        hidden = true;
        animator.PlayAnimation(HiddenStateName);
    }

    public void Show()
    {
        hidden = showAnimationCompleted = false;
        Perform(showingAnimationStateName);
        SetObstacles();
    }

    public void Hide() => Hide(hidingAnimationStateName);

    public void HideAndDeactivate() => Hide(hidingAndDeactivateAnimationStateName);

    public void FireBomb(Action<Vector3> callback)
    {
        fireBombCallback = callback;
        Perform(hidden ? firingBombHiddenAnimationStateName : firingBombAnimationStateName);
    }

    public void LeftHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged)
    {
        leftHandDamageAttackCallback = Required(onDamage);
        Raise(leftHandChargeAnimationStateName, leftHandStompAnimationStateName, chargeTime, onStompCharged);
    }

    public void RightHandStompAttack(float chargeTime, Action onDamage, Action? onStompCharged)
    {
        rigthHandDamageAttackCallback = Required(onDamage);
        Raise(rightHandChargeAnimationStateName, rightHandStompAnimationStateName, chargeTime, onStompCharged);
    }

    public void BlastAttack(float chargeTime, Action<Vector3> callback)
    {
        blastAttackCallback = callback;
        Perform(blastChargeAnimationStateName);
        remainingChargingTime = chargeTime;
        blastRoutine = Work.Start(this, Charge());
    }

    public void ChangeBlastRemainingChargingTime(float newTime) => remainingChargingTime = Math.Min(remainingChargingTime, newTime);

    public bool IsPerformingAction() => performingAction;

    public bool IsVisible() => !hidden && showAnimationCompleted;

    public void Death()
    {
        StopCurrentAttack();
        dying = true;
        animator.PlayAnimation(deathAnimationStateName);
    }

    /// <summary>The interrupted attack must not finish later, when he is up again.</summary>
    public void StopCurrentAttack()
    {
        if (Work.IsRunning(handRoutine) || Work.IsRunning(blastRoutine)) performingAction = false;
        Work.Cancel(handRoutine);
        Work.Cancel(blastRoutine);
        stompChargedCallback = leftHandDamageAttackCallback = rigthHandDamageAttackCallback = null;
        blastAttackCallback = fireBombCallback = null;
    }

    public void SetLocation(int location) => modelHelper.SetLocation(location);

    protected override void OnCreate()
    {
        animator.EventAnimation.Add(OnAnimationEvent);
        animator.EventAnimationCompleted.Add(OnAnimationCompleted);
        var rocks = rocksExplosionTemplate == null ? null : PoolManager.Spawn(rocksExplosionTemplate);
        if (rocks != null) normalExplosion = rocks.Get<FellwrightBossCrystalExplosionScript>();
        SetObstacles();
    }

    protected override void OnDestroy()
    {
        animator.EventAnimation.Remove(OnAnimationEvent);
        animator.EventAnimationCompleted.Remove(OnAnimationCompleted);
    }

    private static Action Required(Action? callback) => callback ?? throw new ArgumentException("callback shoulndt be null");

    private void Hide(string move)
    {
        if (hidden) return;
        hidden = true;
        showAnimationCompleted = false;
        Perform(move);
        SetObstacles();
    }

    private void Perform(string move)
    {
        performingAction = true;
        animator.PlayAnimation(move);
    }

    private void SetObstacles()
    {
        hiddenNavObstacles.SetActive(hidden);
        visibleNavObstacles.SetActive(!hidden);
    }

    private void Raise(string charge, string stomp, float chargeTime, Action? onStompCharged)
    {
        stompChargedCallback = onStompCharged;
        Perform(charge);
        handRoutine = Work.Start(this, Strike(stomp, chargeTime));
    }

    private IEnumerator<Wait> Strike(string stomp, float chargeTime)
    {
        yield return Wait.Seconds(chargeTime);
        handRoutine = 0;
        animator.PlayAnimation(stomp);
        Tell(ref stompChargedCallback);
    }

    /// <summary>Counts physics steps: a wait for seconds ends with a frame, so it takes longer on some displays.</summary>
    private IEnumerator<Wait> Charge()
    {
        while (remainingChargingTime > 0)
        {
            remainingChargingTime -= ChargeStep;
            for (var step = 0; step < PhysicsSteps; step++) yield return Wait.Physics;
        }
        blastRoutine = 0;
        if (!hidden && !dying) animator.PlayAnimation(blastAttackAnimationStateName);
    }

    private void OnAnimationCompleted(AnimationController controller, string move)
    {
        if (move == showingAnimationStateName) showAnimationCompleted = true;
        // A raised hand or a charging blast continues after its first animation.
        if (move != leftHandChargeAnimationStateName && move != rightHandChargeAnimationStateName && move != blastChargeAnimationStateName)
            performingAction = false;
    }

    private void OnAnimationEvent(string move, string text)
    {
        if (dying) return;
        switch (text)
        {
            case "bomb_spawn": Tell(ref fireBombCallback, bombReference); break;
            case "hidden_bomb_spawn": Tell(ref fireBombCallback, bombWhileHiddenReference); break;
            case "blast_attack": Tell(ref blastAttackCallback, blastReference); break;
            case "left_hand_attack": Tell(ref leftHandDamageAttackCallback); break;
            case "right_hand_attack": Tell(ref rigthHandDamageAttackCallback); break;
            case "spawn_particles": BurstOut(); break;
        }
    }

    private void BurstOut()
    {
        if (normalExplosion == null) return;
        normalExplosion.Transform.Place(particlePositionReference.Position + rocksExplosionPositionOffset);
        normalExplosion.Explode();
    }

    // The callback is cleared first, because it can start the next attack immediately.
    private static void Tell(ref Action? callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke();
    }

    /// <summary>Passes a point on the ground and the height above it.</summary>
    private void Tell(ref Action<Vector3>? callback, Transform reference)
    {
        var told = callback;
        callback = null;
        Vector3 place = Transform.Position, point = reference.LocalPosition;
        told?.Invoke(new Vector3(place.X + point.X, place.Y + point.Y - point.Z, point.Y));
    }
}
