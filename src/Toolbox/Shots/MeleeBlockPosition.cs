
namespace Quellmarch.Toolbox;

/// <summary>A position next to a unit where one opponent can stand to fight it.</summary>
public sealed class MeleeBlockPosition
{
    public Vector2 localPosition;
    public bool right = true;

    private MeleeBehaviour? blockingObject;
    private Transform? transform;

    public MeleeBlockPosition() { }

    public MeleeBlockPosition(Vector2 localPosition) => this.localPosition = localPosition;

    public MeleeBlockPosition(Vector2 localPosition, bool right) : this(localPosition) => this.right = right;

    public Vector2 GetLocalPosition() => localPosition;

    public void SetTransform(Transform transform) => this.transform = transform;

    public Vector2 GetAbsolutePosition() => transform!.LocalPosition.ToVector2() + localPosition;

    public void Block(MeleeBehaviour blocker) => blockingObject = blocker;

    public void Unblock() => blockingObject = null;

    /// <summary>Only works if this blocker occupies the position.</summary>
    public void Unblock(MeleeBehaviour blocker)
    {
        if (IsBlockedBy(blocker)) Unblock();
    }

    public bool IsBlocked() => blockingObject != null;

    public bool IsBlockedBy(MeleeBehaviour blocker) => blockingObject == blocker;

    public MeleeBehaviour? GetBlockingObject() => blockingObject;

    /// <summary>Where an attacker has to stand so that its own position meets this one.</summary>
    public Vector2 GetDestination(MeleeBlockPosition attacker) =>
        GetAbsolutePosition() + new Vector2(attacker.right == right ? attacker.localPosition.X : -attacker.localPosition.X, attacker.localPosition.Y);
}
