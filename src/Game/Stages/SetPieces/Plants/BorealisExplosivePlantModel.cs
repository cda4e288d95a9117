using Quellmarch.Engine;

namespace Quellmarch.Stages;

/// <summary>What is seen of an explosive plant.</summary>
public abstract class BorealisExplosivePlantModel : Component
{
    public abstract void ChangeState(BorealisExplosivePlant plant);

    public abstract void Explode(BorealisExplosivePlant plant);
}
