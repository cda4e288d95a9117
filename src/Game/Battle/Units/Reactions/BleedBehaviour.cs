using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Shows blood when the unit is hit, using the entries of its list in turn.</summary>
public class BleedBehaviour : Component
{
    private const float SmallestHit = 0.001f;

    public List<BloodConfiguration> bloodConfigurations = [];
    public HealthBehaviour? healthBehaviour;

    protected readonly Accumulator spawnBloodCooldown = new() { total = Utils.RATE_DAMAGE_PARTICLES_TIME };

    private TargetableBehaviour? targetable;
    private int previousBloodConfigurationIndex;

    public void Hit(in DamageData damage)
    {
        if (bloodConfigurations.Count == 0 || !spawnBloodCooldown.IsFull() || damage.damage < SmallestHit) return;
        spawnBloodCooldown.Reset();
        if (targetable != null && !targetable.IsOnScreen) return;
        previousBloodConfigurationIndex = (previousBloodConfigurationIndex + 1) % bloodConfigurations.Count;
        Show(bloodConfigurations[previousBloodConfigurationIndex]);
    }

    protected override void OnCreate() => targetable = Get<TargetableBehaviour>();

    protected override void OnStart()
    {
        if (healthBehaviour == null) healthBehaviour = Get<HealthBehaviour>();
        if (healthBehaviour != null) healthBehaviour.EventDamageReceived.Add(OnDamageReceived);
    }

    protected override void OnDestroy()
    {
        if (healthBehaviour != null) healthBehaviour.EventDamageReceived.Remove(OnDamageReceived);
    }

    protected override void OnFrame() => spawnBloodCooldown.Increase(Time.Delta);

    protected void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (damage.bleed) Hit(damage);
    }

    private void Show(BloodConfiguration blood)
    {
        if (blood.animation.Length == 0) return;
        var particles = ParticleSystem.Instance;
        var particle = particles == null ? null : particles.Spawn();
        if (particle == null) return;
        particle.PlayAnimation(SpriteCache.Instance.GetAnimation(blood.animation));
        particle.layerScript!.SetLayer(Layer.LayerName.Bullets);
        var place = Transform.ToWorld(new Vector3(blood.offset, 0));
        particle.SetPosition3d(new Vector3(place.X, place.Y - blood.offset.Y, blood.offset.Y));
        particle.sprite!.FlipX = blood.flip;
    }
}
