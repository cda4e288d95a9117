using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>The stage is lost with what stands on a control point when it begins, and an alarm warns of that.</summary>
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
