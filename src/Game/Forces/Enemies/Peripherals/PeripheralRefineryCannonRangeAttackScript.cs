using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>The cannons of the Peripherals' refinery. They spread a burst of rockets over all targets in range.</summary>
public sealed class PeripheralRefineryCannonRangeAttackScript : GenericTwoCannonRangeAttackScript
{
    /// <summary>Seconds.</summary>
    public float delayBetweenShots = 0.5f;

    /// <summary>Shown where each rocket starts.</summary>
    public ProjectileParticleConfiguration projectileStart = new();

    private readonly List<TargetableBehaviour> targets = [];
    private int currentTargetIndex;
    private int authoredBullets; // for both cannons together

    public override float AttackDuration => damageCooldown.cooldown * delayBetweenShots * (bulletsToFire * cannons.Count);

    public override TargetableBehaviour? FindBestTarget(Range range, Vector2 rangeCenter)
    {
        targets.Clear();
        if (!CanAttack) return null;
        UpdateSearcherParams();
        CollectValidTargets(targets);
        return targets.Count == 0 ? null : targets[0];
    }

    /// <summary>The attack lasts as long as a cannon's clip plus all delays.</summary>
    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        if (configuration.GetConfiguration("range", null) is not { } block) return;
        bulletsToFire = remainingBullets = Math.Max(1, block.GetInt("bulletsToFire", authoredBullets) / cannons.Count);
        delayBetweenShots = fireTimeCooldown.total = rocketsFireDelay = block.GetFloat("cannonDelay", 0.5f);
        damageCooldown.cooldown += delayBetweenShots * cannons.Count;
    }

    protected override void CustomConfigureDamageCooldown() => damageCooldown.cooldown = AttackClipDuration;

    /// <summary>The rockets are fired at the targets in turn. If the next target is gone, the previous one is used again.</summary>
    protected override void SpawnRocket(Vector3 startOffset)
    {
        if (targets.Count > 0)
        {
            currentTargetIndex = (currentTargetIndex + 1) % targets.Count;
            if (ValidateTarget(targets[currentTargetIndex])) SetTarget(targets[currentTargetIndex]);
            else targets.RemoveAt(currentTargetIndex--);
        }
        base.SpawnRocket(startOffset);
    }

    protected override void SpawnDefaultRocket(Vector3 startOffset)
    {
        base.SpawnDefaultRocket(startOffset);
        if (projectileStart.template != null) ParticleSystem.Instance.Spawn(Object, GetStart(startOffset), Vector3.UnitY, projectileStart, 1);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        authoredBullets = bulletsToFire;
    }
}
