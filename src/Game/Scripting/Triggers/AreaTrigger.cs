using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Scripting;

/// <summary>Raises when a unit with a collider enters or leaves an area.</summary>
public class AreaTrigger : Trigger
{
    /// <summary>Whose outline counts; that of the own object or its children when none is named.</summary>
    public PolygonCollider? polygonCollider;

    public AreaEventType type;

    // Several events may name one area, and each switches its own watch.
    private PolygonCollider? watch;
    private TargetableBehaviour? lastUnit;

    /// <summary>What it watches, for developers.</summary>
    public PolygonCollider? Area => watch;

    public override SceneObject? GetActivatorObject() => lastUnit != null ? lastUnit.Object : null;

    protected override void OnCreate()
    {
        var area = polygonCollider != null ? polygonCollider : GetInChildren<PolygonCollider>();
        if (area == null) return;
        area.Enabled = false; // it is an outline, no wall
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

    // Other areas are colliders too.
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
