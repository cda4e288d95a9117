namespace Quellmarch.Settings;

/// <summary>Switches for developers. Kept for the whole process, never stored.</summary>
public static class DebugStaticGeneralConfiguration
{
    /// <summary>The view may go beyond the ground by a third of its size.</summary>
    public static bool UseScrollExtraBounds;

    /// <summary>Health bars flash when their owner is hit.</summary>
    public static bool ShowHealthbarDamageFeedbackTweens = true;

    /// <summary>Squads that are sent together stand around the first of them; off, they keep the places they had to each other.</summary>
    public static bool DistributeMultipleSelectionFormation = true;

    /// <summary>With fingers, a group is let go once it was sent somewhere.</summary>
    public static bool LoseMultipleSelectionOnMove;

    /// <summary>Kept for tools: whether a squad can be sold is up to its stage.</summary>
    public static bool SellSquadsEnabled;

    /// <summary>Every battle shows how fast it runs and how much each side has.</summary>
    public static bool ShowFastDebugPanelIngame;

    /// <summary>Every battle is recorded from its start, for a replay.</summary>
    public static bool ReplaySystemStartsRecording;

    /// <summary>A click on the portrait of the selected hero shows him again; off, it lets him go.</summary>
    public static bool HeroPortraitAlwaysSelect = true;
}
