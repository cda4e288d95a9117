using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// There is a chance that a deadly hit only knocks him out. He can't be hurt while he is unconscious, or for a moment after he gets up.
/// </summary>
public sealed partial class HeroRizerarResilienceScript : ActionBehaviour, IConfigurationReceiver
{
    [NameOf("clip")] public string stunClipName = "";
    [NameOf("clip")] public string stunRecoverClipName = "hero_rizerar_Stun_Recover";

    [Setting("specialResilience.cooldown")] private readonly Accumulator stunChanceCooldown = new();
    [Setting("specialResilience.stunDuration")] private readonly Accumulator stunDurationCooldown = new();
    private readonly Action<HeroMarinePowerInvencibleModifier> modConfigurator;
    private HealthBehaviour health = null!;
    private TargetableBehaviour targetable = null!;
    private SpriteAnimator animationController = null!;
    private Clip stunClip = null!, stunRecoverClip = null!;
    private RecallActionScript? recallAction;

    [Setting("specialResilience.stun_chance")] private float stunChance; // in percent
    [Setting("specialResilience.minLife")] private float minLife;
    [Setting("specialResilience.after_stun_invincible_duration")] private float invencibleDuration;
    [Setting("specialResilience.damage_reduction")] private float damageReductionMultiplier; // from 0 to 1
    [Setting("specialResilience.special2ToughNailsEnabled", false)] private bool toughNailsEnabled;
    private bool stunned;  // unconscious; afterward he gets up
    private bool isHeld;   // true until everything that the stun has turned off is on again

    public HeroRizerarResilienceScript() => modConfigurator = invincible => invincible.Configure(null, invencibleDuration);

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override bool Run() => isActive;

    public override void RunPassive()
    {
        stunChanceCooldown.Increase(Time.Delta);
        if (!isActive) return;
        if (!stunned)
        {
            if (!animationController.IsPlaying(stunRecoverClip)) RemoveStun();
            return;
        }
        stunDurationCooldown.Increase(Time.Delta);
        if (stunDurationCooldown.IsFull()) RecoverStun();
    }

    /// <summary>Whatever ends it, he is himself again.</summary>
    public override void OnStopRunning()
    {
        base.OnStopRunning();
        RemoveStunLogic();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        stunChanceCooldown.Fill();
        // Attacks with a bonus against ranged units no longer get it against him.
        if (configuration.GetConfiguration("specialResilience").GetBool("special1RoyaleEnabled", false))
            Get<TargetableBehaviour>()!.rangeType = TargetRangeType.Melee;
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        animationController = GetInChildren<SpriteAnimator>()!;
        stunClip = SpriteCache.Instance.GetAnimation(stunClipName);
        stunRecoverClip = SpriteCache.Instance.GetAnimation(stunRecoverClipName);
        recallAction = Get<RecallActionScript>();
        health.EventPreProcessDamage.Add(ProcessDamage);
        if (recallAction != null) recallAction.EventOnRecall.Add(EventOnRecall);
    }

    protected override void OnDestroy()
    {
        health.EventPreProcessDamage.Remove(ProcessDamage);
        if (recallAction != null) recallAction.EventOnRecall.Remove(EventOnRecall);
    }

    /// <summary>If the chance comes up again too soon, he isn't saved, and his damage reduction doesn't work either.</summary>
    private void ProcessDamage(HealthBehaviour.HealthEvent hit)
    {
        var isLucky = Rng.Range(0f, 100f) <= stunChance;
        if (isLucky && !stunChanceCooldown.IsFull()) return;
        var damage = toughNailsEnabled ? DamageReduction(hit.damageData.damage) : hit.damageData.damage;
        if (isLucky && !health.Invulnerable && health.currentHealth <= damage)
        {
            health.currentHealth = Math.Max(health.currentHealth, minLife);
            Stun();
            damage = 0;
        }
        hit.damageData.damage = damage;
    }

    private float DamageReduction(float damage) => damage * (1 - damageReductionMultiplier);

    private void Stun()
    {
        if (Exists(actions)) actions.StopRunningAction(this);
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
        targetable.SetNotSelectable();
        targetable.CanBeTarget = false;
        health.Invulnerable = true;
        isActive = stunned = isHeld = true;
        stunChanceCooldown.Reset();
        stunDurationCooldown.Reset();
        animationController.PlayFromFrame(stunClip, 0);
    }

    private void RecoverStun()
    {
        stunned = false;
        animationController.PlayFromFrame(stunRecoverClip, 0);
    }

    private void RemoveStun()
    {
        StopRunning();
        ModifierUtils.AddModifier(targetable.modifiers, ModifierIdentifiers.HeroRizerarInvencibleModifier, modConfigurator);
    }

    private void RemoveStunLogic()
    {
        if (!isHeld) return;
        isHeld = stunned = false;
        targetable.SetSelectable();
        targetable.CanBeTarget = true;
        health.Invulnerable = false;
        stunChanceCooldown.Reset();
    }

    private void EventOnRecall(SceneObject hero)
    {
        if (isActive) StopRunning();
    }
}
