namespace Quellmarch.Settings;

/// <summary>Switches for developers. Kept for the whole process, never stored.</summary>
public static class DebugStaticGeneralConfiguration
{
    /// <summary>Health bars flash when their owner is hit.</summary>
    public static bool ShowHealthbarDamageFeedbackTweens = true;
}
