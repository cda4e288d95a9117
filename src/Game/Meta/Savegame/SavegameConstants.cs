namespace Quellmarch.Meta;

/// <summary>Flags in the savegame that several rooms use.</summary>
public static class SavegameConstants
{
    public const string StoreTutorialShown = "Store.TutorialShown";
    public const string AchievementsTutorialShown = "Achievements.TutorialShown";
    public const string ModesTutorialShown = "Modes.TutorialShown";

    /// <summary>There are alternative modes that the player hasn't been shown yet.</summary>
    public const string ModesTutorialNewModeReady = "Modes.ModesTutorialNewModeReady";

    /// <summary>Followed by the planet's name. True until the player has seen its lock open.</summary>
    public const string PlanetLocked = "PlanetLocked.";
    public const string ImpossibleModeUnlocked = "ImpossibleModeUnlocked";

    /// <summary>Existing savegames use this spelling.</summary>
    public const string CampaignCompletedMessage = "CampaingCompleted.Message";
}
