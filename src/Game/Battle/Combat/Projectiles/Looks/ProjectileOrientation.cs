namespace Quellmarch.Combat;

/// <summary>Rotates or mirrors the picture of a projectile according to its flight, in every frame.</summary>
public abstract class ProjectileOrientation : Component
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
    public ProjectileBehaviour? projectile;

    protected abstract void Show(ProjectileBehaviour projectile);

    protected void Show()
    {
        if (projectile != null) Show(projectile);
    }

    protected override void OnCreate()
    {
        if (projectile == null) projectile = Get<ProjectileBehaviour>();
    }

    protected override void OnStart() => Show();

    protected override void OnLateFrame() => Show();
}
