namespace Quellmarch.Structures;

/// <summary>The specials of a tower, by number, as seen by the menu that sells them.</summary>
public interface SpecialsContainer : IEngineObject
{
    int Count { get; }
    bool IsLocked(int special);

    /// <summary>Whether the special is too expensive or at its highest level.</summary>
    bool IsDisabled(int special);
    int GetPrice(int special);
    int GetLevel(int special);
    int GetMaxLevels(int special);
    void Upgrade(int special);
    bool CanHitFlyers(int special);
    string GetQuickMenuSprite(int special);
    string GetTooltipTitle(int special);
    string GetTooltipDescription(int special);
    string GetTooltipFlavour(int special);
}
