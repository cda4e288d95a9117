using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>
/// Lives in the water. It bubbles when a unit is near and rises when one is in reach. Then it shoots for some seconds and sinks again. It
/// can only be shot while it is up. Killing it only makes it sink, and it comes back unharmed.
/// </summary>
[Requires(typeof(PeripheralTentacleRangeAttack))]
public sealed partial class PeripheralTentacleMonsterController : Component
{
    public PeripheralTentacleMonsterModel model = null!;

    /// <summary>If true, it stays below until a script activates it.</summary>
    public bool startDeactivated;

    private readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    [Setting("minBubblesTime?")] private readonly Accumulator alertCooldown = new() { total = 1 };
    [Setting("minBubblesTime?")] private readonly Accumulator minAlertDuration = new() { total = 1 };
    [Setting("attackDuration?")] private readonly Accumulator attackDuration = new() { total = 5 };
    [Setting("minHiddenTime?")] private readonly Accumulator minHiddenTime = new() { total = 2 };
    [Setting("detectionRange?", Into = "maxRange")] private readonly Foundation.Range detectionRange = new() { maxRange = 250 };

    private TargetableBehaviour targetable = null!;
    private HealthBehaviour health = null!;
    private RangeAttackBehaviour rangeAttack = null!;
    private ReloadAttackBehaviour? reloadAttack;
    private HealthBarOwnerScript? healthBarOwner;
    private IAchievement? achievement;
    private Action enterHidden = null!, enterAlert = null!, enterAttacking = null!;
    private State state;
    private bool isActive = true, playingTransition;

    public enum State
    {
        Hidden = 0,
        Alert = 1,
        Attacking = 2,
    }

    /// <summary>True while it watches for units.</summary>
    public bool IsActive => isActive;

    public State CurrentState => state;

    public void Activate() => isActive = true;

    /// <summary>Finishes what it is doing, and then stays below.</summary>
    public void Deactivate()
    {
        isActive = false;
        if (state != State.Hidden) Hide();
    }

    /// <summary>In seconds. This also changes an attack that has already begun.</summary>
    public void SetAttackDuration(float time) => attackDuration.total = time;

    public void Show()
    {
        if (state == State.Attacking || playingTransition) return;
        SetPlayingTransition();
        model.ShowTentacle(enterAttacking);
    }

    public void Hide()
    {
        if (state == State.Attacking) HideTentacle();
        else HideAlert();
    }

    public void ShowAlert()
    {
        alertCooldown.Deplete();
        if (state == State.Alert || playingTransition) return;
        minAlertDuration.Deplete();
        SetPlayingTransition();
        model.ShowAlert(enterAlert);
    }

    public void HideAlert()
    {
        if (state == State.Hidden || playingTransition) return;
        SetPlayingTransition();
        model.HideAlert(enterHidden);
    }

    public void HideTentacle()
    {
        if (state == State.Hidden || playingTransition) return;
        SetPlayingTransition();
        model.HideTentacle(enterHidden);
    }

    protected override void OnCreate()
    {
        targetable = GetInChildren<TargetableBehaviour>()!;
        health = targetable.Get<HealthBehaviour>()!;
        health.EventDeath.Add(OnDeath);
        rangeAttack = Get<RangeAttackBehaviour>()!;
        reloadAttack = Get<ReloadAttackBehaviour>();
        healthBarOwner = Get<HealthBarOwnerScript>();
        (enterHidden, enterAlert, enterAttacking) = (EnterHidden, EnterAlert, EnterAttacking);
        EnterHidden();
        model.PlayHidden();
        if (GameManager.GetInstance() is { Exists: true } game)
            achievement = game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_13_TENTACLES);
    }

    protected override void OnStart()
    {
        if (startDeactivated) Deactivate();
    }

    protected override void OnPhysicsStep()
    {
        if (state == State.Alert)
        {
            alertCooldown.Increase(Time.Delta);
            minAlertDuration.Increase(Time.Delta);
        }
        else if (state == State.Attacking) attackDuration.Increase(Time.Delta);
    }

    protected override void OnFrame()
    {
        if (playingTransition) return;
        if (state == State.Hidden)
        {
            minHiddenTime.Increase(Time.Delta);
            if (!minHiddenTime.IsFull()) return;
        }
        if (isActive && state != State.Attacking && Watch()) return;
        if (state == State.Attacking && attackDuration.IsFull()) Hide();
        else if (state == State.Alert && alertCooldown.IsFull() && minAlertDuration.IsFull()) Hide();
    }

    /// <summary>True if there is a unit. It then looks again in the next frame, otherwise after half a second.</summary>
    private bool Watch()
    {
        findTargetCooldown.Increase(Time.Delta);
        if (!findTargetCooldown.IsFull()) return false;
        if (rangeAttack.HasTarget() || Finds(rangeAttack.GetRange()))
        {
            if (state == State.Alert && minAlertDuration.IsFull()) Show();
            else ShowAlert();
            return true;
        }
        if (Finds(detectionRange))
        {
            ShowAlert();
            return true;
        }
        findTargetCooldown.Reset();
        return false;
    }

    // Searches directly, because the attack finds no targets while it isn't allowed to shoot.
    private bool Finds(Foundation.Range range) =>
        rangeAttack.TargetSearcher.FindTarget(rangeAttack.TargetSearcherParams, range, rangeAttack.GetRangeCenter()) != null;

    private void EnterHidden()
    {
        state = State.Hidden;
        minHiddenTime.Deplete();
        targetable.Enabled = false;
        if (healthBarOwner != null) healthBarOwner.Enabled = false; // other units need the health bar more
        SetFighting(false);
        rangeAttack.LoseTarget(); // the unit it killed, or the one that killed it, must not make it rise again
        playingTransition = false;
    }

    private void EnterAlert()
    {
        state = State.Alert;
        alertCooldown.Deplete();
        SetFighting(false);
        playingTransition = false;
    }

    private void EnterAttacking()
    {
        state = State.Attacking;
        attackDuration.Deplete();
        targetable.Enabled = true;
        SetFighting(true);
        health.SetToMax();
        health.LifebarVisible = true;
        if (healthBarOwner != null) healthBarOwner.Enabled = true;
        if (reloadAttack != null)
        {
            reloadAttack.reloadTime.Deplete();
            rangeAttack.remainingBullets = 0;
        }
        playingTransition = false;
    }

    private void SetFighting(bool fighting)
    {
        targetable.CanAttack = fighting;
        targetable.CanBeTarget = fighting;
        health.Invulnerable = !fighting;
    }

    private void SetPlayingTransition()
    {
        playingTransition = true;
        targetable.CanAttack = false;
        health.LifebarVisible = false;
    }

    private void OnDeath(HealthBehaviour dead)
    {
        var isSinking = state == State.Attacking && playingTransition;
        if (!isSinking)
        {
            playingTransition = false;
            Hide();
        }
        achievement?.CountDeath(dead);
    }
}
