using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>
/// Makes the stage depend on the structure that is on a control point at the beginning. When it falls, the stage is lost. An alarm warns of
/// this.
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
        director.CreateDefeatConditionAlert(health, GetInChildren<AlertObserver>());
        director.CreateDefeatConditionForObject(health, DefeatDelay);
    }
}
