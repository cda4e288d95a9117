namespace Quellmarch.Settings;

/// <summary>The number of copies of a template to create in advance.</summary>
public struct PoolConfigurationData
{
    public Template template;
    public int count;
}
