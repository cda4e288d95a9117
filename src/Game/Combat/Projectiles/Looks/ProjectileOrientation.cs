using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Turns or mirrors the picture of a projectile after its flight, in every frame.</summary>
public abstract class ProjectileOrientation : Component
{
    /// <summary>Its own object's, if content names none.</summary>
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
