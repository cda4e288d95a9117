using Quellmarch.Engine.Content;

namespace Quellmarch.Combat;

/// <summary>Lets guardians reflect a bullet in flight.</summary>
[Requires(typeof(BulletProjectileScript))]
public sealed class GuardianReflectableLaser : Component
{
    private GuardianLasersManager? manager;

    public BulletProjectileScript Bullet { get; private set; } = null!;

    public ProjectileDamageScript? Damage { get; private set; }

    protected override void OnCreate()
    {
        manager = GuardianLasersManager.Find();
        Bullet = Get<BulletProjectileScript>()!;
        Damage = Get<ProjectileDamageScript>();
    }

    protected override void OnEnable()
    {
        if (manager != null) manager.Register(this);
    }

    protected override void OnDisable()
    {
        if (manager != null) manager.Unregister(this);
    }
}
