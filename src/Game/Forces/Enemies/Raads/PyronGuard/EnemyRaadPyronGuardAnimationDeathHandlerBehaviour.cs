using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>He burns for a while, and explodes when he falls.</summary>
[Setting("energy_outburst?.deathLoopAnimationTime?", Into = "loopAnimationTime")]
public sealed partial class EnemyRaadPyronGuardAnimationDeathHandlerBehaviour : LoopedAnimationDeathHandlerBehaviour
{
    /// <summary>Shown on him until he falls.</summary>
    public SceneObject? flames;

    private EnemyRaadEnergyOutburst? deathAreaEffectScript;

    public override void Reset()
    {
        base.Reset();
        ShowFlames(false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowFlames(false);
        deathAreaEffectScript = Get<EnemyRaadEnergyOutburst>();
        if (deathAreaEffectScript != null) deathAreaEffectScript.doEffectOnDeathEvent = false;
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        base.HandleDeathEvent(dead);
        if (isActive && Object.ActiveInScene) ShowFlames(true); // not if he was removed immediately
    }

    protected override void PlayEnd()
    {
        base.PlayEnd();
        ShowFlames(false);
        if (deathAreaEffectScript != null) deathAreaEffectScript.DoEffect();
    }

    private void ShowFlames(bool shown)
    {
        if (flames != null) flames.SetActive(shown);
    }
}
