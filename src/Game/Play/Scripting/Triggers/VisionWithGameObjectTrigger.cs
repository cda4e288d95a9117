namespace Quellmarch.Scripting;

/// <summary>Watches the place where an object was at the beginning.</summary>
public sealed class VisionWithGameObjectTrigger : VisionTrigger
{
    public SceneObject? associatedGameObject;

    private Vector2? place;

    protected override Vector2 Place => place ?? base.Place;

    public override string TriggerName => associatedGameObject == null
        ? "IsObjectVisible not configured" : $"IsObjectVisibleBy({associatedGameObject.Name}, {team})";

    public void SetAssociatedGameObject(SceneObject associated) =>
        (associatedGameObject, place) = (associated, associated.Transform.Position.ToVector2());

    protected override void OnCreate()
    {
        if (associatedGameObject != null) SetAssociatedGameObject(associatedGameObject);
    }
}
