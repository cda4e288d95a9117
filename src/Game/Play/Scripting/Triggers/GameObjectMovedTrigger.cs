namespace Quellmarch.Scripting;

/// <summary>Raises its event while an object isn't where it was when the watch began.</summary>
public class GameObjectMovedTrigger : Trigger
{
    private const float NoticedDistanceSquared = 0.001f;

    public SceneObject? unit;

    private readonly Accumulator checkCooldown = new() { total = 0.1f };
    private Vector2 lastPosition;

    /// <summary>Sets how often it checks.</summary>
    public virtual void Configure(float seconds)
    {
        checkCooldown.total = seconds;
        checkCooldown.Deplete();
    }

    public void SetUnit(SceneObject unit) => (this.unit, lastPosition) = (unit, unit.Transform.Position.ToVector2());

    public override void TriggerUpdate()
    {
        if (unit == null) return;
        if (!checkCooldown.IsDue(Time.Delta)) return;
        if (Vector2.DistanceSquared(unit.Transform.Position.ToVector2(), lastPosition) > NoticedDistanceSquared) RaiseTriggerEvent();
    }

    protected override void OnCreate()
    {
        if (unit != null) SetUnit(unit);
    }
}
