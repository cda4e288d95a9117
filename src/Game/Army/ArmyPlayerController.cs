using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>The human player of a battle.</summary>
public class ArmyPlayerController : PlayerControllerBase
{
    /// <summary>How far around a touch units are taken into a selection of several.</summary>
    public float multipleSelectionTouchAreaMultiplier = 1;
}
