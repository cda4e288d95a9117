using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Four minutes at the crossroads of the fourth stage. The clock shows how much longer the point has to be held.</summary>
public sealed class TriggerLogicModo04 : TriggerLogicCampaign
{
    public CapturableScript controlPoint = null!;

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        UniqueGameObjects.GetResourcesView()?.HideAll(); // the player can't deploy anyone here
        controlPoint.EventOnStartCapturing.Add(static point =>
        {
            UniqueGameObjects.GetTimerView()?.StartTimer(point.captureCooldown);
        });
    }
}
