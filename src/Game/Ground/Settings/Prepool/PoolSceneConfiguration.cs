namespace Quellmarch.Settings;

/// <summary>The pools that are filled before a stage starts, so that its first waves don't have to create their objects.</summary>
public sealed class PoolSceneConfiguration : DataAsset
{
    /// <summary>Usually one for all stages and a few for this stage. If a template is in several of them, the numbers are added up.</summary>
    public List<PrepoolAsset> configurations = [];

    /// <summary>Replaces the existing pools of these templates.</summary>
    public void ConfigurePool()
    {
        PoolManager.init();
        foreach (var (_, data) in GetMergedConfigurations())
            if (data.count > 0)
                PoolManager.AddPool(data.template, PoolManager.CreatePool(data.template, data.count));
    }

    /// <summary>Sorted in the order in which the templates first appear, with their names as keys.</summary>
    public OrderedDictionary<string, PoolConfigurationData> GetMergedConfigurations()
    {
        var merged = new OrderedDictionary<string, PoolConfigurationData>();
        foreach (var data in configurations.SelectMany(list => list.prepoolDataList))
        {
            var sum = merged.GetValueOrDefault(data.template.Name, data with { count = 0 });
            sum.count += data.count;
            merged[data.template.Name] = sum;
        }
        return merged;
    }
}
