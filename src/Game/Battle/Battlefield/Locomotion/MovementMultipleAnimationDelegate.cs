using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Shows different clips for walking sideways, up and down.</summary>
public class MovementMultipleAnimationDelegate : MovementAnimationDelegate
{
    public SpriteAnimator? animationController;
    public Sprite? sprite;
    [NameOf("clip")] public string movementClipName = "";
    [NameOf("clip")] public string movementUpClipName = "";
    [NameOf("clip")] public string movementDownClipName = "";

    private Clip? currentClip;

    public Clip MovementClip { get; private set; } = null!; // these are set in OnCreate
    public Clip MovementUpClip { get; private set; } = null!;
    public Clip MovementDownClip { get; private set; } = null!;

    /// <summary>Whether the last clip showed the unit from behind.</summary>
    public bool IsMovingUp() => currentClip != null && currentClip == MovementUpClip;

    public virtual void Configure(string movementClipName, string movementUpClipName, string movementDownClipName)
    {
        this.movementClipName = movementClipName;
        this.movementUpClipName = movementUpClipName;
        this.movementDownClipName = movementDownClipName;
        FindClips();
    }

    public override void UpdateAnimation(Vector2 direction)
    {
        if (!IsMove(direction) || animationController == null) return;
        Face(sprite, direction);
        currentClip = GetNextAnimationClip(direction);
        PlayFromAnywhere(animationController, currentClip);
    }

    public override bool IsWalking() => animationController != null && currentClip != null && animationController.IsPlaying(currentClip);

    public virtual Clip GetNextAnimationClip(Vector2 direction) => direction.Angle() switch
    {
        > 45 and < 145 => MovementUpClip,
        > 255 and < 295 => MovementDownClip,
        _ => MovementClip,
    };

    protected override void OnCreate()
    {
        if (animationController == null) animationController = Get<SpriteAnimator>();
        if (sprite == null) sprite = animationController != null ? animationController.Sprite : Get<Sprite>();
        FindClips();
    }

    private void FindClips()
    {
        var cache = SpriteCache.Instance;
        MovementClip = cache.GetAnimation(movementClipName);
        MovementUpClip = cache.GetAnimation(movementUpClipName);
        MovementDownClip = cache.GetAnimation(movementDownClipName);
    }
}
