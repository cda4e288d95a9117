namespace Quellmarch.Battlefield;

/// <summary>Uses a warning from the pool while its object is in the world.</summary>
public sealed class UnderAttackWarningOwnerScript : Component
{
    private SceneObject? underAttackWarningObject;

    public void CreateWarning(Template template)
    {
        DestroyWarning();
        underAttackWarningObject = PoolManager.Spawn(template);
        if (underAttackWarningObject != null) underAttackWarningObject.Get<HealthWarning>()!.SetHealth(Get<HealthBehaviour>()!);
    }

    /// <summary>For damage that doesn't come from a hit.</summary>
    public void Warn()
    {
        if (underAttackWarningObject != null) underAttackWarningObject.Get<HealthWarning>()!.Warn();
    }

    public void DestroyWarning()
    {
        if (underAttackWarningObject != null) underAttackWarningObject.Get<HealthWarning>()!.Release();
        underAttackWarningObject = null;
    }
}
