using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Battlefield;

/// <summary>Converts an object's range to the HUD, which doesn't zoom with the world.</summary>
public sealed class ConvertToGUIRangeProviderScript : Component, RangeProvider
{
    private Camera? guiCamera, worldCamera;
    private RangeProvider? rangeProvider;

    public void Configure(SceneObject? unit) => rangeProvider = unit == null ? null : unit.Get<RangeProvider>();

    public float GetEffectiveRange() => Exists(rangeProvider) && guiCamera != null && worldCamera != null
        ? rangeProvider.GetEffectiveRange() * guiCamera.Extents.Height / worldCamera.Extents.Height
        : 0;

    protected override void OnCreate() => (guiCamera, worldCamera) = (UniqueGameObjects.GetGuiCamera(), UniqueGameObjects.GetWorldCamera());
}
