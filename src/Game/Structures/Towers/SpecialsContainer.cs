using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>The specials of a tower, by their number, as the menu sees them that sells them.</summary>
public interface SpecialsContainer : IEngineObject
{
    bool IsLocked(int special);

    /// <summary>Too dear, or bought to the end.</summary>
    bool IsDisabled(int special);
    int GetPrice(int special);
    int GetLevel(int special);
    int GetMaxLevels(int special);
    void Upgrade(int special);
    string GetQuickMenuSprite(int special);
    string GetTooltipTitle(int special);
    string GetTooltipDescription(int special);
    string GetTooltipFlavour(int special);
}
