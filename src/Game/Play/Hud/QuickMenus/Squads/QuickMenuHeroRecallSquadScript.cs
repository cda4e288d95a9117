using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Calls the hero home, which costs energy here, unless the battle shows none. What a mission forbids its squads applies to him too.</summary>
public sealed class QuickMenuHeroRecallSquadScript : QuickMenuDisbandSquadScript
{
    public int energyCost = 15;

    /// <summary>The template of its button. If it isn't set, the menu's is used.</summary>
    public Template? buttonTemplate;

    private Vector2? customButtonPosition;

    private bool HasEnergy => Player == null || Player.HasEnergy(GetPrice());

    public void SetCustomButtonPosition(float x, float y) => customButtonPosition = new Vector2(x, y);

    /// <summary>The energy is only taken if he leaves.</summary>
    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        var price = GetPrice();
        if (Recall()) Player!.ConsumeEnergy(price, spent: false);
    }

    public override bool IsConfirmationEnabled() => false;
    public override bool IsDisabled() => !HasEnergy || squad == null || !squad.CanRecall();
    public override string? GetTooltipTitle() => Localization.GetLocalizedString("TOOLTIP_RECALL_HERO_TITLE");
    public override string GetTooltipDescription() => Localization.GetLocalizedString("TOOLTIP_RECALL_HERO");

    public override string? GetTooltipErrorDescription() =>
        HasEnergy ? Localization.GetLocalizedString("TOOLTIP_ERROR_HERO_STAYS") : base.GetTooltipErrorDescription();

    public override PlayerActionPerformResult GetTooltipErrorType() => HasEnergy ? PlayerActionPerformResult.OK : PlayerActionPerformResult.ERROR_ENERGY;

    public override int GetPrice() => UniqueGameObjects.GetResourcesView() is { IsEnergyShown: false } ? 0 : energyCost;
    public override Vector2? GetCustomButtonPosition() => customButtonPosition;
    public override Template? GetActionDefaultButtonTemplate() => buttonTemplate;
}
