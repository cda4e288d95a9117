using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Sends a unit somewhere.</summary>
public sealed class TriggerMoveUnitAction : TriggerAction
{
    public SceneObject? unit;
    public Transform? position;

    public override string ActionName => unit == null || position == null ? "Move unit not configured" : $"Move {unit.Name} to {position.Object.Name}";

    public override bool Perform()
    {
        if (unit == null) return GiveUp("Unit");
        if (position == null) return GiveUp("Destination");
        var order = unit.Get<ChangeRallyPointBehaviour>();
        if (order == null) return GiveUp("ChangeRallyPointBehaviour");
        order.ChangeRallyPoint(position.Position.ToVector2(), showFeedback: false);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Unit", unit != null);
        if (unit != null) context.Validated("ChangeRallyPointBehaviour", unit.Get<ChangeRallyPointBehaviour>() != null);
        context.Validated("Destination", position != null);
    }
}
