using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when a unit with a collider enters or leaves an area.</summary>
public sealed class AreaTrigger : Trigger
{
    /// <summary>The outline to watch. If it isn't set, the one on this object or its children.</summary>
    public PolygonCollider? polygonCollider;

    public AreaEventType type;

    // Several events can use the same area, and each switches its own watch on and off.
    private PolygonCollider? watch;
    private TargetableBehaviour? lastUnit;

    /// <summary>The area that it watches, for developers.</summary>
    public PolygonCollider? Area => watch;

    public override SceneObject? GetActivatorObject() => lastUnit != null ? lastUnit.Object : null;

    protected override void OnCreate()
    {
        var area = polygonCollider != null ? polygonCollider : GetInChildren<PolygonCollider>();
        if (area == null) return;
        area.Enabled = false; // it is only an outline, not a wall
        watch = new SceneObject("Watch", area.Object) { Layer = Layers.IgnoreRaycast }.Add<PolygonCollider>();
        watch.Points = area.Points;
        watch.Enabled = false;
        (type == AreaEventType.Enter ? watch.OverlapBegin : watch.OverlapEnd).Add(OnOverlap);
    }

    protected override void OnEnable() => Watch(true);

    protected override void OnDisable() => Watch(false);

    private void Watch(bool on)
    {
        if (watch != null) watch.Enabled = on;
    }

    // Other areas are colliders too, so they have to be ignored.
    private void OnOverlap(Collider other)
    {
        var unit = other.GetInParents<TargetableBehaviour>();
        if (unit == null) return;
        lastUnit = unit;
        RaiseTriggerEvent();
    }

    public enum AreaEventType
    {
        Enter,
        Leave,
    }
}
