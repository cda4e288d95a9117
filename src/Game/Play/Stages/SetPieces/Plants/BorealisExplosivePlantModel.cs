namespace Quellmarch.Stages;

/// <summary>The visible part of an explosive plant.</summary>
public abstract class BorealisExplosivePlantModel : Component
{
    public abstract void ChangeState(BorealisExplosivePlant plant);

    public abstract void Explode(BorealisExplosivePlant plant);
}
