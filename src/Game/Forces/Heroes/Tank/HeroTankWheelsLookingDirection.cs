using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>Shows the hull from the side that faces the viewer. When the tank isn't moving, it faces down, sideways or up.</summary>
public sealed class HeroTankWheelsLookingDirection : Component
{
    /// <summary>Followed by a digit: 0 for down, and the last one for up.</summary>
    private const string WheelsAnimationPrefix = "hero_tank_wheels_0";

    private static readonly int[] rest = [0, 0, 3, 3, 3, 6, 6];

    public Sprite? wheelsModel;
    public SpriteAnimator wheelsModelAnimator = null!;

    private readonly int _animationAngles = rest.Length;
    private SpriteHandle[] _acceptableLookingDirections = [];
    private Clip[] _wheelsRotationClips = [];

    public int GetRotationClipsLength() => _wheelsRotationClips.Length;

    public int GetAnimationAngles() => _animationAngles;

    public bool IsPlayingAngleAnimation(int index) => wheelsModelAnimator.IsPlaying(_wheelsRotationClips[index]);

    public void UpdateLookingDirection(RotationTracker tracker)
    {
        if (wheelsModel == null) return;
        wheelsModelAnimator.Play(Utils.GetAttackAnimation(tracker.CurrentAngle, _wheelsRotationClips));
        wheelsModel.FlipX = tracker.IsLookingLeft;
    }

    /// <summary>Chooses the picture at rest after the last turn.</summary>
    public void ConfigureAcceptableLookingDirection()
    {
        for (var i = 0; i < _wheelsRotationClips.Length; i++)
        {
            if (!IsPlayingAngleAnimation(i)) continue;
            wheelsModelAnimator.Stop();
            var (sheet, index) = _acceptableLookingDirections[i];
            wheelsModel!.SetSprite(sheet, index);
            return;
        }
    }

    protected override void OnCreate()
    {
        if (wheelsModel == null) return;
        _wheelsRotationClips = [.. rest.Select(static (_, i) => SpriteCache.Instance.GetAnimation($"{WheelsAnimationPrefix}{i}"))];
        _acceptableLookingDirections = [.. rest.Select(i => _wheelsRotationClips[i].Frames[0].Sprite)];
    }
}
