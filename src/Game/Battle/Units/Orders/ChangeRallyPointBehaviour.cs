using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Units;

/// <inheritdoc/>
public class ChangeRallyPointBehaviour : ChangeRallyPointBehaviourBase, Poolable
{
    private const float SamePlace = 3;
    private const int MostTries = 10;

    public NavMovementBehaviour? movement;
    public TargetableBehaviour? targetable;
    public Template? guiChangeRallyFlag;
    public ChangeRallyPointStopCondition? stopCondition;

    private readonly Accumulator movementDelay = new();
    private readonly Accumulator nextTry = new() { total = 0.5f }; // while there is no path to the destination
    private int tries;
    private Vector2 rallyPoint;
    private bool showFeedback;
    private bool rallyPointRequested;
    private Vector2 orderedPlace;                      // as originally requested
    private Vector2 walksTo;                           // until a new order begins, also if one was already given
    private Vector2? placeBesideOthers;                // the last one to which it closed up
    private bool endsShort;                            // there is no path to the destination
    private double haltedAt = double.NegativeInfinity; // when the unit stopped at the end of an incomplete path

    /// <summary>Raised when an order was given; passes the destination.</summary>
    public Event<Vector2> RallyPointChanged { get; } = new();

    /// <summary>The requested destination. When the movement has started, the position on the ground where it ends.</summary>
    public override Vector2 RallyPoint => rallyPoint;
    public override bool RallyPointRequested => rallyPointRequested;
    public ChangeRallyPointStopCondition? StopCondition => stopCondition;
    public override Template? GetRallyPointTemplate() => guiChangeRallyFlag;

    public override void ChangeRallyPoint(Vector2 position, bool showFeedback) => ChangeRallyPoint(position, 0, showFeedback);

    public void ChangeRallyPoint(float x, float y, bool showFeedback) => ChangeRallyPoint(new Vector2(x, y), showFeedback);

    public override void ChangeRallyPoint(Vector2 position, float delay, bool showFeedback)
    {
        var place = Transform.Position.ToVector2();
        Remember(position);
        rallyPointRequested = !Utils.IsInRange(place, position, SamePlace);
        if (!rallyPointRequested)
        {
            rallyPoint = place;
            return;
        }
        rallyPoint = position.RoundCoordinates();
        this.showFeedback = showFeedback;
        movementDelay.total = delay;
        movementDelay.Deplete();
        nextTry.Fill();
        tries = 0;
        BindStopCondition();
        RallyPointChanged.Raise(rallyPoint);
    }

    public override void JustChangeRallyPoint(Vector2 position, bool showFeedback)
    {
        if (movement == null || !movement.CanMove || !movement.SetDestination(position)) return;
        Remember(position);
        rallyPoint = walksTo = movement.GetDestination();
        if (showFeedback) ShowMovementFeedback();
    }

    public override void CloseUp(Vector2 place)
    {
        placeBesideOthers = place;
        if (IsRunning()) JustChangeRallyPoint(place, showFeedback: false);
        else ChangeRallyPoint(place, showFeedback: false);
    }

    public override void GoOn(double since, float delay)
    {
        if (haltedAt >= since && !isActive && !rallyPointRequested) ChangeRallyPoint(orderedPlace, delay, showFeedback: false);
    }

    public override void Stop()
    {
        if (movement != null) movement.StandStill();
        DestinationReached();
    }

    /// <summary>Ends the movement as if the unit had arrived.</summary>
    public void DestinationReached()
    {
        if (!isActive) return;
        OnRallyPointReached();
        StopRunning();
    }

    public override void Reset()
    {
        base.Reset();
        rallyPoint = Transform.Position.ToVector2();
    }

