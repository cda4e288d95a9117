using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Lets a spawner send a formation.</summary>
public sealed class TriggerSendFormationAction : TriggerAction
{
    public Spawner spawner;
    public SendFormationParameter parameter = new();

    public override string ActionName => spawner == null
        ? "SendFormation(not configured)" : $"SendFormation({spawner.Object.Name}, formation:{parameter.formationId})";

    public override bool Perform()
    {
        if (spawner != null && TriggerLogic.Current is TriggerLogicCampaign director) director.SendFormation(spawner.Object.Name, parameter);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Formation", parameter.formationId.Length > 0);
}
