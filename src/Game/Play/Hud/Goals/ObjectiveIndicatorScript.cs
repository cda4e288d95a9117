using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>
/// Marks the place or the object of a goal, until the goal is completed or the object is gone. In the fog, a different marker is shown
/// instead.
/// </summary>
[Order(1)] // after the arrows at the edge of the screen
public sealed class ObjectiveIndicatorScript : Component
{
    public SceneObject content = null!;
    public Template? objectiveOverFogTemplate;

    /// <summary>Points at the marker from the edge of the screen.</summary>
    public Template? objectiveWarningTemplate;

    private const float SamePlace = 30, AtFlag = 60, LookForBars = 0.25f; // world units; seconds
    private const float PinWidth = 50, Behind = 30; // somebody farther behind the marked place may be covered, as the pin becomes transparent there

    private static readonly List<TargetableBehaviour> units = [];

    private ObjectiveIndicatorModel model = null!;
    private double nextLook;
    private PoolableGameObjectStructReference followingObject;
    private HealthBehaviour? followedHealth;
    private Vector3 indicatorOffset, overFogIndicatorOffset;
    private bool staticIndicator, hidden;
    private Objective? objective;
    private ObjectiveOverFogIndicatorScript? objectiveOverFog;
    private BaseWarningScript? objectiveWarning;

    public bool IsShowing => content.ActiveSelf;

    /// <summary>The point below the flag.</summary>
    public Vector2 MarkedPlace => followingObject.Reference is { } followed ? followed.Transform.Position.ToVector2() : Transform.Position.ToVector2();

    /// <summary>True for what the flag follows, and for a structure at its place.</summary>
    public bool Marks(TargetableBehaviour unit) => followingObject.Reference is { } followed ? followed == unit.Object
        : unit.targetType == TargetType.Structure && Vector2.Distance(unit.GetPosition(), MarkedPlace) < AtFlag;

    public bool IsFor(Objective goal) => !hidden && objective == goal;

    /// <summary>Set if what it marks is on the way to whatever goal the player has, and may outlast it.</summary>
    public bool IsForAnyGoal { get => field && !hidden; set; }

    /// <summary>The marker follows an object. The second offset is that of the fog marker relative to this one.</summary>
    public void Show(SceneObject following, Vector3 offset, Vector3 overFogOffset, Objective? objective)
    {
        followingObject.Reference = following;
        (indicatorOffset, overFogIndicatorOffset) = (offset, overFogOffset);
        Show(objective, isStatic: false);
        ListenToDeath();
    }

    /// <summary>The marker stays at a fixed place.</summary>
    public void Show(Vector2 position, Objective? objective)
    {
        followingObject.Reference = null;
        overFogIndicatorOffset = default;
        Transform.Place(new Vector3(position, 0));
        Show(objective, isStatic: true);
    }

    /// <summary>It doesn't come back, because it returns to its pool.</summary>
    public void Hide()
    {
        if (hidden) return;
        hidden = true;
        StopListeningToDeath();
        ReturnWarning();
        followingObject.Reference = null;
        model.Hide(() =>
        {
            content.SetActive(false);
            PoolManager.ReturnToPoolOrDestroy(Object);
        });
    }

    public void TemporaryHide() => model.Hide(() => Object.SetActive(false));

    public void TemporaryUnhide()
    {
        Object.SetActive(true);
        model.Show();
    }

    public void SetIndicatorType(MissionsManager.IndicatorType type) => model.SetIndicatorType(type);

    protected override void OnCreate() => model = GetInChildren<ObjectiveIndicatorModel>(includeInactive: true)!;

    protected override void OnEnable()
    {
        if (objectiveOverFogTemplate != null && PoolManager.Spawn(objectiveOverFogTemplate) is { } marker)
            objectiveOverFog = marker.Get<ObjectiveOverFogIndicatorScript>();
        PlaceOverFog();
        TakeWarning();
        ListenToDeath(); // the marker may only have been hidden temporarily
    }

    protected override void OnDisable()
    {
        StopListeningToDeath();
        if (objectiveOverFog != null) PoolManager.ReturnToPoolOrDestroy(objectiveOverFog.Object);
        objectiveOverFog = null;
        ReturnWarning();
    }

    protected override void OnPhysicsStep()
    {
        if (Time.Now < nextLook) return;
        nextLook = Time.Now + LookForBars;
        var isWalking = followingObject.Reference is { } followed && followed.Get<TargetableBehaviour>() is { targetType: TargetType.Unit };
        var bar = FindHealthBar();
        var highest = isWalking ? bar : Math.Max(bar, FindBarsOfUnits());
        model.KeepClearOf(highest, isOfUnit: isWalking || highest > bar);
    }

