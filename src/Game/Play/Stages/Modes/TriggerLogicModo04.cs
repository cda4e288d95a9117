using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Four minutes at the crossroads of the fourth stage. The clock shows how much longer the point has to be held.</summary>
public sealed class TriggerLogicModo04 : TriggerLogicCampaign
{
    [NameOf("text")] private const string OneGoesOut = "MODE04_SPITTERBUGS", Snipers = "MODE04_SNIPERS", Gunners = "MODE04_GUNNERS", Empty = "MODE04_EMPTY";

    public CapturableScript controlPoint = null!;

    private float held; // seconds

    public void ExplainSpitterbugs() => StageHint.Show(this, OneGoesOut);

    public void AnnounceSnipers() => StageHint.Show(this, Snipers);

    public void AnnounceGunners() => StageHint.Show(this, Gunners);

    public void WarnOfEmptyRing() => StageHint.Show(this, Empty);

    /// <summary>Since it was last asked.</summary>
    public bool HasClockRunBack()
    {
        var before = held;
        held = controlPoint.captureCooldown.current;
        return held < before;
    }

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
