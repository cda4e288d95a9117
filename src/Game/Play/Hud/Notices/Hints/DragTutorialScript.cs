using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Shows again and again how to give a move order: a mouse clicks a unit, moves to the destination and clicks there with the other button.
/// A line grows behind it.
/// </summary>
public sealed class DragTutorialScript : Component
{
    private const float ClickTime = 0.6f, WayTime = 1.5f, HideTime = 0.2f, FaintAlpha = 0.2f;

    public Sprite finger = null!;
    public LineDrawerScript lineDrawer = null!;

    /// <summary>The pictures of the mouse at the beginning, on the way and at the destination.</summary>
    [NameOf("sprite")] public string selectSprite = "", waySprite = "", goSprite = "";

    private NamedSpriteComponent? picture;
    private float time; // since the animation last started over

    public bool IsVisible { get; private set; }

    /// <summary>The two places to click.</summary>
    public Vector2 Start { get; private set; }
    public Vector2 End { get; private set; }

    public void DrawLine(Vector2 start, Vector2 end)
    {
        (Start, End, time) = (start, end, 0);
        Object.SetActive(true);
        Work.Cancel(finger.Object);
        lineDrawer.startPoint = start;
        lineDrawer.TurnOn();
        IsVisible = true;
        ShowMouse();
    }

    public void Hide()
    {
        if (!IsVisible) return;
        Tween.Alpha(finger.Object, 0, HideTime);
        lineDrawer.TurnOff();
        IsVisible = false;
    }

    protected override void OnCreate() => picture = finger.Get<NamedSpriteComponent>();

    protected override void OnLateFrame()
    {
        if (!IsVisible) return;
        time = (time + Time.Delta) % (ClickTime + WayTime + ClickTime);
        ShowMouse();
    }

    private void ShowMouse()
    {
        var way = Math.Clamp((time - ClickTime) / WayTime, 0, 1);
        var leaving = Math.Clamp((time - ClickTime - WayTime) / ClickTime * 2 - 1, 0, 1);
        var place = Vector2.Lerp(Start, End, Easing.QuadInOut.Apply(way));
        finger.Transform.Place(new Vector3(place, finger.Transform.Position.Z));
        finger.Alpha = float.Lerp(1, FaintAlpha, leaving);
        lineDrawer.endPoint = place;
        var wanted = way <= 0 ? selectSprite : way < 1 ? waySprite : goSprite;
        if (picture != null && picture.spriteName != wanted) picture.SetSpriteWithName(wanted);
    }
}
