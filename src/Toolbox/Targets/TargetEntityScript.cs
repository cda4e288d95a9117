using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

/// <summary>Remembers which enemy the player touched last.</summary>
public sealed class TargetEntityScript : TouchBehaviour
{
    public Camera? theCamera;

    /// <summary>The camera's object, used when no camera is set. If this is empty too, the world camera is used.</summary>
    public string cameraName = "";

    private readonly List<TargetableBehaviour> units = [];
    private SceneObject? target;

    public SceneObject? GetTargetedUnit() => target != null ? target : null;

    public void RemoveTargetedUnit() => target = null;

    public override bool BeginTouch(KelvTouch touch)
    {
        var point = theCamera!.ScreenToWorld(touch.position);
        units.Clear();
        UniqueGameObjects.GetWorld()!.CollectAllUnits(units);
        foreach (var unit in units)
        {
            if (unit.playerName == Players.PLAYER_0) continue;
            var area = unit.Get<BasicSpriteTouchBehaviour>();
            if (area == null || !area.EvaluateTouch(point)) continue;
            target = unit.Object;
            return true;
        }
        return false;
    }

    public override void EndTouch(KelvTouch touch) { }

    public override bool SwallowTouches() => false;

    protected override void OnStart() => theCamera = TouchCamera.Find(theCamera, cameraName);
}
