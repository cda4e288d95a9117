using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Casts a power at the pointer, with the upgrades from the savegame. Each press has its own controller, so there is no waiting.</summary>
internal sealed class PowerTestSceneController : BaseTestSceneScript
{
    public Template? powerLogicTemplate;

    /// <summary>The key of its settings. If the template has a key of its own, that one is used.</summary>
    [NameOf("setting")] public string powerkey = "";

    private PowerController? powerController;

    protected override void OnStart()
    {
        base.OnStart();
        var settings = GameSettings.CreateGameSettings();
        var upgrades = UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File);
        Upgrades.ConfigureUpgrades(settings, GameManager.GetInstance().GetCurrentSavegame().GetPlayerUpgrades(), upgrades);
        GameSettings.currentGameSettings = settings;
        Keys.Pressed(Key.Alpha1, "the power strikes at the pointer", Cast);
    }

    protected override void OnFrame() => powerController?.Update(Time.Delta);

    private void Cast()
    {
        if (powerLogicTemplate == null) return;
        if (powerLogicTemplate.Get<GameSettingsConfigurationScript>() is { } own) powerkey = own.configurationKey;
        powerController = new PowerControllerBase(powerkey, powerLogicTemplate, GameSettings.currentGameSettings.GetConfiguration(powerkey));
        powerController.InvokeSpecial(TrialField.Pointer);
    }
}
