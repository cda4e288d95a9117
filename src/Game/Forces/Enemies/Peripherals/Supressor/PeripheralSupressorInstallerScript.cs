using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Digs the sniper in when it has found a target, and out again when there has been no target for a while. It only shoots while it is dug
/// in, and only walks while it isn't. If it is interrupted while digging, it returns to its previous state.
/// </summary>
[Requires(typeof(PeripheralSupressorRangeAttackScript))]
[Requires(typeof(PeripheralSupressorAimTargetScript))]
[Requires(typeof(RotationTrackingAnimatedBehaviour))]
[ClipEvents(nameof(installationClipName))]
[ClipEvents(nameof(uninstallationClipName))]
public sealed class PeripheralSupressorInstallerScript : ActionBehaviour, Poolable
{
    [EndAwaited, NameOf("clip")] public string installationClipName = "peripherals_supressor_bury";
    [EndAwaited, NameOf("clip")] public string uninstallationClipName = "peripherals_supressor_out";
    [NameOf("sound")] public string digSoundName = "";

    /// <summary>Used while it walks.</summary>
    public readonly Accumulator findTargetCooldown = new() { total = 0.5f };

    /// <summary>How long it stays dug in and waits for a target.</summary>
    public readonly Accumulator idleCooldown = new() { total = 5 };

    /// <summary>If content doesn't set it, the first one below the unit is used.</summary>
    public SpriteAnimator? animator;

    /// <summary>The hatch in the ground, which is visible while it is dug in.</summary>
    public SceneObject baseAnimator = null!;

    private Clip installationClip = null!, uninstallationClip = null!;
    private PeripheralSupressorRangeAttackScript rangeAttack = null!;
    private PeripheralSupressorAimTargetScript aimScript = null!;
    private RotationTrackingBehaviour gun = null!;
    private NavMovementBehaviour movementBehaviour = null!;
    private IdleBehaviour? idleBehaviour;
    private ApproachAttackTargetActionScript? approachTarget;
    private IAudiable? digSound;
    private bool isLocked;

    public bool IsInstalled { get; private set; }

    public bool IsReady => IsInstalled;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        findTargetCooldown.Increase(Time.Delta);
        if (!IsInstalled)
        {
            if (isActive || rangeAttack.HasTarget() || !findTargetCooldown.IsFull()) return;
            findTargetCooldown.Reset();
            rangeAttack.FindClosestTarget();
            return;
        }
        if (isActive) return;
        idleCooldown.Increase(Time.Delta);
        if (rangeAttack.HasTarget()) idleCooldown.Deplete();
        if (idleCooldown.IsFull() && Exists(actions) && actions.StopRunningAction(this)) Uninstall();
    }

    public override bool Run()
    {
        if (!isActive && !IsInstalled && rangeAttack.HasTarget()) Install();
        return isActive;
    }

    /// <summary>Digs it out, starting in the next step.</summary>
    public void Uninstall()
    {
        if (!IsInstalled || isActive) return;
        isActive = true;
        Dig(uninstallationClip);
    }

    public override void OnStopRunning()
    {
        var isBroken = isActive;
        base.OnStopRunning();
        if (!isBroken) return;
        if (IsInstalled) LookOut();
        else OnUninstalled();
    }

    public void OnPooled()
    {
        isActive = false;
        OnUninstalled();
        findTargetCooldown.Deplete();
        idleCooldown.Deplete();
    }

    protected override void OnCreate()
    {
        if (animator == null) animator = GetInChildren<SpriteAnimator>()!;
        animator.Completed.Add(OnClipCompleted);
        animator.FrameEvent.Add(OnFrameEvent);
        installationClip = SpriteCache.Instance.GetAnimation(installationClipName);
        uninstallationClip = SpriteCache.Instance.GetAnimation(uninstallationClipName);
        rangeAttack = Get<PeripheralSupressorRangeAttackScript>()!;
        aimScript = Get<PeripheralSupressorAimTargetScript>()!;
        gun = Get<RotationTrackingBehaviour>()!;
        movementBehaviour = Get<NavMovementBehaviour>()!;
        idleBehaviour = Get<IdleBehaviour>();
        approachTarget = Get<ApproachAttackTargetActionScript>();
        if (digSoundName.Length > 0) digSound = new AudioHandlerSoundGroup(digSoundName);
        OnUninstalled();
    }

    protected override void OnDestroy()
    {
        if (animator == null) return;
        animator.Completed.Remove(OnClipCompleted);
        animator.FrameEvent.Remove(OnFrameEvent);
    }

    private void Install()
    {
        isActive = true;
        Walk(false);
        animator!.Sprite!.FlipX = rangeAttack.GetTarget()!.GetPosition().X < Transform.Position.X;
        Dig(installationClip);
    }

    private void Dig(Clip clip)
    {
        animator!.PlayFromFrame(clip, 0);
        digSound?.Play(Transform);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!isActive || clip != installationClip && clip != uninstallationClip) return;
        isActive = false;
        StopRunning();
        if (clip == installationClip) OnInstalled();
        else OnUninstalled();
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (isActive && (clip == installationClip || clip == uninstallationClip)) baseAnimator.SetActive(clip == installationClip);
    }

    private void OnInstalled()
    {
        IsInstalled = true;
        idleCooldown.Deplete();
        var found = rangeAttack.GetTarget(); // the attack forgets its target when it is switched on
        Shoot(true);
        rangeAttack.SetTarget(found);
        LookOut();
    }

    private void OnUninstalled()
    {
        IsInstalled = false;
        rangeAttack.LoseTarget();
        Walk(true);
        Shoot(false);
        baseAnimator.SetActive(false);
    }

    /// <summary>Shows the gun over the edge of the hole, facing the same way as the unit.</summary>
    private void LookOut()
    {
        baseAnimator.SetActive(true);
        gun.SetCurrentAngle(animator!.Sprite!.FlipX ? 180 : 0);
    }

    private void Shoot(bool canShoot)
    {
        rangeAttack.Enabled = canShoot;
        aimScript.Enabled = canShoot && aimScript.IsAble;
        var arbiter = Get<ActionsBehaviour>();
        if (arbiter != null) arbiter.ReloadActions();
    }

    private void Walk(bool canWalk)
    {
        if (idleBehaviour != null) idleBehaviour.Enabled = canWalk;
        if (approachTarget != null) approachTarget.Enabled = canWalk;
        if (isLocked != canWalk) return;
        isLocked = !canWalk;
        // If the unit is on its way to the pool, the movement may have released its locks already.
        if (!canWalk || !movementBehaviour.CanMove) movementBehaviour.CanMove = canWalk;
    }
}
