using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Casts the orbital strike without a HUD, as often as the user likes.</summary>
internal sealed class OrbitalStrikeSpawnerTestScript : Component
{
    private const string PowerKey = "power_orbital_strike";

    public Template orbitalStrikeTemplate = null!;

    private PowerControllerBase orbitalStrikeController = null!;

    protected override void OnStart()
    {
        orbitalStrikeController = new PowerControllerBase(PowerKey, orbitalStrikeTemplate, GameSettings.currentGameSettings.GetConfiguration(PowerKey));
        TrialKeys.Of(this).Pressed(Key.O, "missiles rain at the pointer", () => orbitalStrikeController.InvokeSpecial(TrialField.Pointer));
    }
}
