using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Alliances that several scenes share.</summary>
public sealed class PlayerAlliancesDataAsset : DataAsset, PlayerAlliancesProvider
{
    public List<PlayerAlliancesConfiguration> allianceConfigurations = [];

    bool IEngineObject.Exists => true;

    public List<PlayerAlliancesConfiguration> GetAllianceConfigurations() => allianceConfigurations;
}
