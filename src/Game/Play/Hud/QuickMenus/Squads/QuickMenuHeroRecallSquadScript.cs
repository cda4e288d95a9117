using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>
/// Calls the hero home under the same rules as the button beside his portrait: it is free, and what a mission forbids its squads doesn't apply to
/// him.
/// </summary>
public sealed class QuickMenuHeroRecallSquadScript : QuickMenuDisbandSquadScript
{
    /// <summary>The template of its button. If it isn't set, the menu's is used.</summary>
    public Template? buttonTemplate;

    private Vector2? customButtonPosition;

    public void SetCustomButtonPosition(float x, float y) => customButtonPosition = new Vector2(x, y);

    public override bool IsConfirmationEnabled() => false;
    public override bool IsVisible() => true;
    public override bool IsLocked() => false;
    public override bool IsDisabled() => squad == null || !squad.CanRecall();
    public override string? GetTooltipTitle() => Localization.GetLocalizedString("TOOLTIP_RECALL_HERO_TITLE");
    public override string GetTooltipDescription() => Localization.GetLocalizedString("TOOLTIP_RECALL_HERO");
    public override string? GetTooltipErrorDescription() => Localization.GetLocalizedString("TOOLTIP_ERROR_HERO_STAYS");
    public override PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.OK;
    public override Vector2? GetCustomButtonPosition() => customButtonPosition;
    public override Template? GetActionDefaultButtonTemplate() => buttonTemplate;
}
