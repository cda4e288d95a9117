namespace Quellmarch.Hud;

/// <summary>Follows a different object as long as that is active.</summary>
public sealed class FollowObjectScript : Component
{
    public SceneObject? target;

    protected override void OnFrame()
    {
        if (target != null && target.ActiveInScene) Transform.SetLocalPosition2(target.Transform.LocalPosition.ToVector2());
    }
}
