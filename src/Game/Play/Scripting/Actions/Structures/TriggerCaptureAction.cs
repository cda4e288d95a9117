using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Gives an area to a player immediately.</summary>
public sealed class TriggerCaptureAction : TriggerAction
{
    public CapturableScript? capturableParameter;
    [NameOf("player")] public string playerTeam = Players.PLAYER_0;

    public override bool Perform()
    {
        if (capturableParameter == null) return GiveUp("Capturable");
        capturableParameter.Capture(playerTeam);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Capturable", capturableParameter != null);
}
