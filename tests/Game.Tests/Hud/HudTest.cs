using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>A battle with its HUD, and a mouse.</summary>
public abstract class HudTest : SceneTest
{
    protected HudTest()
    {
        Play("hud");
        GameLoop.RunSeconds(1.5);
    }

    protected static void Click(Component element) => Click(AreaOf(element.Get<RectTransform>()!).Center);

    protected static void ClickGround(float x, float y) => Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(new Vector2(x, y)));

    protected static void Click(Vector2 at)
    {
        InputFeed.MovePointer(at);
        GameLoop.Run(1);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(3);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
    }

    protected static Rect AreaOf(RectTransform rect)
    {
        var (place, scale, area) = (rect.Transform.Position, rect.Transform.WorldScale, rect.Area);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }
}
