using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>The health of everything that can be damaged.</summary>
public class HealthBehaviour : Component
{
    public float initHealth;
    public float currentHealth;
}
