using Quellmarch.Engine.Drawing;

namespace Quellmarch.Scripting;

/// <summary>Raises its event while an object is on the screen.</summary>
public sealed class UnitInsideCameraTrigger : Trigger
{
    public SceneObject? unit;

    private readonly Accumulator checkCooldown = new() { total = 0.1f };
    private Camera? myCamera;

    public override void TriggerUpdate()
    {
        if (unit == null || myCamera == null) return;
        if (!checkCooldown.IsDue(Time.Delta)) return;
        var (view, place) = (myCamera.View, unit.Transform.Position);
        if (place.X >= view.X && place.X <= view.Right && place.Y >= view.Y && place.Y <= view.Top) RaiseTriggerEvent();
    }

    protected override void OnStart() => myCamera = UniqueGameObjects.GetWorldCamera();
}
