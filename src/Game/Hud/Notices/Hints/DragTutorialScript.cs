using System.Numerics;
using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Shows where to send somebody: a mouse goes there again and again, and a line grows behind it.</summary>
public class DragTutorialScript : Component
{
    private const float WayTime = 1.5f, HideTime = 0.2f, FaintAlpha = 0.2f;

    public Sprite finger = null!;
    public LineDrawerScript lineDrawer = null!;

    private bool isVisible;

    public void DrawLine(Vector2 start, Vector2 end)
    {
        Object.SetActive(true);
        Work.Cancel(finger.Object);
        finger.Alpha = 1;
        finger.Transform.Place(new Vector3(start, finger.Transform.Position.Z));
        lineDrawer.startPoint = lineDrawer.endPoint = start;
        lineDrawer.TurnOn();
        Tween.Move(finger.Object, new Vector3(end, finger.Transform.Position.Z), WayTime).Repeat();
        Tween.Alpha(finger.Object, FaintAlpha, WayTime).Repeat();
        isVisible = true;
    }

    public void Hide()
    {
        if (!isVisible) return;
        Work.Cancel(finger.Object);
        Tween.Alpha(finger.Object, 0, HideTime);
        lineDrawer.TurnOff();
        isVisible = false;
    }

    protected override void OnLateFrame()
    {
        if (isVisible) lineDrawer.endPoint = finger.Transform.Position.ToVector2();
    }
}
