namespace Quellmarch.Settings;

/// <summary>Switches for developers. Kept for the whole process, never stored.</summary>
public static class DebugStaticGeneralConfiguration
{
    /// <summary>Health bars flash when their owner is hit.</summary>
    public static bool ShowHealthbarDamageFeedbackTweens = true;

    /// <summary>The view may go beyond the ground by a third of its size.</summary>
    public static bool UseScrollExtraBounds;
}
