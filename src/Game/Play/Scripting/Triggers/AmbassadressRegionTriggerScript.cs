namespace Quellmarch.Scripting;

/// <summary>Raises its event while a certain object is near, or inside one of the additional circles.</summary>
public sealed class AmbassadressRegionTriggerScript : Trigger
{
    public float range;
    public RangeAreaConfigurationScript[] extraRanges = [];

    /// <summary>Set by the scene, or later by the stage's script.</summary>
    public SceneObject? targetObject;

    public override SceneObject? GetActivatorObject() => targetObject;

    public override void TriggerUpdate()
    {
        if (targetObject == null) return;
        var place = targetObject.Transform.Position.ToVector2();
        if (IsNear(Transform, range, place) || Array.Exists(extraRanges, area => IsNear(area.Transform, area.range, place))) RaiseTriggerEvent();
    }

    private static bool IsNear(Transform center, float range, Vector2 place) => Utils.IsInRange(center.Position.ToVector2(), place, range);
}
