using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Lets a spawner send a pack.</summary>
public sealed class TriggerSendPackAction : TriggerAction
{
    public Spawner spawner;
    public SendPackParameter parameter = new();

    public override string ActionName => spawner == null
        ? "SendPack(not configured)"
        : $"SendPack({spawner.Object.Name}, packId:{(IsNamed ? parameter.pack : parameter.packId)}, group:{parameter.group})";

    private bool IsNamed => !string.IsNullOrEmpty(parameter.pack);

    public override bool Perform()
    {
        if (spawner != null && TriggerLogic.Current is TriggerLogicCampaign director) director.SendPatrol(spawner.Object.Name, parameter);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Pack", IsNamed || parameter.packId >= 0);
}
