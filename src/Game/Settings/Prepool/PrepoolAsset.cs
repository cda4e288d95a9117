using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>What stages of one kind need many of: the shots of a faction, the debris of a planet.</summary>
public sealed class PrepoolAsset : DataAsset
{
    public List<PoolConfigurationData> prepoolDataList = [];
}
