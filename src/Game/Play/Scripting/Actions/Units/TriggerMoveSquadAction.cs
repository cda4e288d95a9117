using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Sends a squad somewhere.</summary>
public sealed class TriggerMoveSquadAction : TriggerAction
{
    public SquadBehaviour? squad;
    public Transform? position;

    public override string ActionName => squad == null || position == null
        ? "Move squad not configured" : $"Move {squad.Object.Name} to {position.Object.Name}";

    public override bool Perform()
    {
        if (squad == null) return GiveUp("Squad");
        if (position == null) return GiveUp("Destination");
        squad.ChangeSquadPosition(position.Position.ToVector2(), showFeedback: false);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Squad", squad != null);
        context.Validated("Destination", position != null);
    }
}
