using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A rain of missiles on an area. The first one hits exactly the chosen place.</summary>
public sealed partial class OrbitalStrikeLogicScript : BombardmentLogicScript
{
    private const float SecondsToHitSound = 1;

    public Template missileTemplate = null!;

    [NotAuthored, Setting("missileCount")] public int missileCount = 10;
    [Setting("missile?.considerAllMovementSpace?", Into = "considerAllMovementSpace")]
    [NotAuthored] public Damage missileDamage = new() { rangeType = RangeType.Area };

    /// <summary>Where a missile comes from, relative to the place that it hits.</summary>
    public Interval startPositionXOffset = new(-250, 250);

    /// <summary>How far from walkable ground a place can be, in mesh units.</summary>
    public float searchValidPositionRange = 30;

    [NameOf("sound")] public string hitSoundName = "";

    private AudioHandlerSoundGroup hitSound = null!;
    private Action playHitSound = null!;
    private DamageModifierBehaviour? damageModifier;
    private bool firstMissile;

    protected override int Count => missileCount;

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration); // before the pauses are calculated from their number
        base.OnConfiguration(configuration);
        if (configuration.GetConfiguration("missile", null) is not { } missile) return;
        ConfigureDamage(missile, missileDamage);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        damageModifier = Get<DamageModifierBehaviour>();
        hitSound = new AudioHandlerSoundGroup(hitSoundName);
        playHitSound = () => hitSound.Play(Transform);
    }

    protected override void OnFired()
    {
        firstMissile = true;
        Work.Call(Object, SecondsToHitSound, playHitSound);
    }

    protected override void DropNext()
    {
        var missile = PoolManager.Spawn(missileTemplate);
        if (missile == null) return;
        missile.Get<ProjectileDamageScript>()!.Configure(Object, missileDamage, PlayersManager.GetEnemies(player), damageModifier);
        missile.Get<OrbitalStrikeMissileScript>()!.Fire(startPositionXOffset.Random(), GetNextTarget());
    }

    private Vector2 GetNextTarget()
    {
        var target = basePosition;
        for (var i = 0; i < MostTries; i++)
        {
            target = firstMissile ? basePosition : basePosition + (Rng.InUnitCircle() * area).ApplyGamePerspective();
            firstMissile = false;
            if (NavMesh2dUtils.TryAdjustPositionToWorld(target, searchValidPositionRange, out var valid, NavMeshAreaMasks.Walkable)) return valid;
        }
        return target;
    }
}
