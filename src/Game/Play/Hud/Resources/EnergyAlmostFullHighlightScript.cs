using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Makes the energy counter glow while its bar is full.</summary>
public sealed class EnergyAlmostFullHighlightScript : Component
{
    private PlayerEnergyScript playerEnergy = null!;
    private ResourcesViewScript? resourcesView;
    private bool isHighlighted;

    protected override void OnStart()
    {
        playerEnergy = Get<PlayerEnergyScript>()!;
        resourcesView = GameObjectExtensions.Find<ResourcesViewScript>(UniqueGameObjects.RESOURCE_VIEW_ID);
    }

    protected override void OnLateFrame()
    {
        var full = playerEnergy.GetPercentage() >= 1;
        if (resourcesView == null || full == isHighlighted) return;
        isHighlighted = full;
        if (full) resourcesView.SetEnergyHighlightedLoopedMode();
        else resourcesView.StopEnergyHighlightedLoopedMode();
    }
}
