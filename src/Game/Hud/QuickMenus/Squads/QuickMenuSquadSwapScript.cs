using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Makes another kind of its family out of a squad. The button of the kind that it is lies grey among the others.</summary>
public sealed class QuickMenuSquadSwapScript : QuickMenuActionBehaviourAdapter
{
    /// <summary>The kind, set by the menu: "ArmyMarine".</summary>
    [NotAuthored] public string advancedSquadType = "";
    [NotAuthored] public string tooltipKey = "";
    [NotAuthored] public bool isDisabled;

    private SquadBehaviour? squad;
    private Template? squadTemplate;
    private ArmyPlayerController? player;
    private Vector2? customButtonPosition;
    private bool isAvailable = true;

    public void ConfigureSquad(SquadBehaviour squad)
    {
        this.squad = squad;
        player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        squadTemplate = player == null ? null : player.GetSquadTemplate(advancedSquadType);
    }

    public void SetAvailable(bool available) => isAvailable = available;

    public void SetCustomButtonPosition(float x, float y) => customButtonPosition = new Vector2(x, y);

    /// <summary>Nothing happens if it can't change now.</summary>
    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (!CanSwap() || !player!.SwapSquad(squad!, squadTemplate!)) return;
        player.swapSquadCooldown.Deplete();
    }

    public override bool IsVisible() => isAvailable;
    public override bool IsConfirmationEnabled() => false;
    public override bool IsDisabled() => isDisabled || !CanSwap();

    /// <summary>It is of this kind already.</summary>
    public override bool IsActivationEnabled() => squad != null && squadTemplate != null && squad.squadType == advancedSquadType;

    public override bool IsLocked() => squadTemplate == null || !IsActivationEnabled() && (isLocked || !IsAllowed(squadTemplate));

    public override string GetLockedReason() => LockReasons.Of(squadTemplate?.Name);

    public override string GetTooltipTitle() => QuickMenuNewDeployMenuSpawnUnitScript.GetTitle(tooltipKey);
    public override string GetTooltipDescription() => QuickMenuNewDeployMenuSpawnUnitScript.GetDescription(tooltipKey);

    public override PlayerActionPerformResult GetTooltipErrorType() =>
        IsActivationEnabled() ? PlayerActionPerformResult.OK : PlayerActionPerformResult.ERROR_ENERGY;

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
