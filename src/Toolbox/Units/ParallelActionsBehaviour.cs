using Quellmarch.Combat;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>While this action runs, groups of actions on child objects run in parallel: for example, a tank that drives and fires two guns.</summary>
public class ParallelActionsBehaviour : ActionBehaviour, Stuneable, Poolable, HeroEvents
{
    public List<ActionsBehaviour> parallelActions = [];

    /// <summary>Whether the unit rejects all modifiers.</summary>
    [Authored] private bool controlModifiers = true;

    private ModifiersBehaviour? modifiers;
    private bool wasRecalled;

    protected virtual bool AcceptsModifiers => false;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override bool Run()
    {
        if (isActive) return true;
        foreach (var set in parallelActions) set.Object.SetActive(true);
        isActive = true;
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        DisableParallelActions();
    }

    public void Stun()
    {
        foreach (var set in parallelActions)
            set.Get<IdleBehaviour>()?.PlayIdleAnimation();
    }

    public void RemoveStun() { }

    public void OnHeroDeploy() { }

    public void OnHeroDeployCompleted()
    {
        if (!wasRecalled) return;
        wasRecalled = false;
        if (modifiers != null && !AcceptsModifiers) modifiers.CanReceiveModifier = true;
    }

    public void OnHeroRecall()
    {
        ClearModifiers();
        wasRecalled = true;
    }

    public void OnSpawned() => DisableParallelActions();

    protected override void OnCreate()
    {
        if (!controlModifiers) return;
        modifiers = Get<ModifiersBehaviour>();
        ClearModifiers();
    }

    private void ClearModifiers()
    {
        if (modifiers == null) return;
        if (!AcceptsModifiers) modifiers.CanReceiveModifier = false;
        modifiers.RemoveAllModifiers();
    }

    private void DisableParallelActions()
    {
        foreach (var set in parallelActions)
        {
            set.StopRunningAction(null);
            set.Object.SetActive(false);
        }
    }
}

/// <summary>For towers dropped onto the battlefield, which accept modifiers like any other tower.</summary>
public sealed class PowerTowerParallelActionsBehaviour : ParallelActionsBehaviour
{
    protected override bool AcceptsModifiers => true;
}
