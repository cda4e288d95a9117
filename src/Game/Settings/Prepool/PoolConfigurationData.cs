using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>So many copies of a template, made before anybody needs them.</summary>
public struct PoolConfigurationData
{
    public Template template;
    public int count;
}
