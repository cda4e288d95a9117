using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// The nineteenth stage: floes on black water. The hero sets out alone, and comes back as often as he falls, until the first capsule has
/// opened. From then on the stage is lost with the last one on the ice.
/// </summary>
public sealed partial class TriggerLogicStage19 : TriggerLogicMinigame
{
    private bool hasCompany;

    protected override void Init()
    {
        base.Init();
        player!.AddCommandPoints(-player.extraCommandPoint); // each squad is found on the ice, also by who has bought some
    }

    protected override void AddDefeatConditions() { }

    /// <summary>The hero isn't alone any more.</summary>
    public void OnCapsuleOpened()
    {
        if (hasCompany) return;
        hasCompany = true;
        if (UniqueGameObjects.GetResourcesView() is var resources && resources != null) resources.ShowEnergy(); // where a capsule was, others can land
        customDefeatConditions.Add(new AllUnitLostDefeatCondition(heroMayReturn: false));
    }
}
