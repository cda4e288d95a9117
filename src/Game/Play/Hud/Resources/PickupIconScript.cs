using Quellmarch.Engine.Content;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>When the pickup on the same object is taken, its picture flies to the energy counter.</summary>
[Requires(typeof(PickupScript))]
public sealed class PickupIconScript : Component
{
    /// <summary>On the layer of "GUICamera".</summary>
    public Template iconTemplate = null!;
    [NameOf("sprite")] public string spriteName = "";

    protected override void OnCreate() => Get<PickupScript>()!.EventOnPickupCaptured.Add(Fly);

    private void Fly(PickupScript pickup)
    {
        var (resources, hudCamera) = (UniqueGameObjects.GetResourcesView(), UniqueGameObjects.GetGuiCamera());
        if (resources == null || hudCamera == null || PoolManager.Spawn(iconTemplate) is not SceneObject icon) return;
        var flight = icon.Get<PickupCaptureAnimationScript>()!;
        flight.SetSprite(spriteName);
        var counter = hudCamera.ScreenToWorld(resources.GetPowerVozovaduPositionReference());
        flight.StartAnimation(Transform.Position.ToVector2(), counter, PoolManager.ReturnToPoolOrDestroy);
    }
}
