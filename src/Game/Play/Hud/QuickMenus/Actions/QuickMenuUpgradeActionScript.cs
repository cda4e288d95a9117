using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Shows the level of a structure. It can't be bought, because refineries grow with their crystal field.</summary>
public sealed class QuickMenuUpgradeActionScript : QuickMenuActionBehaviourAdapter
{
    [NameOf("text")] public string tooltipTitleLocalizedKey = "", tooltipLocalizedKey = "";

    private Upgradeable? upgradeable;

    public void SetUpgradeable(Upgradeable? upgradeable) => this.upgradeable = upgradeable;

    public override int GetCurrentUpgradeLevel() => Exists(upgradeable) ? upgradeable.GetLevel() : 0;
    public override int GetMaxUpgradeLevel() => Exists(upgradeable) ? upgradeable.GetMaxLevels() : 0;
    public override int GetPrice() => 0;
    public override bool IsLocked() => !Exists(upgradeable) || upgradeable.IsLocked();
    public override bool IsDisabled() => true;
    public override bool HasKey() => false;
    public override string GetBackgroundSprite() => "quickmenu_deploy_0032";
    public override string GetConfirmationSprite() => "quickmenu_deploy_0035";

    public override string? GetTooltipTitle() => Localization.GetLocalizedString(tooltipTitleLocalizedKey);

    public override string? GetTooltipDescription() => !Exists(upgradeable) ? null
        : Utils.GetDefaultTextFormatter().Format(Localization.GetLocalizedString(tooltipLocalizedKey), upgradeable.GetTooltipData());

    /// <summary>It isn't a question of energy.</summary>
    public override PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.OK;

    public override string? GetTooltipErrorDescription() => GetTooltipDescription();
}
