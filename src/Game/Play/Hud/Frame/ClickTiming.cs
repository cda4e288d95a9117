namespace Quellmarch.Hud;

/// <summary>
/// Decides whether a click is meant for something that comes and goes by itself, such as a banner. When it has just appeared, the player was aiming
/// at what is behind it. When it has just gone, he was still aiming at it.
/// </summary>
/// <param name="known">If it comes back within so many seconds, the player was waiting for it.</param>
internal sealed class ClickTiming(float known = ClickTiming.Gone)
{
    /// <summary>How many seconds it has to be gone before clicks aren't meant for it.</summary>
    public const float Gone = 0.4f;

    private const float New = 0.6f;

    private float seen, gone = Gone; // without the time of long frames, in which nobody sees anything

    public bool IsMeant => seen >= New && gone < Gone;

    /// <summary>Has to be called once a frame.</summary>
    public void Update(bool isSeen)
    {
        if (!isSeen)
        {
            gone += Time.UnscaledDelta;
            return;
        }
        if (gone >= known) seen = 0;
        (seen, gone) = (seen + Time.UnscaledDelta, 0);
    }

    /// <summary>It appears somewhere else, or is about something else now.</summary>
    public void Restart() => (seen, gone) = (0, Gone);
}
