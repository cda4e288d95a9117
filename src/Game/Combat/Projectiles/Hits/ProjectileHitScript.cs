using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A clip that plays once where something hit, and goes. Also muzzle flashes and launches.</summary>
public class ProjectileHitScript : Component
{
    /// <summary>Without one it is seen through the fog.</summary>
    [Authored] private SpriteVisibleBoundsProvider? _visibleBoundsProvider;

    private readonly AudioHandlerSoundGroup _sound = new();
    private SpriteAnimator _animator = null!;
    private LayerBehaviour _layerScript = null!;
    private Action _release = null!;
    private Clip? _groundHitAnimationClip, _airHitAnimationClip;
    private float _yAdjustOffset = 1;
    private float _fadeOutTime;
    private int _objectLayer;
    private int _randomStartAnimationFrame;

    /// <summary>Prepares it for one hit.</summary>
    public void Configure(in ProjectileHitConfiguration hitConfiguration)
    {
        _groundHitAnimationClip = FindClip(hitConfiguration.groundHitAnimationName);
        _airHitAnimationClip = FindClip(hitConfiguration.airHitAnimationName);
        Transform.LocalScale = hitConfiguration.scale == Vector3.Zero ? Vector3.One : hitConfiguration.scale;
        _fadeOutTime = hitConfiguration.fadeOutTime;
        Object.Layer = _objectLayer; // the last hit may have been hidden
        _sound.SetSoundName(hitConfiguration.soundName);
        _yAdjustOffset = hitConfiguration.yAdjust + 1;
        _randomStartAnimationFrame = hitConfiguration.maxRandomStartAnimationFrame;
    }

    /// <summary>At a point on the ground and the height above it. A target draws it into its own layer, just in front of itself.</summary>
    public void Hit(Vector3 position, TargetableBehaviour? target, Vector2 direction, bool hitOnTarget, bool hitOnGround, bool rotateToDirection, Layer.LayerName layerName)
    {
        var yAdjust = _yAdjustOffset;
        if (target != null)
        {
            var layer = target.Get<LayerBehaviour>();
            if (layer != null) (layerName, yAdjust) = (layer.layerName, yAdjust + layer.yAdjust);
            if (hitOnTarget) position = target.GetTargetPoint3d();
        }
        if (!hitOnGround) yAdjust += position.Z;
        _layerScript.SetLayer(layerName, yAdjust);
        Transform.Place(new Vector3(position.X, hitOnGround ? position.Y : position.Y + position.Z, 0));
        Transform.LocalAngle = rotateToDirection ? float.RadiansToDegrees(direction.CCPToAngle()) : 0;

        var clip = hitOnGround ? _groundHitAnimationClip : _airHitAnimationClip;
        _sound.Play(Transform);
        if (clip == null)
        {
            _release();
            return;
        }
        _animator.PlayFromFrame(clip, GetStartFrame(clip));
        if (_visibleBoundsProvider != null && VisionSystemScript.Instance is var vision && vision != null)
        {
            var foot = Transform.Position.ToVector2() - new Vector2(0, yAdjust);
            VisiblityLayers.SetVisibility(Object, vision.InsideTeamVision(Players.GetPlayerNumber(Players.PLAYER_0), foot, _visibleBoundsProvider.GetBounds()));
        }
    }

    protected override void OnCreate()
    {
        _objectLayer = Object.Layer;
        _animator = Get<SpriteAnimator>()!;
        _layerScript = Get<LayerBehaviour>()!;
        _release = () => PoolManager.ReturnToPoolOrDestroy(Object);
        _animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnEnable() => _animator.Sprite!.Alpha = 1;

    protected override void OnDisable()
    {
        _groundHitAnimationClip = _airHitAnimationClip = null;
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnDestroy() => _animator.Completed.Remove(OnClipCompleted);

    /// <summary>A hit need not be seen both on the ground and in the air.</summary>
    private static Clip? FindClip(string name) => name.Length == 0 ? null : SpriteCache.Instance.GetAnimation(name);

    private int GetStartFrame(Clip clip) =>
        _randomStartAnimationFrame < 1 ? 0 : Math.Min(Rng.Range(0, _randomStartAnimationFrame + 1), clip.Frames.Length - 1);

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (!IsActiveAndEnabled) return;
        if (_fadeOutTime <= 0) _release();
        else Tween.Alpha(Object, 0, _fadeOutTime).OnComplete(_release);
    }
}
