using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>His roar frightens the enemies around him, who then hit less hard. With upgrades, they freeze and his friends hit harder.</summary>
public sealed partial class HeroDuzevuTauntActionBehaviour : AnimatedHeroPowerBehaviour
{
    [NameOf("text")] private const string InTheAir = "REFUSED_IN_THE_AIR";

    public Template? enemiesLessDamageModifierEffectTemplate;
    public Template? alliesMoreDamageModifierEffectTemplate;
    public Template? enemiesStunModifierEffectTemplate;
    [Setting("range?", Into = "maxRange")] public readonly Range range = new(0, 200);

    private readonly List<TargetableBehaviour> tmpTargets = [];
    private readonly ClosestTargetSearcher targetSearcher = new();
    private readonly TargetSearcherParams searcherParams = new()
    {
        checkInsideVision = false, ignoreBarriers = true, targetType = TargetType.Unit,
        movementTargetType = MovementSpaceType.All, ignoreCanBeTarget = true, ignoreSelf = false,
    };
    private readonly Action<BaseDamageBuffModifier> weaken, strengthen;
    private readonly Action<BaseStunModifier> stun;
    private HeroDuzevuStateController stateController = null!;
    [Setting("duration?")] private float tauntDuration = 5;
    [Setting("enemiesDamageMultiplier?")] private float enemiesDamageMultiplier = 0.5f;
    [Setting("power1DamageBuff.enabled", false)] private bool power1AlliesMoreDamage;
    [Setting("power2Stun.enabled", false)] private bool power2Stun;
    [Setting("power1DamageBuff.alliesDamageMultiplier?")] private float power1AlliesMoreDamageMultiplier = 1.5f;
    [Setting("power2Stun.stunDuration?")] private float power2StunDuration = 1;

    public HeroDuzevuTauntActionBehaviour()
    {
        weaken = modifier => modifier.Configure(enemiesLessDamageModifierEffectTemplate, tauntDuration, enemiesDamageMultiplier);
        strengthen = modifier => modifier.Configure(alliesMoreDamageModifierEffectTemplate, tauntDuration, power1AlliesMoreDamageMultiplier);
        stun = modifier => modifier.Configure(enemiesStunModifierEffectTemplate, power2StunDuration);
    }

    public override string Obstacle => stateController.IsOnFloor ? "" : InTheAir;

    /// <summary>Only while he is on the ground.</summary>
    public override bool CanInvoke() => stateController.IsOnFloor && base.CanInvoke();

    protected override void OnCreate()
    {
        base.OnCreate();
        stateController = Get<HeroDuzevuStateController>()!;
        targetSearcher.Init();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
    }

    protected override void StartPower()
    {
        foreach (var enemy in Collect(PlayerAllianceType.Enemy))
        {
            ModifierUtils.AddModifier(enemy.modifiers, ModifierIdentifiers.HeroDuzevuTauntDamageBuffEnemy, weaken);
            if (power2Stun) ModifierUtils.AddModifier(enemy.modifiers, ModifierIdentifiers.HeroDuzevuTauntStunEnemy, stun);
        }
        if (power1AlliesMoreDamage)
            foreach (var ally in Collect(PlayerAllianceType.Ally))
                ModifierUtils.AddModifier(ally.modifiers, ModifierIdentifiers.HeroDuzevuTauntDamageBuffAlly, strengthen);
        tmpTargets.Clear();
    }

    private List<TargetableBehaviour> Collect(PlayerAllianceType alliance)
    {
        tmpTargets.Clear();
        searcherParams.targetAllianceType = alliance;
        targetSearcher.CollectValidTargets(searcherParams, range, Transform.Position.ToVector2(), tmpTargets);
        return tmpTargets;
    }
}
