using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>A snowball as high as a house. It crushes everything in its path, leaps over gaps, and breaks apart after its last leap.</summary>
public sealed partial class BorealisSnowball : Component, Poolable
{
    public CachedSound iceballRollSound = new(), iceballImpactSound = new();
    public SpriteAnimator snowballExoAnimator = null!;

    /// <summary>Hidden during a leap.</summary>
    [Authored] private SceneObject _snowballModel = null!;

    [Authored] private FollowPathBehaviour _followPath = null!;
    [Authored] private MovementBehaviour _movement = null!;

    /// <summary>Damages units along its path, with the damage defined by the next field.</summary>
    [Authored] private RateDamageScript _rateDamage = null!;

    [Authored, Setting("areaDamage?", Into = "Damage")] private ProjectileDamageScript _projectileDamage = null!;

    /// <summary>The players whose units it crushes. When it lands, it hits everyone.</summary>
    [Authored] private PlayerFlags _targetPlayers = PlayerFlags.All;

    [Setting("explosionDamage?")] private readonly Damage _explosionDamage = new();
    private readonly List<BorealisSnowballFallArea> _fallAreas = [];
    private int _nextArea;
    private bool _rolling;

    public bool IsRolling => _rolling;

    public void StartRolling(Path path, List<BorealisSnowballFallArea> fallAreas)
    {
        EndLeap();
        _fallAreas.Clear();
        _fallAreas.AddRange(fallAreas);
        _nextArea = 0;
        Transform.Place(path.GetNode(0, 0).ToVector3());
        _followPath.SetNavigator(new SubpathNavigator(path.GetSubpath(0), 0));
        _projectileDamage.TargetPlayerFlags = _targetPlayers;
        _projectileDamage.DamageSource = Object;
        _rateDamage.EnableDamage(Transform.Position with { Z = 0 });
        _rolling = true;
    }

    /// <summary>Plays a clip in a loop.</summary>
    public void UpdateBallDirection([NameOf("clip")] string animation) => snowballExoAnimator.PlayFromFrame(SpriteCache.Instance.GetAnimation(animation), 0);

    /// <summary>This can also happen in the middle of a leap.</summary>
    public void OnPooled()
    {
        EndLeap();
        _rolling = false;
    }

    protected override void OnCreate()
    {
        _followPath.EventEndOfPathReached.Add(HandleEndOfPath);
    }

    protected override void OnDestroy() => _followPath.EventEndOfPathReached.Remove(HandleEndOfPath);

    protected override void OnPhysicsStep()
    {
        if (!_rolling) return;
        if (_falling)
        {
            Transform.Position = _projectile!.GetGroundPosition();
            return;
        }
        _rateDamage.AttackTarget.SetTargetPosition(Transform.Position with { Z = 0 });
        if (_nextArea < _fallAreas.Count && _fallAreas[_nextArea].IsInside(Transform.Position)) Fall(_fallAreas[_nextArea++]);
    }

    private void HandleEndOfPath(SceneObject ball)
    {
        if (!_rolling || _falling) return;
        _rolling = false;
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
