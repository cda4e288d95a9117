using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>For some seconds, the tank leaves gas: behind it while it drives, and around it while it doesn't.</summary>
public sealed class HeroTankChemicalCloudPowerBehaviour : HeroTankPowerBehaviour
{
    private const float OverItself = 14;
    private const float NoWeakness = 1, NoReduction = 0; // clouds are reused, so the previous hero's values have to be reset

    /// <summary>Has an <see cref="AreaEffectDamage"/> and a <see cref="HeroTankChemicalEffectDelegate"/>.</summary>
    public Template smokeTemplate = null!;

    /// <summary>Positions around a tank that isn't moving.</summary>
    public Vector2[] smokePossibleOffsets = [];
    [NameOf("sound")] public string cloudSoundName = "";

    private readonly Accumulator smokeSpawnCooldown = new() { total = 0.6f };
    private readonly Accumulator smokingDurationCooldown = new() { total = 6 };
    private GenericAreaDamageConfiguration cloud = new() { duration = 2, modifierDuration = 2, range = 100, totalDamage = 100 };
    private IAudiable cloudSound = null!;
    private float enemiesDamageMultiplier = NoWeakness;
    private float reduceArmorAmmount = NoReduction;
    private int posIndex;

    public bool smokeEnabled { get; private set; }

    public override void EndPower()
    {
        base.EndPower();
        OnSpecialFinished();
    }

    public void OnSpecialFinished()
    {
        smokeEnabled = false;
        OnPowerCompleted();
    }

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        smokingDurationCooldown.total = specialConfiguration.GetFloat("duration");
        var block = specialConfiguration.GetConfiguration("cloud");
        cloud.duration = block.GetFloat("duration");
        cloud.range = block.GetFloat("range");
        cloud.modifierDuration = block.GetFloat("modifierDuration");
        cloud.totalDamage = block.GetFloat("totalDamage");
        cloud.damageType = block.GetEnum<DamageType>("areaDamageType");
        cloud.targetType = block.GetEnum<TargetType>("areaTargetType");
        cloud.movementSpace = block.GetEnum<MovementSpaceType>("movementSpaceType");
        cloud.damageRangeType = RangeType.Melee;
        enemiesDamageMultiplier = block.GetBool("specialWeaknessEnabled", false) ? block.GetFloat("enemiesDamageMultiplier") : NoWeakness;
        reduceArmorAmmount = block.GetBool("specialReduceArmorEnabled", false) ? -block.GetFloat("reduceArmorAmmount") : NoReduction;
    }

    protected override void Begin()
    {
        smokeEnabled = true;
        smokingDurationCooldown.Reset();
        cloudSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        cloudSound = new AudioHandlerSoundGroup(cloudSoundName);
    }

    protected override void OnLateFrame()
    {
        smokeSpawnCooldown.Increase(Time.Delta);
        smokingDurationCooldown.Increase(Time.Delta);
        if (!smokeEnabled) return;
        if (smokeSpawnCooldown.IsFull())
        {
            SpawnSmoke(FindPlace());
            smokeSpawnCooldown.Reset();
        }
        if (smokingDurationCooldown.IsFull()) OnSpecialFinished();
    }

    /// <summary>A tank that isn't moving never uses the same place twice in a row.</summary>
    private Vector2 FindPlace()
    {
        var here = Transform.Position.ToVector2();
        if (movement.IsMoving() || smokePossibleOffsets.Length == 0) return here + new Vector2(0, OverItself);
        var next = Rng.Range(0, smokePossibleOffsets.Length);
        posIndex = next == posIndex ? (next + 1) % smokePossibleOffsets.Length : next;
        return here + smokePossibleOffsets[posIndex];
    }

    private void SpawnSmoke(Vector2 at)
    {
        var smoke = PoolManager.Spawn(smokeTemplate);
        if (smoke == null) return;
        smoke.Transform.Place(at.ToVector3());
        var effect = smoke.Get<HeroTankChemicalEffectDelegate>()!;
        effect.Configure(cloud.duration, enemiesDamageMultiplier, reduceArmorAmmount);
        (cloud.damageSource, cloud.targetPlayers) = (Object, targetable.EnemyPlayers);
        smoke.Get<AreaEffectDamage>()!.Init(cloud);
    }
}
