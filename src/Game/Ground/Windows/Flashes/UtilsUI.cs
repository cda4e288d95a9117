using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

public static class UtilsUI
{
    private const float StrongestGlow = 0.5f;

    /// <summary>The order of the window that contains an element. To appear in front of it, a canvas needs a higher one.</summary>
    public static int OrderOf(SceneObject element)
    {
        var order = 0;
        for (var place = element.Transform; place != null; place = place.Parent)
            if (place.Object.Get<Canvas>() is Canvas around) order = around.Order;
        return order;
    }

    /// <summary>The outline of the text glows once and returns to its usual color.</summary>
    public static void PlayTextGlowAnimation(Label text, Color glow, Color usual, float time, float delay)
    {
        Work.Cancel(text.Object);
        Tween.Value(text.Object, 0, StrongestGlow, time, strength => text.Style.OutlineColor = glow.WithAlpha(strength))
            .Ease(Easing.QuadOut).Delay(delay).PingPong(1).OnComplete(() => text.Style.OutlineColor = usual);
    }
}
