using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Effects;

/// <summary>Keeps a silhouette identical to its sprite in every frame.</summary>
[Requires(typeof(Sprite))]
public sealed class TeleportWhiteEffectScript : Component
{
    private Sprite? targetSprite;
    private Sprite whiteEffectSprite = null!;

    public void StartTeleport(Sprite targetSprite)
    {
        this.targetSprite = targetSprite;
        Follow();
    }

    public void StopTeleport() => targetSprite = null;

    protected override void OnCreate() => whiteEffectSprite = Get<Sprite>()!;

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (targetSprite == null) return;
        whiteEffectSprite.Handle = targetSprite.Handle;
        whiteEffectSprite.Scale = targetSprite.Scale;
        (whiteEffectSprite.FlipX, whiteEffectSprite.FlipY) = (targetSprite.FlipX, targetSprite.FlipY);
        Transform.SetPosition2(targetSprite.Transform.Shown.ToVector2());
    }
}
