using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>For some seconds, his shots are stronger and knock their targets back; see <see cref="HeroGunslingerRangeAttack"/>.</summary>
public sealed partial class HeroGunslingerPowerSpecialShotsBehaviour : AnimatedHeroPowerBehaviour
{
    private readonly Action<BaseDurationModifier> modConfigurator;
    private readonly Action<BaseDamageBuffModifier> damageModifierConfigurator;
    [Setting("duration")] private float powerShotsDuration = 5;
    [Setting("damageMultiplier")] private float damageMultiplier = 1;

    public HeroGunslingerPowerSpecialShotsBehaviour()
    {
        modConfigurator = shots => shots.Configure(null, powerShotsDuration);
        damageModifierConfigurator = buff => buff.Configure(null, powerShotsDuration, damageMultiplier);
    }

    protected override void StartPower()
    {
        ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroGunslingerPowerShotsModifier, modConfigurator);
        ApplyDamageBuff();
    }

    private void ApplyDamageBuff() =>
        ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroGunslingerPowerShotDamageModifier, damageModifierConfigurator);
}
