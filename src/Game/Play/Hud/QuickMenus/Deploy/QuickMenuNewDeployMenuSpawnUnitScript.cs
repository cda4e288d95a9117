using Quellmarch.Army;
using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Deploys a squad at the structure that the menu belongs to.</summary>
public sealed class QuickMenuNewDeployMenuSpawnUnitScript : QuickMenuPurchaseActionBehaviour
{
    private const string TooltipTitleFormat = "TOOLTIP_UNIT_DEPLOY_{0}_TITLE";
    private const string TooltipDescriptionFormat = "TOOLTIP_UNIT_DEPLOY_{0}_DESCRIPTION";

    /// <summary>The key of the structure's action.</summary>
    public string actionConfigurationKey = "";

    private readonly PlayerActionParametersImpl parameters = new(); // the structure knows the positions
    private PlayerActionProcessor? actionProcessor;
    private PlayerAction? playerAction;

    private Template? SquadTemplate => playerAction is PlayerActionDeploySquad deploy
        && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player ? player.GetSquadTemplate(deploy.SquadType) : null;

    public void SetPlayerActionsProcessor(SceneObject structure)
    {
        actionProcessor = structure.Get<PlayerActionProcessor>();
        playerAction = structure.Get<PlayerActionsContainer>()!.GetAction<PlayerAction>(actionConfigurationKey);
    }

    /// <summary>The price is at the family's button.</summary>
    public override int GetPrice() => 0;

    public override bool IsDisabled() => GetTooltipErrorType() != PlayerActionPerformResult.OK;

    public override bool IsLocked() => playerAction == null || actionProcessor!.IsLocked(playerAction);

    public override string GetLockedReason() => LockReasons.Of(SquadTemplate?.Name);

    public override PlayerActionPerformResult GetTooltipErrorType() =>
        playerAction == null ? PlayerActionPerformResult.OK : actionProcessor!.CanPerformAction(playerAction);

    public override string? GetTooltipTitle() => playerAction?.TooltipKey is { } kind ? GetTitle(kind) : null;

    public override string? GetTooltipDescription() => playerAction?.TooltipKey is { } kind ? GetDescription(kind) : null;

    public override string? GetTooltipWarning() => FlyerWarning.Of(SquadTemplate);

    /// <summary>The name of a kind of squad, such as "ARMY_MARINE".</summary>
    public static string GetTitle(string kind) => Localization.GetLocalizedString(string.Format(TooltipTitleFormat, kind));

    public static string GetDescription(string kind) => Localization.GetLocalizedString(string.Format(TooltipDescriptionFormat, kind));

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (playerAction == null) return;
        parameters.Clear();
        actionProcessor!.PerformAction(playerAction, parameters);
    }

    protected override void OnStart()
    {
        if (actionProcessor == null && Exists(Get<PlayerActionsContainer>())) SetPlayerActionsProcessor(Object);
    }
}
