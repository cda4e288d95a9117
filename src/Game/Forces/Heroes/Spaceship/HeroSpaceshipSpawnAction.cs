using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>The pilot boards his ship. Until he is inside, it can't be hurt, targeted or given orders.</summary>
public partial class HeroSpaceshipSpawnAction : ActionBehaviour, Poolable
{
    [Authored] private TargetableBehaviour _targetable = null!;
    [Authored] private HeroSpaceshipSpawnViewController _viewController = null!;

    private readonly Action onCompleted;
    private SquadBehaviour? unselectableSquad; // only set if this action has made the squad unselectable
    [Setting("spawn?.isSelectableDuringSpawn", false)] private bool _isSelectableDuringSpawn;
    private bool isUnselectable;
    private bool isRequested;

    public HeroSpaceshipSpawnAction() => onCompleted = StopRunning;

    public bool IsSpawning { get; private set; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    /// <summary>Begins as soon as the ship is no longer busy.</summary>
    public void StartRunning()
    {
        isRequested = true;
        _viewController.HideModel();
    }

    public override void RunPassive()
    {
        if (!isRequested || Exists(actions) && !actions.StopRunningAction(this)) return;
        isRequested = false;
        isActive = true;
    }

    public override bool Run()
    {
        if (isActive && !IsSpawning) Begin();
        return isActive;
    }

    public override void OnStopRunning()
    {
        if (isActive || isRequested) _viewController.ShowModel();
        isRequested = false;
        base.OnStopRunning();
        if (!IsSpawning) return;
        IsSpawning = false;
        SetPartOfBattle(true);
        if (!isUnselectable) return;
        isUnselectable = false;
        SetSelectable(true);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => _isSelectableDuringSpawn = false;

    private void Begin()
    {
        IsSpawning = true;
        SetPartOfBattle(false);
        if (_targetable.modifiers != null) _targetable.modifiers.RemoveAllModifiers();
        if (!_isSelectableDuringSpawn)
        {
            var member = GetInChildren<SquadMemberBehaviour>(includeInactive: true);
            unselectableSquad = member == null ? null : member.squad;
            isUnselectable = true;
            SetSelectable(false);
        }
        _viewController.Spawn(onCompleted);
    }

    private void SetPartOfBattle(bool isPart)
    {
        _targetable.canAttack = isPart;
        _targetable.CanBeTarget = isPart;
        _targetable.CanReceiveModifier = isPart;
        if (_targetable.NavMovementBehaviour is { Exists: true } movement) movement.CanMove = isPart;
        var health = _targetable.health;
        if (health == null) return;
        health.SetInvulnerable(!isPart);
        health.LifebarVisible = isPart;
    }

    private void SetSelectable(bool selectable)
    {
        if (unselectableSquad != null) unselectableSquad.SetSelectable(selectable);
        else _targetable.SetSelectable(selectable);
    }
}
