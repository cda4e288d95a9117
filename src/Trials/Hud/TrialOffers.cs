using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Handles a generic menu: it takes the price, and calls the methods that content defines.</summary>
internal sealed class TrialOffers : Component, GenericQuickMenuActionAdapter
{
    public List<TrialOffer> offers = [];

    private PlayerControllerBase player = null!;

    public void ActionConfirmed(GenericQuickMenuActionConfiguration configuration, ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        player.ConsumeEnergy(configuration.cost, spent: true);
        configuration.currentLevel = Math.Min(configuration.currentLevel + 1, configuration.maxLevel);
        Find(configuration).deed.Call();
    }

    public string GetTooltipTitle(GenericQuickMenuActionConfiguration configuration) => configuration.actionKey;

    public string GetTooltipDescription(GenericQuickMenuActionConfiguration configuration) => Find(configuration).description;

    public bool IsDisabled(GenericQuickMenuActionConfiguration configuration) => !player.HasEnergy(configuration.cost);

    public bool IsLocked(GenericQuickMenuActionConfiguration configuration) => configuration.locked;

    protected override void OnStart() => player = UniqueGameObjects.GetMainPlayer()!;

    protected override void OnFrame()
    {
        foreach (var configuration in Get<GenericQuickMenuManagerConfigurationScript>()!.actionConfigurations)
            configuration.disabled = IsDisabled(configuration);
    }

    private TrialOffer Find(GenericQuickMenuActionConfiguration configuration) => offers.Find(offer => offer.key == configuration.actionKey)!;
}

internal sealed class TrialOffer
{
    public string key = "";
    public string description = "";
    public MethodReference deed = new();
}
