using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

public static class UtilsUI
{
    private const float StrongestGlow = 0.5f;

    /// <summary>Of the window that something lies in: what should stand out from it needs a canvas with a higher one.</summary>
    public static int OrderOf(SceneObject element)
    {
        var order = 0;
        for (var place = element.Transform; place != null; place = place.Parent)
            if (place.Object.Get<Canvas>() is Canvas around) order = around.Order;
        return order;
    }

    /// <summary>The text's outline glows up once and takes its usual color again.</summary>
    public static void PlayTextGlowAnimation(Label text, Color glow, Color usual, float time, float delay)
    {
        Work.Cancel(text.Object);
        Tween.Value(text.Object, 0, StrongestGlow, time, strength => text.Style.OutlineColor = glow.WithAlpha(strength))
            .Ease(Easing.QuadOut).Delay(delay).PingPong(1).OnComplete(() => text.Style.OutlineColor = usual);
    }
}
