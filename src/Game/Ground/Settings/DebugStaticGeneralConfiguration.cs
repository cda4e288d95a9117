namespace Quellmarch.Settings;

/// <summary>Switches for developers. They last until the program ends and are never stored.</summary>
public static class DebugStaticGeneralConfiguration
{
    /// <summary>The view can extend beyond the ground by a third of its size.</summary>
    public static bool UseScrollExtraBounds;

    /// <summary>Health bars flash when their owner is hit.</summary>
    public static bool ShowHealthbarDamageFeedbackTweens = true;

    /// <summary>Squads that are sent together gather around the first of them. If false, they keep their relative positions.</summary>
    public static bool DistributeMultipleSelectionFormation = true;

    /// <summary>On touchscreens, a group is deselected after it has been sent somewhere.</summary>
    public static bool LoseMultipleSelectionOnMove;

    /// <summary>Every battle shows its frame rate and the resources of each side.</summary>
    public static bool ShowFastDebugPanelIngame;

    /// <summary>Every battle is recorded from the start, for a replay.</summary>
    public static bool ReplaySystemStartsRecording;

    /// <summary>A click on the portrait of the selected hero shows him again. If false, it deselects him.</summary>
    public static bool HeroPortraitAlwaysSelect = true;
}
