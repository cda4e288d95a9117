using Quellmarch.Engine.Drawing;

namespace Quellmarch.Foundation;

/// <summary>
/// The well-known objects of a battle scene, by name. Nothing is cached: each call finds the active object that has the name now, or
/// null. Components should ask once, when they are enabled, and keep the result.
/// </summary>
[Living]
public static class UniqueGameObjects
{
    public static readonly string GAME_BACKGROUND_TOUCH_TAG = "GameBackgroundTouch";
    public static readonly string WORLD_TAG = "World";
    public static readonly string FOG_OF_WAR_ID = "FogOfWar";
    public static readonly string PLAYER_MAIN_ID = "Player";
    public static readonly string TRIGGER_PROCESSOR_ID = "~TriggerProcessor";
    public static readonly string WORLD_CAMERA_ID = "WorldCamera";
    public static readonly string GUI_CAMERA_ID = "GUICamera";
    public static readonly string CREEP_SPAWNER_ID = "WorldCreepSpawner";
    public static readonly string SCROLL_MANAGER_ID = "ScrollManager";
    public static readonly string INPUT_BLOCKER_ID = "InputBlocker";
    public static readonly string GAME_CANVAS_ID = "GameCanvas";
    public static readonly string MAIN_HERO_PORTRAIT_ID = "HeroPortrait";
    public static readonly string SECONDARY_HERO_PORTRAIT_ID = "SecondaryHeroPortrait";
    public static readonly string POWERS_VIEW_ID = "HudInapps", INAPPS_VIEW_ID = "HudInapps";
    public static readonly string NOTIFICATIONS_VIEW_ID = "NotificationsView";
    public static readonly string SECONDARY_NOTIFICATIONS_VIEW_ID = "SecondaryNotificationContainerView";
    public static readonly string RESOURCE_VIEW_ID = "ResourcesView";
    public static readonly string HUD_ALERT_VIEW_ID = "HudAlertView";
    public static readonly string TIMER_VIEW_ID = "TimerView";
    public static readonly string GAME_OPTIONS_VIEW_ID = "GameOptions";
    public static readonly string MISSION_OUTCOME_VIEW_ID = "MissionOutcomeView";
    public static readonly string CINEMATICS_CONTROLLER_ID = "~CinematicsController";
    public static readonly string DEBUG_PANEL_ID = "~DebugPanel";

    // Upper rooms add methods for their own objects, as Controls does with GetInputManager.

    public static Camera? GetWorldCamera() => GameObjectExtensions.Find<Camera>(WORLD_CAMERA_ID);

    public static Camera? GetGuiCamera() => GameObjectExtensions.Find<Camera>(GUI_CAMERA_ID);

    public static SceneObject? GetGameCanvas() => SceneObject.Find(GAME_CANVAS_ID);
}
