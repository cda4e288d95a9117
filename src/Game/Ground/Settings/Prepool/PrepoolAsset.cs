namespace Quellmarch.Settings;

/// <summary>The objects that similar stages need in large numbers, such as the shots of a faction or the debris of a planet.</summary>
public sealed class PrepoolAsset : DataAsset
{
    public List<PoolConfigurationData> prepoolDataList = [];
}
