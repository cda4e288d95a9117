using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Alliances to be shared by several scenes.</summary>
public class PlayerAlliancesDataAsset : DataAsset, PlayerAlliancesProvider
{
    public List<PlayerAlliancesConfiguration> allianceConfigurations = [];

    bool IEngineObject.Exists => true;

    public List<PlayerAlliancesConfiguration> GetAllianceConfigurations() => allianceConfigurations;
}
