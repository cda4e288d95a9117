using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Actions that developers can use in a running battle.</summary>
internal static class DebugUtils
{
    private const float SlowStep = 0.1f, FastStep = 1;

    /// <summary>Shows or hides the counters over the battle.</summary>
    public static void ToggleShowFps()
    {
        if (UniqueGameObjects.GetDebugPanel() is { Exists: true } panel) panel.SetEnableFPS(!IsFpsOn());
    }

    public static bool IsFpsOn() => UniqueGameObjects.GetDebugPanel() is { Exists: true, FpsObject: { Exists: true, ActiveSelf: true } };

    public static void ForceVictory() => GenericLogic.Victory();

    public static void ForceDefeat() => GenericLogic.Defeat();

    /// <summary>In steps of a tenth up to normal speed, and then in steps of one.</summary>
    public static void IncreaseTimeSpeed(float maxTimeSpeed = float.MaxValue) =>
        Time.Scale = Math.Min(Time.Scale < 1 ? Math.Min(Time.Scale + SlowStep, 1) : Time.Scale + FastStep, maxTimeSpeed);

    /// <inheritdoc cref="IncreaseTimeSpeed"/>
    public static void DecreaseTimeSpeed(float minTimeSpeed = 0) =>
        Time.Scale = Math.Max(Time.Scale > 1 ? Math.Max(Time.Scale - FastStep, 1) : Time.Scale - SlowStep, minTimeSpeed);
}
