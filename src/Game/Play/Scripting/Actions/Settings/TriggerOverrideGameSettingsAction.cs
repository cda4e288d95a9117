using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>Changes one number in this stage's settings. Only units that are configured afterward get the new number.</summary>
public sealed class TriggerOverrideGameSettingsAction : TriggerAction
{
    /// <summary>For example "army_marine.hp".</summary>
    [Authored] private string configurationKey = "";

    [Authored] private float value;

    public override string ActionName => configurationKey.Length == 0 ? "SetGameSettings not configured" : $"SetGameSettings({configurationKey}, {value})";

    public override bool Perform()
    {
        if (configurationKey.Length > 0) GameSettings.currentGameSettings.SetValue(configurationKey, value);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Configuration key", configurationKey.Length > 0);
}
