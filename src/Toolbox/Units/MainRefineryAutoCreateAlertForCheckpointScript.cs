using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Toolbox;

/// <summary>
/// Makes the stage depend on the structure that is on a control point at the beginning, without a word in its story. An alarm warns when it is hit.
/// </summary>
public sealed class MainRefineryAutoCreateAlertForCheckpointScript : Component
{
    private const float Delay = 1, DefeatDelay = 3; // seconds

    public CheckpointScript checkpoint = null!;

    protected override void OnStart() => Work.Call(this, Delay, CreateAlert);

    private void CreateAlert()
    {
        var structure = checkpoint.GetStructure();
        var health = structure == null ? null : structure.Get<HealthBehaviour>();
        if (health == null || TriggerLogic.Current is not TriggerLogicCampaign director)
        {
            Log.Error("Nothing stands there that could be lost, or there is no stage to lose", this);
            return;
        }
        director.CreateDefeatAlertForCheckpoint(health);
        director.CreateDefeatConditionForObject(health, DefeatDelay);
    }
}
