using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Gives a unit or structure to another player.</summary>
public sealed class TriggerSetPlayerAction : TriggerAction
{
    public TargetableBehaviour? unit;
    [NameOf("player")] public string player = Players.PLAYER_0;

    public override string ActionName => $"ChangePlayer({Labels.Of(unit, "NO TARGET")}, {player})";

    public override bool Perform()
    {
        if (unit != null) unit.ChangePlayer(player);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("targetable", unit != null);
}
