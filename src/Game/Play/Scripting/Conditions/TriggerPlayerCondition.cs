using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Holds while a unit or structure belongs to a player.</summary>
public sealed class TriggerPlayerCondition : TriggerCondition
{
    public TargetableBehaviour unit;
    [NameOf("player")] public string player = Players.PLAYER_0;

    public override string ConditionName => $"IsPlayer({Labels.Of(unit, "NO TARGET")}, {player})";

    public override bool Evaluate() => unit != null && unit.playerName == player;

    public override void Validate(TriggerValidationContext context) => context.Validated("targetable", unit != null);
}
