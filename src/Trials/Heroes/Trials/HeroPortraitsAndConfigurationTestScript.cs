using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Brings two heroes to the pointer. The hero's panel shows the one that came last. Two settings are defined in code.</summary>
[Order(-500)]
internal sealed class HeroPortraitsAndConfigurationTestScript : Component
{
    protected override void OnCreate()
    {
        var settings = GameSettings.currentGameSettings;
        settings.SetConfiguration("special_ambassadress_squad", Block().i("squadType", 0)
            .dict("range", Block().f("minRange", 0).f("maxRange", 0)).dict("vision", Block().f("range", 280)));
        settings.SetConfiguration("special_ambassadress", Block().f("captureWeight", 1).i("unitSize", 0).f("shieldDuration", 10).f("shieldCooldown", 5)
            .dict("health", Block().f("health", 1500)).dict("movement", Block().f("speed", 1.3f))
            .dict("armor", Block().farray("armors", 30, 40, 0)).dict("vision", Block().f("range", 250)));
    }

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the marine comes to the pointer", static () => Spawn(HeroesConstants.HeroMarineKey));
        keys.Released(Key.Alpha2, "Salva comes to the pointer", static () => Spawn("hero_power_girl"));
    }

    private static Configuration Block() => ConfigurationFactory.createConfiguration();

    private static void Spawn(string hero) => GenericLogic.SpawnSquadHero(TrialField.Pointer, hero);
}
