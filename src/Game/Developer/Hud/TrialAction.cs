using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Costs energy and calls what content names.</summary>
internal sealed class TrialAction : QuickMenuActionBehaviourAdapter
{
    // What is too dear has another disc below it and no green tick on it.
    private const string DiscOfDear = "quickmenu_deploy_0032";
    private const string TickOfDear = "quickmenu_deploy_0035";

    public string title = "";
    public string description = "";
    public string flavour = "";
    public MethodReference deed = new();

    private PlayerControllerBase player = null!; // from the start on

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (price < 0) player.GiveEnergyReward(-price);
        else player.ConsumeEnergy(price, spent: true);
        base.ActionConfirmed(quickMenu, button);
        deed.Call();
    }

    public override bool IsDisabled() => !player.HasEnergy(price);
    public override string GetBackgroundSprite() => IsDisabled() ? DiscOfDear : backgroundSprite;
    public override string GetConfirmationSprite() => IsDisabled() ? TickOfDear : confirmationSprite;
    public override string? GetPriceString() => price < 0 ? $"+{-price}" : null;
    public override string GetTooltipTitle() => title;
    public override string GetTooltipDescription() => description;
    public override string GetTooltipFlavour() => flavour;

    protected override void OnStart() => player = UniqueGameObjects.GetMainPlayer()!;
}
