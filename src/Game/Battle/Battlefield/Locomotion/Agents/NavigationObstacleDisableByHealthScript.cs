namespace Quellmarch.Battlefield;

/// <summary>Lets units walk through the ruins of a destroyed structure.</summary>
public sealed class NavigationObstacleDisableByHealthScript : Component, Poolable
{
    private readonly Action<HealthBehaviour> onDeath;
    private NavMeshObstacle2d? obstacle;
    private HealthBehaviour? health;

    public NavigationObstacleDisableByHealthScript() => onDeath = OnDeath;

    public void OnPooled()
    {
        if (obstacle != null) obstacle.Enabled = true;
    }

    protected override void OnCreate()
    {
        obstacle = Get<NavMeshObstacle2d>();
        health = GetInParents<HealthBehaviour>(includeInactive: true);
    }

    protected override void OnEnable()
    {
        if (health != null) health.EventDeath.Add(onDeath);
    }

    protected override void OnDisable()
    {
        if (health != null) health.EventDeath.Remove(onDeath);
    }

    private void OnDeath(HealthBehaviour health)
    {
        if (obstacle != null) obstacle.Enabled = false;
    }
}
