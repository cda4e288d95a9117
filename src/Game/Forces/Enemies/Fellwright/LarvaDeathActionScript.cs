using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Stops everything that the larva does. <see cref="LarvaDeathControllerScript"/> handles its body.</summary>
public sealed class LarvaDeathActionScript : DeathActionScript
{
    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (CanHandleDeath()) PerformDeath();
    }
}
