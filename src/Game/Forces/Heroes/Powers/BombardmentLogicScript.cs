using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Drops one object after the other on a place until the time is over.</summary>
public abstract partial class BombardmentLogicScript : Component, PowerLogicScript, IConfigurationReceiver, Poolable
{
    protected const int MostTries = 10; // to find a place on walkable ground

    [NotAuthored, Setting("area")] public float area = 75;

    /// <summary>The objects hit this player's enemies.</summary>
    public int player;

    /// <summary>If false, the object stays and can strike again.</summary>
    public bool returnToPoolOnCompleted = true;

    [NameOf("sound")] public string launchSoundName = "";

    protected Vector2 basePosition;

    [Setting("time")] private readonly Accumulator cooldown = new() { total = 1 };
    private readonly Accumulator shootCooldown = new() { total = 0.1f };
    private AudioHandlerSoundGroup launchSound = null!;

    public bool IsShooting { get; private set; }

    /// <summary>The number of falling objects.</summary>
    protected abstract int Count { get; }

    public void SetDuration(float duration) { }

    public void Init(Vector2 position, PowerLogicObserver observer) => Fire(position);

    /// <summary>Ignored while objects are still falling.</summary>
    public void Fire(Vector2 position)
    {
        if (IsShooting) return;
        (IsShooting, basePosition) = (true, position);
        Transform.Place(position.ToVector3());
        cooldown.Deplete();
        shootCooldown.Fill();
        launchSound.Play();
        OnFired();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        shootCooldown.total = Count > 0 ? cooldown.total / Count : 0;
    }

    public void OnPooled() => IsShooting = false;

    protected static void ConfigureDamage(Configuration shot, Damage damage)
    {
        damage.minDamage = shot.GetFloat("minDamage");
        damage.maxDamage = shot.GetFloat("maxDamage");
        damage.areaDamageRange = shot.GetFloat("range");
        damage.damageType = shot.GetEnum<DamageType>("damageType");
    }

    protected virtual void OnFired() { }

    protected abstract void DropNext();

    protected override void OnCreate() => launchSound = new AudioHandlerSoundGroup(launchSoundName);

    protected override void OnPhysicsStep()
    {
        if (!IsShooting) return;
        cooldown.Increase(Time.Delta);
        if (cooldown.IsFull())
        {
            IsShooting = false;
            if (returnToPoolOnCompleted) PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        shootCooldown.Increase(Time.Delta);
        if (Count <= 0 || !shootCooldown.IsFull()) return;
        shootCooldown.Reset();
        DropNext();
    }
}
