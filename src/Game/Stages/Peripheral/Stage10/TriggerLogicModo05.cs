using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The stairs of the tenth stage with nobody but the hero. He can't be called home, and nobody brings him back.</summary>
public sealed class TriggerLogicModo05 : TriggerLogicCampaign
{
    public void TeleportAll() => GenericLogic.TeleportEveryOne();

    protected override void Init()
    {
        base.Init();
        if (UniqueGameObjects.GetMainHeroPortrait() is var portrait && portrait != null) portrait.DisableRecallPermanently();
        if (UniqueGameObjects.GetResourcesView() is var resources && resources != null) resources.HideAll(); // nobody can be deployed
    }

    protected override void AddDefeatConditions() => customDefeatConditions.Add(new AllUnitLostDefeatCondition(heroMayReturn: false));
}
