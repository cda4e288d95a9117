using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Draws the player's attention to a button.</summary>
internal static class HighlightPulse
{
    private const float Seconds = 0.35f;
    private const float Faintest = 0.5f;

    public static void SetPulsing(this Image? highlight, bool pulsing)
    {
        if (highlight == null || highlight.Object.ActiveSelf == pulsing) return;
        highlight.Object.SetActive(pulsing);
        Work.Cancel(highlight.Object);
        if (pulsing) Tween.Alpha(highlight.Object, 1, Seconds).On(highlight).From(Faintest).PingPong();
    }
}
