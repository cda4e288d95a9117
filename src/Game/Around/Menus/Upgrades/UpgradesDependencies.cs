namespace Quellmarch.Menus;

/// <summary>Draws the lines between upgrades.</summary>
public interface UpgradesDependencies : IEngineObject
{
    /// <summary>Adds a line once for each pair; further calls do nothing.</summary>
    void AddDependency(UpgradesSkillTreeButtonScript start, UpgradesSkillTreeButtonScript end);

    /// <summary>Has to be called when the buttons have moved.</summary>
    void Arrange();
}
