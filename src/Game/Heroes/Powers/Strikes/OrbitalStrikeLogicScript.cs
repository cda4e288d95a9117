using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Rains missiles on an area, the first on the very place that was chosen.</summary>
public class OrbitalStrikeLogicScript : BombardmentLogicScript
{
    private const float SecondsToHitSound = 1;

    public Template missileTemplate = null!;

    [NotAuthored] public int missileCount = 10;
    [NotAuthored] public Damage missileDamage = new() { rangeType = RangeType.Area };

    /// <summary>Also those who called it.</summary>
    public bool hitsEverybody;

    /// <summary>Where a missile comes from, beside the place that it hits.</summary>
    public Interval startPositionXOffset = new(-250, 250);

    /// <summary>How far a place may lie beside the walkable ground, in mesh units.</summary>
    public float searchValidPositionRange = 30;

    [NameOf("sound")] public string hitSoundName = "";

    private static readonly List<string> everybody = [.. Players.PLAYERS_ARRAY];

    private AudioHandlerSoundGroup hitSound = null!; // these from its creation on
    private Action playHitSound = null!;
    private DamageModifierBehaviour? damageModifier;
    private bool firstMissile;

    protected override int Count => missileCount;

    public override void OnConfiguration(Configuration configuration)
    {
        missileCount = configuration.GetInt("missileCount");
        base.OnConfiguration(configuration);
        if (configuration.GetConfiguration("missile", null) is not { } missile) return;
        ConfigureDamage(missile, missileDamage);
        missileDamage.considerAllMovementSpace = missile.GetBool("considerAllMovementSpace", missileDamage.considerAllMovementSpace);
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
        missile.Get<ProjectileDamageScript>()!.Configure(Object, missileDamage, hitsEverybody ? everybody : PlayersManager.GetEnemies(player), damageModifier);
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
