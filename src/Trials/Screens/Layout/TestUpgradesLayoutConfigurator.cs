namespace Quellmarch.Developer;

/// <summary>The measurements that all columns below it share.</summary>
internal sealed class TestUpgradesLayoutConfigurator : Component
{
    public int upgradeRows = 7;
    public float dependencyColumnWidth = 100;
    public float upgradesColumnWidth = 150;
}
