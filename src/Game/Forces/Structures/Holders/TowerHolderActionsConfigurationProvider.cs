namespace Quellmarch.Structures;

/// <summary>Added to a holder that only offers some of the towers.</summary>
public interface TowerHolderActionsConfigurationProvider : IEngineObject
{
    List<TowerHolderActionConfiguration> GetActionsConfiguration();
}

public sealed class TowerHolderActionsConfigurationProviderImpl : Component, TowerHolderActionsConfigurationProvider
{
    public List<TowerHolderActionConfiguration> actions = [];

    public List<TowerHolderActionConfiguration> GetActionsConfiguration() => actions;
}

/// <summary>A tower that can be built there.</summary>
public sealed class TowerHolderActionConfiguration
{
    public TowerType towerType;
}