    public override void RunPassive()
    {
        base.RunPassive();
        if (isActive && Exists(actions) && actions.HasActionRunning() && !IsRunning() && IsOnItsWay()) Postpone();
        if (movement == null || !movement.CanMove || isActive || !rallyPointRequested) return;
        if (CanStop())
        {
            rallyPointRequested = false;
            return;
        }
        movementDelay.Increase(Time.Delta);
        if (!movementDelay.IsFull() || Exists(actions) && !actions.CanStopRunningAction(this)) return;
        if (!FindWay(movement)) return;
        if (Exists(actions)) actions.StopRunningAction(this);
        if (movement.SetDestination(rallyPoint)) Begin(movement);
    }

    public override bool Run()
    {
        if (!isActive || targetable != null && !targetable.IsAlive()) return false;
        SetPace(Pace);
        if (!CanStop())
        {
            if (movement!.Move())
            {
                endsShort = movement.EndsShort();
                return true;
            }
            if (endsShort) haltedAt = Time.Now;
        }
        DestinationReached();
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        SetPace(float.PositiveInfinity);
        if (movement != null) movement.StandStill();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        rallyPointRequested = showFeedback = false;
        Pace = float.PositiveInfinity;
        rallyPoint = Vector2.Zero;
        Remember(rallyPoint);
        placeBesideOthers = null;
        movementDelay.Deplete();
    }

    protected override void OnCreate() => rallyPoint = Transform.Position.ToVector2();

    protected override void OnEnable()
    {
        if (movement == null) movement = Get<NavMovementBehaviour>();
        if (targetable == null) targetable = Get<TargetableBehaviour>();
        BindStopCondition();
    }

    private void Remember(Vector2 place) => (orderedPlace, endsShort, haltedAt) = (place, false, double.NegativeInfinity);

    private bool CanStop() => orderedPlace != placeBesideOthers && stopCondition != null && stopCondition.CheckStopCondition();

    private void SetPace(float pace)
    {
        if (movement != null && movement.movement != null) movement.movement.pace = pace;
    }

    /// <summary>Repeated for each order, because the unit can belong to a different squad in its next life.</summary>
    private void BindStopCondition()
    {
        if (stopCondition == null || targetable == null) return;
        var member = Get<SquadMemberBehaviour>();
        stopCondition.Configure(targetable, member == null ? null : member.squad);
    }

    /// <summary>
    /// Searches for a path before the unit interrupts its current action. If there is none for several seconds, the order is dropped.
    /// </summary>
    private bool FindWay(NavMovementBehaviour movement)
    {
        nextTry.Increase(Time.Delta);
        if (!nextTry.IsFull()) return false;
        nextTry.Reset();
        if (movement.CanReach(rallyPoint)) return true;
        if (++tries == MostTries) rallyPointRequested = false;
        return false;
    }

    private void Begin(NavMovementBehaviour movement)
    {
        rallyPoint = walksTo = movement.GetDestination();
        rallyPointRequested = false;
        if (Utils.IsInRange(Transform.Position.ToVector2(), rallyPoint, SamePlace))
        {
            if (movement.EndsShort()) haltedAt = Time.Now;
            movement.Stop();
            return;
        }
        if (showFeedback) ShowMovementFeedback();
        isActive = true;
    }

    /// <summary>False if another action moves the unit somewhere else, for example out of a nest.</summary>
    private bool IsOnItsWay() => movement != null && movement.GetDestination() == walksTo;

    /// <summary>A more important action started in the same step, so this one never ran. It waits until that is over.</summary>
    private void Postpone()
    {
        StopRunning();
        nextTry.Fill();
        showFeedback = false; // already given
        rallyPointRequested = true;
    }

    private void ShowMovementFeedback()
    {
        var controller = targetable == null || targetable.world == null ? null : targetable.world.GetPlayerController(targetable.playerName);
        if (controller == null || controller.movementIndicatorViewTemplate == null) return;
        var marker = PoolManager.Spawn(controller.movementIndicatorViewTemplate);
        if (marker != null) marker.Get<MovementIndicatorViewScript>()!.Show(rallyPoint);
    }
}
