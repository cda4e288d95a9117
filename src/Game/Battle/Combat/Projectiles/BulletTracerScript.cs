using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Draws a line from the origin of a shot to its current position until it arrives.</summary>
public sealed class BulletTracerScript : Component
{
    public BulletTrace trace = null!;

    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> onArrived;
    private ProjectileBaseScript? projectileBase;
    private Vector3 startPosition;

    public BulletTracerScript() => onArrived = (_, _) => Forget();

    public ProjectileBaseScript? Projectile => projectileBase;

    /// <summary>Has to be called right after the shot.</summary>
    public void TraceProjectile(ProjectileBaseScript projectile)
    {
        Enabled = true;
        Forget();
        projectileBase = projectile;
        startPosition = projectile.GetPosition();
        trace.Trace(startPosition, startPosition);
        projectile.EventDestinationReached.Add(onArrived);
    }

    protected override void OnLateFrame()
    {
        if (projectileBase != null && projectileBase.IsActiveAndEnabled)
        {
            // The displayed position, which is slightly behind the real one.
            trace.Trace(startPosition, projectileBase.Transform.Shown with { Z = projectileBase.GetPosition().Z });
            return;
        }
        Forget();
        trace.DestroyTrace();
        Enabled = false;
    }

    private void Forget()
    {
        if (projectileBase != null) projectileBase.EventDestinationReached.Remove(onArrived);
        projectileBase = null;
    }
}
