using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Changes a squad into a different kind of its family. The button of its current kind is gray.</summary>
public sealed class QuickMenuSquadSwapScript : QuickMenuActionBehaviourAdapter
{
    /// <summary>The kind of squad, set by the menu, for example "ArmyMarine".</summary>
    [NotAuthored] public string advancedSquadType = "";
    [NotAuthored] public string tooltipKey = "";
    [NotAuthored] public bool isDisabled;

    [NameOf("text")] private const string StillChanging = "TOOLTIP_ERROR_STILL_CHANGING", JustChanged = "TOOLTIP_ERROR_JUST_CHANGED";

    private SquadBehaviour? squad;
    private Template? squadTemplate;
    private ArmyPlayerController? player;
    private Vector2? customButtonPosition;
    private bool isAvailable = true;

    private static bool IsAnybodyChanging => UniqueGameObjects.GetWorld()!.GetSquads().Exists(static squad => squad.isSwapping);

    public void ConfigureSquad(SquadBehaviour squad)
    {
        this.squad = squad;
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        squadTemplate = player == null ? null : player.GetSquadTemplate(advancedSquadType);
    }

    public void SetAvailable(bool available) => isAvailable = available;

    public void SetCustomButtonPosition(float x, float y) => customButtonPosition = new Vector2(x, y);

    /// <summary>Does nothing if the squad can't change now.</summary>
    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (!CanSwap() || !player!.SwapSquad(squad!, squadTemplate!)) return;
        player.swapSquadCooldown.Deplete();
        squad!.swapPerSquadCooldown.Deplete();
    }

    public override bool IsVisible() => isAvailable;
    public override bool IsConfirmationEnabled() => false;
    public override bool IsDisabled() => isDisabled || !CanSwap();

    /// <summary>True if the squad is already of this kind.</summary>
    public override bool IsActivationEnabled() => squad != null && squadTemplate != null && squad.squadType == advancedSquadType;

    public override bool IsLocked() => squadTemplate == null || !IsActivationEnabled() && (isLocked || !IsAllowed(squadTemplate));

    public override string GetLockedReason() => LockReasons.Of(squadTemplate?.Name);

    public override string GetTooltipTitle() => QuickMenuNewDeployMenuSpawnUnitScript.GetTitle(tooltipKey);
    public override string GetTooltipDescription() => QuickMenuNewDeployMenuSpawnUnitScript.GetDescription(tooltipKey);
    public override string? GetTooltipWarning() => FlyerWarning.Of(squadTemplate);

    /// <summary>It costs no energy: only one squad can change at a time.</summary>
    public override PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.OK;

    public override string? GetTooltipErrorDescription() =>
        IsActivationEnabled() ? null : Localization.GetLocalizedString(IsAnybodyChanging ? StillChanging : JustChanged);

    public override int GetPrice() => 0;
    public override string GetLockedSprite() => "quickmenu_deploy_0038";
    public override string? GetDisabledSprite() => null;
    public override Vector2? GetCustomButtonPosition() => customButtonPosition;

    protected override void OnEnable()
    {
        if (squad != null) ConfigureSquad(squad);
    }

    private bool CanSwap() =>
        player != null && squad != null && squadTemplate?.Get<SquadBehaviour>() is { } target && player.CanSwap(squad, target);

    private bool IsAllowed(Template template) => player!.actionsConfiguration is var allowed && (allowed == null || allowed.IsEnabled(template));
}
