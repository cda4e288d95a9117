using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// The bomblets that follow Salva's whirl. Her whirl also leaves them and is ready again immediately. The marine's mega shots stun.
/// </summary>
[Order(-500)] // after the settings, and before the heroes that read them
internal sealed class PowerGirlTestScript : Component
{
    public Template delayedBombletsTemplate = null!;

    protected override void OnCreate()
    {
        var settings = GameSettings.currentGameSettings;
        settings.SetValue("hero_power_girl.special_wirldwind.power1SpecialDelayedBomblets.enabled", true);
        settings.SetValue("hero_power_girl.special_wirldwind.cooldown.cooldown", 0.1f);
        settings.SetValue("hero_marine.special_megadamage.power2SpecialMegadamageStun.enabled", true);
    }

    protected override void OnStart() => TrialKeys.Of(this).Pressed(Key.O, "bomblets fall", () =>
        delayedBombletsTemplate.Instantiate().Get<HeroPowerGirlPowerDelayedBombletsScript>()!.LaunchBombs(TrialField.Pointer));
}
