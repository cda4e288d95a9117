using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// The nineteenth stage: floes on black water. The hero sets out alone, and comes back whenever he dies, until the first capsule has
/// opened. From then on, the stage is lost when no unit is left on the ice.
/// </summary>
public sealed partial class TriggerLogicStage19 : TriggerLogicMinigame
{
    private bool hasCompany;

    protected override void Init()
    {
        base.Init();
        player!.AddCommandPoints(-player.extraCommandPoint); // even players who have bought command points have to find each squad on the ice
    }

    protected override void AddDefeatConditions() { }

    /// <summary>The hero is no longer alone.</summary>
    public void OnCapsuleOpened()
    {
        if (hasCompany) return;
        hasCompany = true;
        UniqueGameObjects.GetResourcesView()?.ShowAll(); // other squads can land where a capsule was
        customDefeatConditions.Add(new AllUnitLostDefeatCondition());
    }
}
