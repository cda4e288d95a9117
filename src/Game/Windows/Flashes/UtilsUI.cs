using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

public static class UtilsUI
{
    private const float StrongestGlow = 0.5f;

    /// <summary>The text's outline glows up once and takes its usual colour again.</summary>
    public static void PlayTextGlowAnimation(Label text, Color glow, Color usual, float time, float delay)
    {
        Work.Cancel(text.Object);
        Tween.Value(text.Object, 0, StrongestGlow, time, strength => text.Style.OutlineColor = glow.WithAlpha(strength))
            .Ease(Easing.QuadOut).Delay(delay).PingPong(1).OnComplete(() => text.Style.OutlineColor = usual);
    }
}
