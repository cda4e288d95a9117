using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Four minutes at the crossroads of the fourth stage. The clock shows how much longer the point has to be held.</summary>
public sealed class TriggerLogicModo04 : TriggerLogicCampaign
{
    [NameOf("text")] private const string OneGoesOut = "MODE04_SPITTERBUGS";

    public CapturableScript controlPoint = null!;

    public void ExplainSpitterbugs() => StageHint.Show(this, OneGoesOut);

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
