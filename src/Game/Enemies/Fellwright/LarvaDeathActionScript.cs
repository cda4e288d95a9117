using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The larva acts no more. Its body is the business of <see cref="LarvaDeathControllerScript"/>.</summary>
public class LarvaDeathActionScript : DeathActionScript
{
    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (CanHandleDeath()) PerformDeath();
    }
}
