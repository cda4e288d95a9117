using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// Moves a sign on the battlefield out from behind the HUD's panels and buttons, as little as possible. It only does so while the sign is shown and its
/// place is on the screen.
/// </summary>
public sealed class ClearOfPanelsScript : Component
{
    public SceneObject sign = null!;

    /// <summary>The sign's width and height on the screen.</summary>
    public float size = 80;

    private Vector2 shift; // in the world

    protected override void OnLateFrame()
    {
        if (!sign.ActiveSelf || UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        var home = Transform.Position.ToVector2() - shift;
        shift = FindClearPlace(home, camera) - home;
        Transform.Place(new Vector3(home + shift, Transform.Position.Z));
    }

    private Vector2 FindClearPlace(Vector2 home, Camera camera)
    {
        var place = camera.WorldToScreen(home);
        if (place.X < 0 || place.Y < 0 || place.X > Screen.Width || place.Y > Screen.Height) return home;
        var area = Rect.Around(place, new Vector2(size));
        return ScreenPlan.BesidePanels.IsFree(area) ? home : camera.ScreenToWorld(ScreenPlan.BesidePanels.FindFreePlace(area) + new Vector2(size / 2));
    }
}
