using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Removes a unit when its time is over, for drones and other temporary units.</summary>
public partial class UnitTimeToLiveBehaviour : ActionBehaviour, Poolable
{
    private const float FadeSeconds = 0.6f;

    [Setting("timeToLive?")] public readonly Accumulator idleTimeToDestroy = new() { total = 3 };
    public DisableActionScript? disableAction;

    /// <summary>If false, the unit stays, disabled, for other code to handle.</summary>
    public bool destructWithFade = true;
    public bool disableObjectWhenDestroyed = true;
    public bool dismissSquadOnCompleted;

    protected bool destroying;

    private readonly Action leave; // created once, because drones are constantly created and pooled
    private Sprite? sprite;
    private SquadMemberBehaviour? squadMember;

    public UnitTimeToLiveBehaviour() => leave = Leave;

    /// <summary>Raised when the unit starts to leave.</summary>
    public Event<UnitTimeToLiveBehaviour> EventDestroyed { get; } = new();

    /// <summary>Reactivates the unit for this many seconds.</summary>
    public void Init(float destroyTime)
    {
        if (disableAction != null) disableAction.EnableObject();
        Enabled = true;
        idleTimeToDestroy.total = destroyTime;
        idleTimeToDestroy.Reset();
        destroying = false;
    }

    /// <summary>The unit leaves in the next physics step.</summary>
    public void CompleteTimeToLive() => idleTimeToDestroy.Fill();

    public void DismissSquad()
    {
        if (squadMember == null) squadMember = Get<SquadMemberBehaviour>();
        var squad = squadMember == null ? null : squadMember.squad;
        if (squad == null || squad.dismissed) return;
        squad.RemoveUnitFromSquad(squadMember!);
        squad.DismissSquad(playSound: false);
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override void RunPassive()
    {
        idleTimeToDestroy.Increase(Time.Delta);
        if (idleTimeToDestroy.IsFull()) SelfDestruct();
    }

    /// <summary>This never becomes the running action.</summary>
    public override bool Run() => false;

    public virtual void SelfDestruct()
    {
        if (!BeginToLeave()) return;
        if (destructWithFade && sprite != null) Tween.Alpha(sprite.Object, 0, FadeSeconds).From(1).OnComplete(leave);
        else if (destructWithFade) Leave();
        else if (dismissSquadOnCompleted) DismissSquad();
        EventDestroyed.Raise(this);
    }

    public virtual void OnSpawned() => idleTimeToDestroy.Reset();

    public virtual void OnPooled()
    {
        destroying = false;
        if (sprite != null) sprite.Alpha = 1;
        EventDestroyed.Clear();
    }

    protected override void OnCreate()
    {
        if (disableAction == null) disableAction = Get<DisableActionScript>();
    }

    protected override void OnEnable()
    {
        if (sprite == null) sprite = GetInChildren<Sprite>();
    }

    /// <summary>Returns false if the unit is already leaving.</summary>
    protected bool BeginToLeave()
    {
        if (destroying) return false;
        destroying = true;
        if (disableObjectWhenDestroyed && disableAction != null) disableAction.DisableObject();
        return true;
    }

    protected void Leave()
    {
        if (dismissSquadOnCompleted) DismissSquad();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
