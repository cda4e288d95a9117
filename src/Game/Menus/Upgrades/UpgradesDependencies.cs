using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>Draws the lines between upgrades.</summary>
public interface UpgradesDependencies : IEngineObject
{
    /// <summary>Once for each pair; further calls do nothing.</summary>
    void AddDependency(UpgradesSkillTreeButtonScript start, UpgradesSkillTreeButtonScript end);

    /// <summary>The buttons have other places now.</summary>
    void Arrange();
}
