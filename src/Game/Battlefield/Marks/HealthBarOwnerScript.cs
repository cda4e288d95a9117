using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Shows the health of its object in a bar above it.</summary>
public class HealthBarOwnerScript : Component
{
    public virtual void Configure(HealthBarConfiguration configuration) => throw new NotImplementedException();
}
