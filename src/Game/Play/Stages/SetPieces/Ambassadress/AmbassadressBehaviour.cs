using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>The Ambassadress shields herself whenever she has been without a shield for a while.</summary>
public sealed partial class AmbassadressBehaviour : ActionBehaviour, IConfigurationReceiver
{
    /// <summary>The shield.</summary>
    public Template? modifierEffectsController;

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string castShieldAnimationName = "";

    /// <summary>Played when she is freed, and when she casts the shield.</summary>
    [NameOf("sound")] public string capturedTauntSoundName = "", castShieldSoundName = "";

    [Setting("shieldCooldown")] private readonly Accumulator cooldown = new();
    private readonly Action<HeroMarinePowerInvencibleModifier> shieldConfigurator;
    [Setting("shieldDuration")] private float modifierDuration;
    private bool castingShield;
    private TargetableBehaviour targetable = null!;
    private NavMovementBehaviour? movement;
    private Clip castShieldAnimationClip = null!;
    private IAudiable capturedTauntSound = null!, castShieldSound = null!;

    public AmbassadressBehaviour() => shieldConfigurator = shield => shield.Configure(modifierEffectsController, modifierDuration);

    private bool CanBeShielded => targetable.modifiers != null && targetable.modifiers.GetModifier<HeroMarinePowerInvencibleModifier>() == null;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool ShouldContinueActionsExecution() => !castingShield;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        cooldown.Fill();
    }

    public void PlayCapturedTaunt() => capturedTauntSound.Play(Transform);

    public override void RunPassive()
    {
        if (CanBeShielded) cooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (targetable.health == null || !targetable.health.IsAlive()) return false;
        if (castingShield) return true;
        if (!cooldown.IsFull() || !actions!.StopRunningAction(this)) return false;
        cooldown.Reset();
        castingShield = true;
        if (movement != null) movement.Stop();
        animator.Play(castShieldAnimationClip);
        castShieldSound.Play(Transform);
        return true;
    }

    public override void Reset()
    {
        base.Reset();
        castingShield = false;
    }

    protected override void OnCreate()
    {
        (targetable, movement) = (Get<TargetableBehaviour>()!, Get<NavMovementBehaviour>());
        castShieldAnimationClip = SpriteCache.Instance.GetAnimation(castShieldAnimationName);
        animator.Completed.Add(OnAnimationCompleted);
        (capturedTauntSound, castShieldSound) = (new AudioHandlerSoundGroup(capturedTauntSoundName), new AudioHandlerSoundGroup(castShieldSoundName));
    }

    private void OnAnimationCompleted(SpriteAnimator from, Clip clip)
    {
        if (!castingShield || clip != castShieldAnimationClip) return;
        castingShield = false;
        if (CanBeShielded) ModifierUtils.AddModifier(targetable.modifiers, null, shieldConfigurator);
    }
}
