/*
 * Reserves remains, walks to them, plays a start clip, waits out the rebuild time and plays an end
 * clip. RunPassive searches, marks the remains as Targeted and sets isActive, then Run moves the
 * phases forward from Walking to Ending. The Targeted state is the reservation, so stopping,
 * disabling and switching targets all pass through ReleaseTarget, which gives it back unless the
 * state has changed since. The remains respawn at the end of Repairing, and Ending only plays out
 * the clip.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Goes to the remains of its own side's buildings and rebuilds them. If it is interrupted, others can take over.</summary>
public sealed class PeripheralSystemMonitorBuildSpawnerBehaviour : ActionBehaviour, IConfigurationReceiver
{
    private enum Phase
    {
        Walking,
        Starting,
        Repairing,
        Ending,
    }

    /// <summary>The owner of the buildings.</summary>
    [NameOf("player")] public string team = Players.PLAYER_1;

    /// <summary>Shown on the remains. It needs a <see cref="ModifierEffectsControllerBaseScript"/>.</summary>
    public Template? repairTargetEffectTemplate;

    [NameOf("clip")] public string repairStartAnimationName = "peripherals_system_monitor_repair_start";
    [NameOf("clip")] public string repairLoopAnimationName = "peripherals_system_monitor_repair";
    [NameOf("clip")] public string repairEndAnimationName = "peripherals_system_monitor_repair_end";

    private readonly Accumulator findTargetCooldown = new() { total = 2 };
    private readonly Accumulator revivingCooldown = new() { total = 4 };
    private readonly Accumulator clipTime = new();
    private SpriteAnimator animator = null!;
    private HealthBehaviour? health;
    private NavMovementBehaviour? movement;
    private PeripheralStructureRemainsManagerScript? manager;
    private PeripheralStructureRemainsScript? target;
    private ModifierEffectsControllerBaseScript? repairTargetEffect;
    private Phase phase;
    private bool isSent; // true once it is on its way to the target
    private float searchRange = 300; // 0 if it can't rebuild
    private float minDistanceToRevive = 40;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    /// <summary>Looks for remains. While it is on its way, it also checks for closer ones.</summary>
    public override void RunPassive()
    {
        if (searchRange <= 0 || movement == null || health == null || !health.IsAlive()) return;
        // A more important action started in the same step, so this one never ran.
        if (isActive && Exists(actions) && actions.HasActionRunning() && !IsRunning()) StopRunning();
        findTargetCooldown.Increase(Time.Delta);
        // The && binds first: this returns if the cooldown isn't full, or if the unit is active
        // and past Walking. A search that finds nothing leaves the cooldown full, so it is
        // repeated in the next step.
        if (!findTargetCooldown.IsFull() || isActive && phase != Phase.Walking) return;
        var registry = FindManager();
        var found = registry == null ? null : registry.FindClosestRemainInRange(Transform.Position.ToVector2(), searchRange);
        // An equal distance also returns, so finding the current target again doesn't release and
        // reserve it anew. A target 100 away gives way to remains at 90, but not to others at 100.
        if (found == null || target != null && DistanceTo(found) >= DistanceTo(target)) return;
        // If this unit is busy with something else, it must not reserve the remains.
        if (!isActive && Exists(actions) && !actions.StopRunningAction(this)) return;
        // Gives back the old target before the new one is stored, because ReleaseTarget works on
        // the target field and clears it.
        ReleaseTarget();
        found.ChangeState(RemainState.Targeted);
        findTargetCooldown.Reset();
        (target, phase, isSent, isActive) = (found, Phase.Walking, false, true);
    }

    public override bool Run()
    {
        if (!isActive) return false;
        // Ending is exempt because Rebuild has already let go of the target and set it to null. In
        // the earlier phases, remains that are gone or no longer Targeted end the action.
        if (phase != Phase.Ending && (target == null || target.State != RemainState.Targeted))
        {
            StopRunning();
            return false;
        }
        switch (phase)
        {
            case Phase.Walking:
                Approach();
                break;
            case Phase.Starting when HasClipEnded():
                BeginRepair();
                break;
            case Phase.Repairing:
                revivingCooldown.Increase(Time.Delta);
                if (revivingCooldown.IsFull()) Rebuild();
                break;
            case Phase.Ending when HasClipEnded():
                StopRunning();
                break;
        }
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (IsRunning()) movement!.StandStill(); // otherwise a different action controls the movement
        LetGo();
        // Lets the next RunPassive search without a wait.
        findTargetCooldown.Fill();
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration("revive", null) is not { } block) return;
        // RunPassive doesn't search while this is 0. It is read last, so if reading one of the
        // values throws, rebuilding stays off.
        searchRange = 0;
        revivingCooldown.total = block.GetFloat("time");
        minDistanceToRevive = block.GetFloat("minDistanceToTarget", minDistanceToRevive);
        searchRange = block.GetFloat("searchRange");
    }

    protected override void OnCreate()
    {
        animator = GetInChildren<SpriteAnimator>()!;
        health = Get<HealthBehaviour>();
        movement = Get<NavMovementBehaviour>();
    }

    protected override void OnEnable() => findTargetCooldown.Fill();

    protected override void OnDisable()
    {
        // Frees the remains for others if the unit is disabled on its way or during the repair.
        LetGo();
        manager = null;
    }

    /// <summary>
    /// Keeps only a successful lookup. If the world, the player or the component is missing, it
    /// returns null and tries again at the next search.
    /// </summary>
    private PeripheralStructureRemainsManagerScript? FindManager()
    {
        if (manager != null) return manager;
        var world = UniqueGameObjects.GetWorld();
        var player = world == null ? null : world.GetPlayerController(team);
        return manager = player == null ? null : player.Get<PeripheralStructureRemainsManagerScript>();
    }

    private float DistanceTo(PeripheralStructureRemainsScript remains) =>
        Vector2.Distance(remains.Transform.Position.ToVector2(), Transform.Position.ToVector2());

    private void Approach()
    {
        if (DistanceTo(target!) <= minDistanceToRevive)
        {
            movement!.StandStill();
            animator.Sprite!.FlipX = target!.Transform.Position.X < Transform.Position.X;
            phase = Phase.Starting;
            Play(repairStartAnimationName);
            return;
        }
        // Asks again in each step until the destination is accepted. RunPassive clears isSent when
        // the target changes, so a new target gets its own destination.
        if (!isSent) isSent = movement!.SetDestination(target!.Transform.Position.ToVector2());
        // A failed Move only counts as a dead end if the unit is able to move. One that can't move
        // for now stays in Walking and waits.
        if (movement!.Move() || !movement.CanMove) return;
        // There is no way to get there, so it continues to fight before it tries again.
        StopRunning();
        // Must come after StopRunning, since OnStopRunning fills the cooldown and would undo this
        // wait.
        findTargetCooldown.Reset();
    }

    private void BeginRepair()
    {
        phase = Phase.Repairing;
        // An earlier repair that was interrupted leaves no progress behind: the full time is
        // needed again.
        revivingCooldown.Deplete();
        Play(repairLoopAnimationName);
        // Without a template or a spawned object, only the effect is lost. The phase and the clip
        // are already set, so the repair goes on.
        var effect = repairTargetEffectTemplate == null ? null : PoolManager.Spawn(repairTargetEffectTemplate);
        if (effect == null) return;
        repairTargetEffect = effect.Get<ModifierEffectsControllerBaseScript>();
        if (repairTargetEffect != null) repairTargetEffect.CreateEffects(target!.Transform);
    }

    private void Rebuild()
    {
        // Must come before LetGo, which clears the target and would put remains that are still
        // Targeted back to Active.
        target!.StartRespawning();
        LetGo();
        phase = Phase.Ending;
        Play(repairEndAnimationName);
    }

    private void LetGo()
    {
        if (repairTargetEffect != null) repairTargetEffect.Remove();
        repairTargetEffect = null;
        ReleaseTarget();
    }

    /// <summary>Remains that are already being rebuilt, or are gone, don't change.</summary>
    private void ReleaseTarget()
    {
        if (target != null && target.State == RemainState.Targeted) target.ChangeState(RemainState.Active);
        target = null;
    }

    private void Play(string clipName)
    {
        var clip = SpriteCache.Instance.GetAnimation(clipName);
        animator.PlayFromFrame(clip, 0);
        // The end of a clip is measured by its duration and not by an animator event, so a phase
        // can end even if something else changes the animation.
        clipTime.total = clip.Duration;
        clipTime.Deplete();
    }

    private bool HasClipEnded()
    {
        // Also advances the clock, so it may be called only once per step. Run does this in its
        // case guards, which are evaluated only for the matching phase.
        clipTime.Increase(Time.Delta);
        return clipTime.IsFull();
    }
}
