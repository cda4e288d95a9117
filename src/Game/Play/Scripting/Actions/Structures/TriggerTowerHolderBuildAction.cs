using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>Builds a tower for the site's owner, free of charge.</summary>
public sealed class TriggerTowerHolderBuildAction : TriggerAction
{
    public TowerHolderScript? towerHolderParameter;
    public Template? towerTemplate;

    public override string ActionName =>
        $"BuildTower({Labels.Of(towerHolderParameter, "undefined")}, {(towerTemplate == null ? "undefined" : towerTemplate.Name)})";

    public override bool Perform()
    {
        if (towerHolderParameter == null) return GiveUp("towerHolder");
        if (towerTemplate == null) return GiveUp("towerTemplate");
        if (towerHolderParameter.player is not { Exists: true } owner) return GiveUp("player");
        owner.FortifyTowerHolderWithoutAnimation(towerTemplate, towerHolderParameter, consumeEnergy: false);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("towerHolder", towerHolderParameter != null);
        context.Validated("towerTemplate", towerTemplate != null);
    }
}
