namespace Quellmarch.Scripting;

/// <summary>Holds while an object is switched on.</summary>
public sealed class TriggerActiveCondition : TriggerCondition
{
    public SceneObject target;

    private PoolableGameObjectStructReference watched;

    public override string ConditionName => $"IsActive({Labels.Of(target, "not configured")})";

    public override bool Evaluate() => watched.Reference is { } target && target.ActiveSelf;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (target == null) throw new InvalidOperationException("Can't check if null object is active");
        watched.Reference = target;
    }
}
