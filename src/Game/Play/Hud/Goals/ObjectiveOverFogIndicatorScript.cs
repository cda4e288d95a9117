using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>Replaces the marker of a goal while its place is in the fog.</summary>
[Requires(typeof(SpriteAnimator))]
public sealed class ObjectiveOverFogIndicatorScript : Component
{
    /// <summary>The height above the place, if no other offset is given.</summary>
    public float heightOffset = 20;

    private Transform? referenceTransform;
    private Vector2 offset;
    private SpriteAnimator animator = null!;

    public bool IsVisible => animator.Sprite!.Visible;

    /// <summary>Sets the object that it is shown above. If the offset is zero, the default height is used.</summary>
    public void SetReferenceTransform(Transform reference, Vector2 offset)
    {
        referenceTransform = reference;
        this.offset = offset == Vector2.Zero ? new Vector2(0, heightOffset) : offset;
    }

    public void SetVisible(bool visible)
    {
        if (IsVisible == visible) return;
        animator.Sprite!.Visible = visible;
        if (visible) animator.Resume();
        else animator.Pause();
    }

    /// <summary>Called in every frame by the marker that it replaces, so that only one of them is seen.</summary>
    /// <param name="isReplaced">An arrow at the edge of the screen points at the place.</param>
    public void UpdateVisibility(bool isReplaced)
    {
        var vision = VisionSystemScript.Instance;
        if (vision == null) return;
        if (referenceTransform != null) Transform.SetPosition2(referenceTransform.Shown.ToVector2() + offset);
        SetVisible(!isReplaced && !vision.GetPlayerVision(Players.GetPlayerNumber(Players.PLAYER_0)).InsideVision(Transform.Position.ToVector2()));
    }

    protected override void OnCreate() => animator = Get<SpriteAnimator>()!;

    protected override void OnEnable() => SetVisible(false);
}
