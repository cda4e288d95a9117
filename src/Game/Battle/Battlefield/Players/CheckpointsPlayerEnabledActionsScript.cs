using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>The squads, towers, extensions and upgrades that the stage allows the player to use.</summary>
public sealed class CheckpointsPlayerEnabledActionsScript : Component
{
    public PlayerConfigurationDataAsset playerConfigData = null!;

    /// <summary>Whether squads can be sent home.</summary>
    public bool squadsDismissEnable = true;

    /// <summary>Whether a tap on a squad also stops it.</summary>
    public bool stopSquadsOnSelect = true;

    private readonly List<UnitConfiguration> unitConfigurations = [];
    private readonly Dictionary<string, bool> userActions = new()
    {
        [UserActions.STRUCTURES_ADDON_RADAR] = true,
        [UserActions.STRUCTURES_TOWER_HOLDER] = true,
        [UserActions.STRUCTURES_ADDON_SHIELD] = true,
        [UserActions.UPGRADES_UPGRADE_SQUAD] = true,
        [UserActions.UPGRADES_UPGRADE_TOWER] = true,
        [UserActions.UPGRADES_TOWER_SPECIAL] = true,
        [UserActions.PLAYER_UPGRADE_REFINERY] = true,
    };

    /// <summary>
    /// Fails for anything that isn't one of the <see cref="UserActions"/>, and for squads, whose templates have to be checked
    /// instead.
    /// </summary>
    public bool IsUserActionEnabled(string key) => userActions[key];

    public void EnableUserAction(string key) => SetUserAction(key, true);

    public void DisableUserAction(string key) => SetUserAction(key, false);

    /// <summary>True if the template isn't in the player's list.</summary>
    public bool IsEnabled(Template template) => unitConfigurations.Find(unit => unit.template == template)?.enabled ?? true;

    public UnitConfiguration? GetUnitConfiguration(string templateName)
    {
        var found = Find(templateName);
        if (found == null) Log.Warning($"unitConfig not found! The player has no template \"{templateName}\"", this);
        return found;
    }

    /// <summary>Returns false if the player has no template with this name.</summary>
    public bool SetEnabled(string objectName, bool enabled)
    {
        if (Find(objectName) is not { } unit) return false;
        unit.enabled = enabled;
        if (enabled) SpriteCache.Instance.Expect(unit.template);
        return true;
    }

    public void EnableAll() => unitConfigurations.ForEach(static unit => unit.enabled = true);

    public void DisableAll() => unitConfigurations.ForEach(static unit => unit.enabled = false);

    protected override void OnCreate()
    {
        foreach (var template in playerConfigData.TemplateActions) unitConfigurations.Add(new UnitConfiguration(template));
    }

    private UnitConfiguration? Find(string templateName) => unitConfigurations.Find(unit => unit.template.Name == templateName);

    private void SetUserAction(string key, bool available)
    {
        if (!userActions.ContainsKey(key)) throw new KeyNotFoundException($"There is no user action \"{key}\"");
        userActions[key] = available;
    }

    public sealed class UnitConfiguration(Template template)
    {
        public readonly Template template = template;
        public bool enabled = true;
    }
}
