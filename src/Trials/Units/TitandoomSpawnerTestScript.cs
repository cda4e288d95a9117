using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Casts Titandoom without a HUD, as often as the user likes.</summary>
internal sealed class TitandoomSpawnerTestScript : Component
{
    private const string PowerKey = "power_titandoom";

    public Template skyFallTemplate = null!;

    private PowerControllerBase powerController = null!;

    protected override void OnStart()
    {
        powerController = new PowerControllerBase(PowerKey, skyFallTemplate, GameSettings.currentGameSettings.GetConfiguration(PowerKey));
        TrialKeys.Of(this).Pressed(Key.Mouse0, "bombs fall", () => powerController.InvokeSpecial(TrialField.Pointer));
    }
}
