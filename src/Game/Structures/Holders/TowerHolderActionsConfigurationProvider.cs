using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>On a holder that doesn't offer every tower.</summary>
public interface TowerHolderActionsConfigurationProvider : IEngineObject
{
    List<TowerHolderActionConfiguration> GetActionsConfiguration();
}

public class TowerHolderActionsConfigurationProviderImpl : Component, TowerHolderActionsConfigurationProvider
{
    public List<TowerHolderActionConfiguration> actions = [];

    public List<TowerHolderActionConfiguration> GetActionsConfiguration() => actions;
}

/// <summary>A tower that can be built there.</summary>
public class TowerHolderActionConfiguration
{
    public TowerType towerType;
}
