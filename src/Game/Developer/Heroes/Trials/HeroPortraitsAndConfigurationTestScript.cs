using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// 1 brings the marine, 2 brings Salva, to the pointer; the hero's panel shows whoever came last. Two entries of the settings are written in code.
/// </summary>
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

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) Spawn(HeroesConstants.HeroMarineKey);
        if (Input.Released(Key.Alpha2)) Spawn("hero_power_girl");
    }

    private static Configuration Block() => ConfigurationFactory.createConfiguration();

    private static void Spawn(string hero) => GenericLogic.SpawnSquadHero(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(Input.Pointer), hero);
}
