using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Shows one card after the other, including those that the player already knows, and boxes with messages.</summary>
internal sealed class SecondaryNotificationsViewTestSceneScript : TriggerLogicCampaign
{
    private static readonly string[] unitNotifications =
    [
        "raad_portal", "ion_trooper", "pyron_guard", "geon_enforcer", "tachyon_elite", "ion_vehicle", "pyron_vehicle", "gravity_vehicle", "quantum_vehicle",
        "borealis_fenrir_wolf", "borealis_fenrir_wolf_alpha", "gaar_icethrower", "gaar_warrior", "gaar_barracks",
        "tower_rocket", "tower_laser", "sniper", "gunner", "shellstorm", "brawler", "guardian", "diplomat", "channeller",
    ];

    private static readonly string[] tutorialNotifications =
    [
        "pickup", "energy", "swap", "refinery", "tower", "raads_idle_vehicle", "borealis_ice_block", "borealis_explosive_plant", "multiple_selection",
    ];

    private readonly NotificationsManager boxes = new();
    private int currentEnemy, currentTutorial;

    protected override void OnStart()
    {
        base.OnStart();
        SecondaryNotificationManager.CHECK_SAVEGAME = false;
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Alpha1, "the next enemy", () => ShowNext(unitNotifications, ref currentEnemy));
        keys.Pressed(Key.Alpha2, "the next lesson", () => ShowNext(tutorialNotifications, ref currentTutorial));
        keys.Pressed(Key.Alpha3, "a message", () => boxes.ShowNotification("TOOLTIP_CRYSTALS_TITLE", "TOOLTIP_CRYSTALS", "glyph_info", "glyph_star"));
    }

    private void ShowNext(string[] notifications, ref int current)
    {
        Log.Info($"key = {notifications[current]}");
        NotificationsManager!.ShowNotification(notifications[current]);
        current = (current + 1) % notifications.Length;
    }
}