    protected override void OnLateFrame()
    {
        var isPointedAt = objectiveWarning is { IsPointing: true }; // one flag for a goal is enough, even if both would be in view
        if (objectiveWarning != null) objectiveWarning.raised = model.Raised;
        if (objectiveOverFog != null) objectiveOverFog.UpdateVisibility(isPointedAt);
        model.SetVisible(!isPointedAt && objectiveOverFog is not { IsVisible: true });
        if (hidden) return;
        if (!staticIndicator)
        {
            var followed = followingObject.Reference;
            if (followed == null) Hide();
            else Transform.SetPosition2((followed.Transform.Shown + indicatorOffset).RoundCoordinates().ToVector2());
        }
        if (objective is not { IsDone: true }) return;
        objective = null;
        Hide();
    }

    private void Show(Objective? objective, bool isStatic)
    {
        StopListeningToDeath();
        (this.objective, staticIndicator, hidden, IsForAnyGoal) = (objective, isStatic, false, false);
        content.SetActive(true);
        model.Show();
        nextLook = 0;
        PlaceOverFog();
        TakeWarning(); // a marker that was being hidden has returned it
    }

    /// <summary>How high above the marked place the health bar of what is there appears. 0 if there is none.</summary>
    private float FindHealthBar()
    {
        if (followingObject.Reference is { } followed)
        {
            if (followed.Get<HealthBarOwnerScript>() is { } own) return own.lifebarOffset.Y - indicatorOffset.Y;
            if (followed.Get<CommandPointsAnimatedPickup>() is { } token) return token.Height - indicatorOffset.Y; // the pin would hide it
        }
        if (UniqueGameObjects.GetWorld() is not { } world) return 0;
        var place = Transform.Position.ToVector2();
        var height = 0f;
        world.CollectAllUnits(units); // a control point changes its structure
        foreach (var unit in units)
        {
            if (unit.targetType != TargetType.Structure || Vector2.Distance(unit.GetPosition(), place) >= SamePlace) continue;
            if (unit.Get<HealthBarOwnerScript>() is { } bar) height = Math.Max(height, bar.lifebarOffset.Y + unit.GetPosition().Y - place.Y);
        }
        units.Clear();
        return height;
    }

    /// <summary>The same for whoever stands at the marked place, such as the hero. 0 if the pin doesn't reach down to their bars.</summary>
    private float FindBarsOfUnits()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return 0;
        var place = Transform.Position.ToVector2();
        var height = 0f;
        world.CollectAllUnits(units);
        foreach (var unit in units)
        {
            var way = unit.GetPosition() - place;
            if (unit.targetType != TargetType.Unit || way.Y > Behind || Math.Abs(way.X) > PinWidth / 2 + unit.bounds.Extents.X || !unit.IsSeen) continue;
            if (unit.Get<HealthBarOwnerScript>() is { HealthBar: { Exists: true } } bar) height = Math.Max(height, way.Y + bar.lifebarOffset.Y);
        }
        units.Clear();
        return height > ObjectiveIndicatorModel.PinFoot ? height : 0;
    }

    private void TakeWarning()
    {
        if (objectiveWarning != null || objectiveWarningTemplate == null) return;
        var warning = PoolManager.Spawn(objectiveWarningTemplate);
        if (warning == null) return;
        objectiveWarning = warning.Get<BaseWarningScript>()!;
        objectiveWarning.SetReferenceTransform(Transform); // so that the arrow also follows the object
    }

    private void ReturnWarning()
    {
        if (objectiveWarning == null) return;
        objectiveWarning.Release();
        objectiveWarning = null;
    }

    private void PlaceOverFog()
    {
        if (objectiveOverFog != null) objectiveOverFog.SetReferenceTransform(Transform, overFogIndicatorOffset.ToVector2());
    }

    private void ListenToDeath()
    {
        StopListeningToDeath();
        var followed = followingObject.Reference;
        if (followed == null) return;
        followedHealth = followed.Get<HealthBehaviour>();
        if (followedHealth != null) followedHealth.EventDeath.Add(OnFollowedDeath);
    }

    private void StopListeningToDeath()
    {
        if (followedHealth != null) followedHealth.EventDeath.Remove(OnFollowedDeath);
        followedHealth = null;
    }

    private void OnFollowedDeath(HealthBehaviour dead) => Hide();
}
