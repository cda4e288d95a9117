using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Eats to heal himself when he is hurt.</summary>
[Setting("eat_heal.cooldown", Into = "cooldown")]
public sealed partial class FengarKingEatBehaviour : PhasedAbility
{
    [NameOf("sound")] public string soundName = "";
    public Template? healModifierEffectTemplate;
    public float healingEffectDuration = 1;

    private readonly Action<BaseHealingModifier> healingConfiguration;
    [Setting("eat_heal.healthHealed")] private float healthHealed = 50;
    private IAudiable sound = null!;

    public FengarKingEatBehaviour() =>
        healingConfiguration = healing => healing.Configure(healModifierEffectTemplate, healingEffectDuration, healthHealed);

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override bool AbilityCondition() => !health!.IsFull();

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }

    protected override void TakeEffect()
    {
        ModifierUtils.AddModifier(targetable!.modifiers, ModifierIdentifiers.FengarKingHealingModifier, healingConfiguration);
        cooldown.Reset();
        sound.Play(Transform);
    }
}
