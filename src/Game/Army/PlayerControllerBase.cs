using Quellmarch.Engine;

namespace Quellmarch.Army;

/// <summary>One player of a battle.</summary>
public class PlayerControllerBase : Component
{
    public PlayerRace race;
}
