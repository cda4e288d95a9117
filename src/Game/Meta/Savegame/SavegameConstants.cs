namespace Quellmarch.Meta;

/// <summary>Flags in the savegame that several rooms share.</summary>
public static class SavegameConstants
{
    public const string StoreTutorialShown = "Store.TutorialShown";
    public const string AchievementsTutorialShown = "Achievements.TutorialShown";
    public const string ModesTutorialShown = "Modes.TutorialShown";

    /// <summary>There are more alternative modes than the player has been shown.</summary>
    public const string ModesTutorialNewModeReady = "Modes.ModesTutorialNewModeReady";

    /// <summary>Followed by the planet; true until its lock has been seen to open.</summary>
    public const string PlanetLocked = "PlanetLocked.";
    public const string ImpossibleModeUnlocked = "ImpossibleModeUnlocked";

    /// <summary>Spelled like this in every savegame.</summary>
    public const string CampaignCompletedMessage = "CampaingCompleted.Message";
}
