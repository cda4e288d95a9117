using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>For some seconds, hits land on an illusion instead of him; see <see cref="HeroZudarudDodgeAttackBehaviour"/>.</summary>
public sealed partial class HeroZudarudPowerCloneBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>His aura during that time.</summary>
    public Template? modFxTemplate;

    public HeroZudarudDodgeAttackBehaviour dodgeAttack = null!;

    private readonly Action<BaseDurationModifier> auraConfigurator;
    [Setting("duration")] private float dodgeModifierDuration = 10;

    public HeroZudarudPowerCloneBehaviour() => auraConfigurator = aura => aura.Configure(modFxTemplate, dodgeModifierDuration);

    public override void EndPower()
    {
        base.EndPower();
        dodgeAttack.EndDodging();
    }

    protected override void StartPower()
    {
        ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroZudarudAuraCloneModifier, auraConfigurator);
        dodgeAttack.dodgeEnabled = true;
    }
}
