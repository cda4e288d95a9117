using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Watches the place where an object stood at first.</summary>
public class VisionWithGameObjectTrigger : VisionTrigger
{
    public SceneObject? associatedGameObject;

    public override string TriggerName => associatedGameObject == null
        ? "IsObjectVisible not configured" : $"IsObjectVisibleBy({associatedGameObject.Name}, {team})";

    public void SetAssociatedGameObject(SceneObject associated)
    {
        associatedGameObject = associated;
        Transform.Place(associated.Transform.Position);
    }

    protected override void OnCreate()
    {
        if (associatedGameObject != null) SetAssociatedGameObject(associatedGameObject);
    }
}
