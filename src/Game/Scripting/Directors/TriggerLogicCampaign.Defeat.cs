using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

// What the stage must not lose.
public partial class TriggerLogicCampaign
{
    private const float DefeatScrollSpeed = 600;

    /// <summary>Sounds the alarm whenever it is hit.</summary>
    public void CreateDefeatConditionAlert(HealthBehaviour health, AlertObserver? observer = null)
    {
        if (defeatConditionDamageAlert == null)
            defeatConditionDamageAlert = new SceneObject("DefeatConditionDamageAlertController").Add<DamageAlertController>();
        defeatConditionDamageAlert.Configure(health);
        if (Exists(observer)) defeatConditionDamageAlert.AddObserver(observer);
    }

    /// <summary>The stage is lost when it is destroyed. The camera goes there, and after some seconds the stage ends.</summary>
    public void CreateDefeatConditionForObject(HealthBehaviour health, float delay) =>
        AddTriggerHandler(CreateDamageTrigger(health, DamageTrigger.DamageTriggerType.Destroyed), lost =>
        {
            var place = lost.GetCurrentTrigger()!.GetActivatorObject()!;
            if (place.GetInParents<CapturableScript>() is var area && area != null) area.Enabled = false;
            GenericLogic.Defeat(place.Transform.Position.ToVector2(), delay, DefeatScrollSpeed);
        });
}
