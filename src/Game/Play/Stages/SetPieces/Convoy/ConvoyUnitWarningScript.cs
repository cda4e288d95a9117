using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Shows a warning above a member of the convoy that is being hit.</summary>
public sealed class ConvoyUnitWarningScript : Component
{
    private const float WarningTime = 2; // seconds after the latest hit

    public SceneObject specialWarning = null!;

    private int warningTween;

    public void DoDamageFeedback()
    {
        specialWarning.SetActive(true);
        Work.Cancel(warningTween);
        warningTween = Work.Call(Object, WarningTime, HideWarning);
    }

    protected override void OnCreate()
    {
        specialWarning.SetActive(false);
        var health = Get<HealthBehaviour>()!;
        health.EventDamageReceived.Add((_, damage) =>
        {
            if (damage.damage > 0) DoDamageFeedback();
        });
        health.EventDeath.Add(_ => HideWarning());
    }

    private void HideWarning() => specialWarning.SetActive(false);
}
