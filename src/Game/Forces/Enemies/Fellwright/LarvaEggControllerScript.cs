using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Bursts in a ring of explosions, and leaves its shell behind.</summary>
public sealed class LarvaEggControllerScript : Component
{
    public Template eggDecalTemplate = null!;

    /// <summary>The shell's position relative to the egg.</summary>
    public Vector2 offset;
    public HealthBehaviour health = null!;
    public ProjectileHitConfiguration explosionConfiguration = new();

    /// <summary>Relative to the egg.</summary>
    public List<Vector2> explosionPositionList = [];

    private int cracks;

    public void KillEgg() => health.ForceKill();

    /// <summary>Bursts in one place, each time in a different one, but holds together.</summary>
    public void Crack() => Explode(Transform.Position.ToVector2() + explosionPositionList[cracks++ * 3 % explosionPositionList.Count]);

    protected override void OnCreate() => health.EventDeath.Add(OnDeath);

    protected override void OnDestroy()
    {
        if (health != null) health.EventDeath.Remove(OnDeath);
    }

    private void OnDeath(HealthBehaviour dead)
    {
        var place = Transform.Position.ToVector2();
        var shell = PoolManager.Spawn(eggDecalTemplate);
        if (shell != null) shell.Transform.Place((place + offset).ToVector3());
        foreach (var position in explosionPositionList) Explode(place + position);
    }

    private void Explode(Vector2 place)
    {
        var blast = explosionConfiguration.hitTemplate is { } template ? PoolManager.Spawn(template) : null;
        if (blast == null) return;
        var hit = blast.Get<ProjectileHitScript>()!;
        hit.Configure(explosionConfiguration);
        hit.Hit(new Vector3(place, 0), null, -Vector2.UnitY, hitOnTarget: false, hitOnGround: true,
            explosionConfiguration.useProjectileDirection, Layer.LayerName.Entities);
    }
}
