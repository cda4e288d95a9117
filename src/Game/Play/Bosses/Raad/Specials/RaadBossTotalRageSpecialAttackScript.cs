using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>He rages: his wounds close, and all soldiers burn, wherever they are.</summary>
public sealed class RaadBossTotalRageSpecialAttackScript : RaadBossSpecialAttackScript
{
    public ShakeCameraParameters shakeParameters;

    /// <summary>Shown on burning soldiers.</summary>
    public Template? damageEffectControllerTemplate;

    /// <summary>The healing over the whole duration.</summary>
    public float totalHealing = 500;

    public readonly Accumulator healingTime = new() { total = 1 };
    public readonly Accumulator damageTime = new() { total = 1 };

    [NameOf("text")] private const string Title = "NOTICE_KARST_RAGE_TITLE", Text = "NOTICE_KARST_RAGE";

    private const int MostNotices = 2; // after that, everybody knows

    private readonly Accumulator applyModifierCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly Damage damage = new();
    private readonly List<TargetableBehaviour> targets = [];
    private readonly Action<BaseDamageModifier> damageConfigurator;
    private bool healing, doingDamage, playingEndAnimation;

    private RaadBossModel model = null!;
    private RaadBossPowersActionBehaviour powersAction = null!;
    private World world = null!;

    private RaadBossFightView? fightView;
    private Notification told;
    private int notices;

    public RaadBossTotalRageSpecialAttackScript() => damageConfigurator = fire => fire.Configure(new BaseDamageModifierConfiguration
    {
        effectTemplate = damageEffectControllerTemplate,
        duration = damageTime.total,
        totalDamage = damage.maxDamage,
        damageType = damage.damageType,
        damageSource = Object,
    });

    public void SetFightView(RaadBossFightView? view) => fightView = view;

    /// <summary>He only does one thing at a time.</summary>
    public override bool AbilityCondition() => !powersAction.powersController.IsLoadingPowers();

    public override void DoSpecialAttack()
    {
        shakeParameters.Shake(Transform.Position);
        healingTime.Deplete();
        damageTime.Deplete();
        (healing, doingDamage) = (true, true);
        if (fightView != null) fightView.StartRegeneration();
        model.StartTotalRage();
        if (notices++ < MostNotices) BattleNotices.Tell(NotificationType.BaseLost, Title, Text, damageTime.total, ref told);
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (healing) Heal();
        if (doingDamage) Burn();
        if (!healing && !doingDamage && !playingEndAnimation) CalmDown();
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        StopHealing();
        doingDamage = playingEndAnimation = false;
        applyModifierCooldown.Fill();
        PutOut();
        model.OnTotalRageStopped();
    }

    protected override void Configure(Configuration block)
    {
        base.Configure(block);
        ConfigurationUtils.ConfigureDamage(block, damage, null);
        damageTime.total = shakeParameters.time = block.GetFloat("shakeTime", shakeParameters.time);
        if (block.GetConfiguration("healing", null) is { } heals)
        {
            totalHealing = heals.GetFloat("health", totalHealing);
            healingTime.total = heals.GetFloat("time", healingTime.total);
        }
        applyModifierCooldown.Fill();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        model = GetInChildren<RaadBossModel>(includeInactive: true)!;
        powersAction = Get<RaadBossPowersActionBehaviour>()!;
        world = UniqueGameObjects.GetWorld()!;
    }

    private void Heal()
    {
        health!.Heal(totalHealing * Time.Delta / healingTime.total);
        healingTime.Increase(Time.Delta);
        if (healingTime.IsFull()) StopHealing();
    }

    private void StopHealing()
    {
        if (healing && fightView != null) fightView.StopRegeneration();
        healing = false;
    }

    /// <summary>Includes soldiers that have arrived since the last call.</summary>
    private void Burn()
    {
        applyModifierCooldown.Increase(Time.Delta);
        if (applyModifierCooldown.IsFull())
        {
            CollectTargets();
            foreach (var target in targets) ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.RaadBossTotalRageDamage, damageConfigurator);
            applyModifierCooldown.Reset();
        }
        damageTime.Increase(Time.Delta);
        doingDamage = !damageTime.IsFull();
    }

    private void CalmDown()
    {
        playingEndAnimation = true;
        PutOut();
        model.StopTotalRage(Finish);
    }

    private void PutOut()
    {
        CollectTargets();
        foreach (var target in targets)
            if (target.modifiers != null) target.modifiers.RemoveModifier(ModifierIdentifiers.RaadBossTotalRageDamage);
    }

    private void CollectTargets()
    {
        targets.Clear();
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0))
            if (unit != null && unit.health != null && unit.IsAlive() && unit.Object.ActiveInScene) targets.Add(unit);
    }
}
