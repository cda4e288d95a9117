using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Army;

// The extensions that the player adds to refineries.
public partial class ArmyPlayerController
{
    [NameOf("sound")] public string buyRadarSoundName = "";

    /// <summary>Expects one of the <see cref="UserActions"/>. Always true if no stage restricts them.</summary>
    public bool IsUserActionEnabled(string userAction) => actionsConfiguration == null || actionsConfiguration.IsUserActionEnabled(userAction);

    public void BuildArmyRadar(CheckpointArmyStructureScript refinery, float cost, float radarRange)
    {
        var radar = refinery.CreateArmyRadar();
        if (radar == null) return;
        if (buildStructureEffectTemplate != null) ShowBuilding(buildStructureEffectTemplate, refinery, radar);
        refinery.SetMaxRange(radarRange);
        ConsumeEnergy(cost, spent: true);
        OnStructureBuilt(UserActions.STRUCTURES_ADDON_RADAR);
        new AudioHandlerSoundGroup(buyRadarSoundName).Play(refinery.Transform);
    }

    /// <summary>The refinery can be destroyed during the construction, together with its radar.</summary>
    private static void ShowBuilding(Template effectTemplate, CheckpointArmyStructureScript refinery, SceneObject radar)
    {
        var effect = PoolManager.Spawn(effectTemplate);
        if (effect == null) return;
        var shown = new PoolableGameObjectStructReference(radar);
        var swap = effect.Get<TowerSwapScript>()!;
        swap.EventTargetTowerAppear.Add(_ =>
        {
            shown.Reference?.SetActive(true);
        });
        swap.EventSwapCompleted.Add(_ =>
        {
            PoolManager.ReturnToPoolOrDestroy(effect);
            if (refinery.Get<HealthBehaviour>() is var health && (health == null || !health.IsAlive())) refinery.RemoveArmyRadar();
        });
        radar.SetActive(false);
        swap.Swap(null, radar);
    }
}
