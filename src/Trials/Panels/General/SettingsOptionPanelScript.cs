using Quellmarch.Battlefield;
using Quellmarch.Engine.Sound;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Changes the tuning of a running stage. Changes that affect many objects are applied when the panel closes.</summary>
internal sealed class SettingsOptionPanelScript : Component
{
    private const float FarthestChase = 300, LeastHealth = 0.1f;

    private GeneralPanelSheet? sheet;
    private float energyMultiplierValue, healthMultiplierValue, multipleSelectionTouchAreaMultiplier;

    public void AddTo(GeneralPanelSheet panel)
    {
        sheet = panel;
        panel.AddSlider("Energy from sources", DebugSettings.MAX_ENERGY_MULTIPLIER, () => energyMultiplierValue, value => energyMultiplierValue = value);
        panel.AddSlider("Health of living soldiers", DebugSettings.MAX_HEALTH_MULTIPLIER, () => healthMultiplierValue, value => healthMultiplierValue = value);
        panel.AddSlider("Reach of a double click", DebugSettings.MAX_MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER,
            () => multipleSelectionTouchAreaMultiplier, value => multipleSelectionTouchAreaMultiplier = value);
        panel.AddSlider("Chase of chosen targets", FarthestChase, static () => Utils.PRIORITY_TARGET_CHASE_RANGE_INCREMENT,
            static value => Utils.PRIORITY_TARGET_CHASE_RANGE_INCREMENT = value);
        panel.AddSlider("Sounds", 1, static () => SoundMixer.Volume, static value => SoundMixer.Volume = value);
        panel.AddSlider("Music", 1, static () => Music.Volume, static value => Music.Volume = value);
        panel.AddToggle("Heroes come back near the base", static () => DebugSettings.AUTODEPLOYHERO_NEARBASE,
            static on => DebugSettings.AUTODEPLOYHERO_NEARBASE = on);
        OnEnable();
    }

    protected override void OnEnable()
    {
        energyMultiplierValue = DebugSettings.ARMY_ENERGY_MULTIPLIER;
        healthMultiplierValue = DebugSettings.ARMY_HEALTH_MULTIPLIER;
        multipleSelectionTouchAreaMultiplier = DebugSettings.MULTIPLE_SELECTION_TOUCH_AREA_MULTIPLIER;
        sheet?.Refresh();
    }

    protected override void OnDisable()
    {
        DebugSettings.SetPlayerEnergyMultiplier(energyMultiplierValue);
        StrengthenSoldiers(Math.Max(healthMultiplierValue, LeastHealth));
        DebugSettings.SetMultipleSelectionTouchAreaMultiplier(multipleSelectionTouchAreaMultiplier);
    }

    /// <summary>Only for the current units. Each keeps its share of health.</summary>
    private static void StrengthenSoldiers(float multiplier)
    {
        var change = multiplier / DebugSettings.ARMY_HEALTH_MULTIPLIER;
        DebugSettings.ARMY_HEALTH_MULTIPLIER = multiplier;
        if (change == 1 || UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var soldier in world.GetPlayerUnits(Players.PLAYER_0))
            if (soldier.health is { Exists: true } health)
                (health.initHealth, health.currentHealth) = (health.initHealth * change, health.currentHealth * change);
    }
}
