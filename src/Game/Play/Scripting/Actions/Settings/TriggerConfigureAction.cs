using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Scripting;

/// <summary>Gives an object different settings, or its own ones back.</summary>
public sealed class TriggerConfigureAction : TriggerAction
{
    [Authored] private GameSettingsConfigurationScript? configurable;

    /// <summary>Empty for the object's own settings.</summary>
    [Authored, NameOf("setting")] private string configurationKey = "";

    public override string ActionName
    {
        get
        {
            if (configurable == null) return $"{(configurationKey.Length == 0 ? "Reconfigure" : "Configure")} action not configured";
            return configurationKey.Length == 0 ? $"Reconfigure({configurable.Object.Name})" : $"Configure({configurable.Object.Name}, {configurationKey})";
        }
    }

    public override bool Perform()
    {
        if (configurable == null) return GiveUp("Configurable");
        if (configurationKey.Length == 0) configurable.Configure();
        else configurable.Configure(configurationKey);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("Configurable", configurable != null);
}
