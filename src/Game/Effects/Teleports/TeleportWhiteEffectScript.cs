using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Effects;

/// <summary>Keeps a silhouette on the sprite that it stands for, frame by frame.</summary>
public class TeleportWhiteEffectScript : Component
{
    private Sprite? _targetSprite;
    private Sprite _whiteEffectSprite = null!; // from its creation on

    public void StartTeleport(Sprite targetSprite)
    {
        _targetSprite = targetSprite;
        Follow();
    }

    public void StopTeleport() => _targetSprite = null;

    protected override void OnCreate() => _whiteEffectSprite = Get<Sprite>()!;

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (_targetSprite == null) return;
        _whiteEffectSprite.Handle = _targetSprite.Handle;
        _whiteEffectSprite.Scale = _targetSprite.Scale;
        (_whiteEffectSprite.FlipX, _whiteEffectSprite.FlipY) = (_targetSprite.FlipX, _targetSprite.FlipY);
        Transform.SetPosition2(_targetSprite.Transform.Shown.ToVector2());
    }
}
