using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The picture of something that was picked up, on its way from the battlefield to its counter.</summary>
public sealed class PickupCaptureAnimationScript : Component
{
    private const float FlightTime = 0.75f; // seconds

    public void SetSprite(string name)
    {
        Get<Sprite>()?.SetSprite(SpriteCache.Instance.GetSprite(name));
    }

    /// <summary>Moves from a place in the battle to one on the HUD.</summary>
    public void StartAnimation(Vector2 position, Vector2 hudPosition, Action<SceneObject> callback)
    {
        var (world, hud) = (UniqueGameObjects.GetWorldCamera(), UniqueGameObjects.GetGuiCamera());
        if (world == null || hud == null)
        {
            callback(Object);
            return;
        }
        Transform.Place(new Vector3(hud.ScreenToWorld(world.WorldToScreen(position)), Transform.Position.Z));
        Tween.MoveLocalX(Object, hudPosition.X, FlightTime).Ease(Easing.QuadIn);
        Tween.MoveLocalY(Object, hudPosition.Y, FlightTime).Ease(Easing.QuadIn).OnComplete(callback, Object);
    }
}
