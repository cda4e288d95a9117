using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

[Living]
public static class HudObjects
{
    extension(UniqueGameObjects)
    {
        public static GameHudScript? GetGameHud() => GameObjectExtensions.Find<GameHudScript>(UniqueGameObjects.GAME_CANVAS_ID);
        public static HeroPortrait? GetMainHeroPortrait() => GameObjectExtensions.Find<HeroPortrait>(UniqueGameObjects.MAIN_HERO_PORTRAIT_ID);
        public static HeroPortrait? GetSecondaryHeroPortrait() => GameObjectExtensions.Find<HeroPortrait>(UniqueGameObjects.SECONDARY_HERO_PORTRAIT_ID);
        public static HudAlertViewScript? GetHudAlertView() => GameObjectExtensions.Find<HudAlertViewScript>(UniqueGameObjects.HUD_ALERT_VIEW_ID);
        public static InappsUIScript? GetPowersUI() => GameObjectExtensions.Find<InappsUIScript>(UniqueGameObjects.POWERS_VIEW_ID);
        public static InappsUIScript? GetInappsView() => UniqueGameObjects.GetPowersUI(); // the same
        public static NotificationsView? GetNotificationsView() => GameObjectExtensions.Find<NotificationsView>(UniqueGameObjects.NOTIFICATIONS_VIEW_ID);
        public static SecondaryNotificationContainerView? GetSecondaryNotificationsView() =>
            GameObjectExtensions.Find<SecondaryNotificationContainerView>(UniqueGameObjects.SECONDARY_NOTIFICATIONS_VIEW_ID);

        public static ResourcesViewScript? GetResourcesView() => GameObjectExtensions.Find<ResourcesViewScript>(UniqueGameObjects.RESOURCE_VIEW_ID);
        public static TimerViewScript? GetTimerView() => GameObjectExtensions.Find<TimerViewScript>(UniqueGameObjects.TIMER_VIEW_ID);

        /// <summary>To open it, call <see cref="GameSceneScript.ShowGameOptions"/>, which also pauses the battle.</summary>
        public static GameOptionsView? GetGameOptions() => GameObjectExtensions.Find<GameOptionsView>(UniqueGameObjects.GAME_OPTIONS_VIEW_ID);

        public static MissionOutcome? GetMissionOutcome() => GameObjectExtensions.Find<MissionOutcome>(UniqueGameObjects.MISSION_OUTCOME_VIEW_ID);

        /// <summary>Null in scenes where no player can buy anything.</summary>
        public static PlayerEnergyScript? GetMainPlayerEnergy() => GameObjectExtensions.Find<PlayerEnergyScript>(UniqueGameObjects.PLAYER_MAIN_ID);
    }
}
