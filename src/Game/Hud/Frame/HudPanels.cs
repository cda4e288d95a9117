using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Tells what of the screen the HUD's panels cover now.</summary>
internal static class HudPanels
{
    private const string Content = "Model";

    /// <summary>Appends each part of each panel that is seen, in points of the screen. A panel that slid away lies beside it.</summary>
    public static void CollectAreas(SceneObject canvas, List<Rect> into)
    {
        for (var i = 0; i < canvas.Transform.ChildCount; i++)
        {
            var panel = canvas.Transform.Child(i).Object;
            var content = panel.ActiveSelf ? panel.Child(Content) : null;
            if (content == null || !content.ActiveSelf || content.Get<CanvasGroup>() is var group && group != null && group.Alpha == 0) continue;
            for (var j = 0; j < content.Transform.ChildCount; j++)
            {
                var part = content.Transform.Child(j).Object;
                var rect = part.ActiveSelf ? part.Get<RectTransform>() : null;
                if (rect != null && rect.Size != Vector2.Zero) into.Add(GetScreenArea(rect));
            }
        }
    }

    private static Rect GetScreenArea(RectTransform rect)
    {
        var (place, scale, area) = (rect.Transform.Position, rect.Transform.WorldScale, rect.Area);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }
}
