using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>
/// A worm on the player's side. Now and then it comes out and waits. If it is clicked then, it throws a grenade and goes home. It is still
/// visible at home, so its home should be behind something.
/// </summary>
[ClipEvents(nameof(walkClipName), 2)]
[ClipEvents(nameof(explosionClipName))]
public sealed partial class WormBehaviour : DelegatedTouchBehaviour
{
    private const float WayHomeDelay = 1; // seconds

    [NameOf("clip")] public string idleClipName = "decos_worm_idle", walkClipName = "decos_worm_walk";
    [NameOf("clip"), EndAwaited] public string explosionClipName = "decos_worm_explosion";

    /// <summary>How many seconds it stays at home.</summary>
    [Setting("initTime?")] public Interval initTime = new(2, 2);

    /// <summary>From its waiting place to its home.</summary>
    public Vector2 destinationOffset = new(40, 0);

    /// <summary>From the worm to where the grenade lands, when it looks to the right.</summary>
    public Vector2 explosionOffset = new(100, 0);

    public Template granadeTemplate = null!;
    [NameOf("sound")] public string bombSoundName = "", walkSoundName = "SpecialWormsWalkSound";

    [Setting("minDamage", Into = "minDamage")]
    [Setting("maxDamage", Into = "maxDamage")]
    [Setting("range", Into = "areaDamageRange")]
    private readonly Damage damage = new() { rangeType = RangeType.Area, damageType = DamageType.True };
    private readonly List<string> targetTeams = [Players.PLAYER_1];
    private readonly AttackTarget attackTarget = new();
    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> onLanded;

    private Clip idleClip = null!, walkClip = null!, explosionClip = null!;
    private SpriteAnimator animator = null!;
    private NavMovementSimpleImplementation movement = null!;
    private IAudiable bombSound = null!, walkSound = null!;
    private Sprite? animationSprite;
    private VisibleComponent? visible;
    private IAchievement? achievement;
    private Vector2 originalPosition;
    private float currentInitTime;

    public WormBehaviour() => onLanded = OnGrenadeLanded;

    public enum WormState
    {
        Init,
        Idle,
        WalkIn,
        WalkOut,
        Explode,
    }

    public WormState CurrentState { get; private set; }

    /// <summary>Where it waits to be clicked.</summary>
    public Vector2 WaitingPlace => originalPosition - destinationOffset;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        if (CurrentState == WormState.Idle) SetState(WormState.Explode);
    }

    protected override void OnCreate()
    {
        originalPosition = Transform.Position.ToVector2();
        animationSprite = Get<Sprite>();
        animator = Get<SpriteAnimator>()!;
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnCompleted);
        (idleClip, walkClip) = (SpriteCache.Instance.GetAnimation(idleClipName), SpriteCache.Instance.GetAnimation(walkClipName));
        explosionClip = SpriteCache.Instance.GetAnimation(explosionClipName);
        Object.AddComponentIfNotExist<MovementBehaviour>();
        movement = Object.AddComponentIfNotExist<NavMovementSimpleImplementation>();
        movement.EventDestinationReached.Add(OnDestinationReached);
        Get<GameSettingsConfigurationScript>()?.Configure();
        (bombSound, walkSound) = (new AudioHandlerSoundGroup(bombSoundName), new AudioHandlerSoundGroup(walkSoundName));
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_WORM_GRENADES);
        visible = Get<VisibleComponent>();
    }

    /// <summary>Starts the clip here, so that the worm is visible from the first frame on.</summary>
    protected override void OnStart() => animator.Play(idleClip);

    protected override void OnPhysicsStep()
    {
        if (CurrentState != WormState.Init) return;
        currentInitTime -= Time.Delta;
        if (currentInitTime >= 0) return;
        currentInitTime = initTime.Random();
        SetState(WormState.WalkIn);
    }

    private void SetState(WormState state)
    {
        if (state == CurrentState) return;
        movement.Stop();
        CurrentState = state;
        switch (state)
        {
            case WormState.Init:
                animator.Play(idleClip);
                Transform.Place(originalPosition.ToVector3());
                LookAt(originalPosition);
                currentInitTime = initTime.Random();
                break;
            case WormState.Idle:
                animator.Play(idleClip);
                break;
            case WormState.WalkIn:
                WalkTo(WaitingPlace);
                break;
            case WormState.WalkOut:
                WalkTo(originalPosition);
                break;
            case WormState.Explode:
                animator.Play(explosionClip);
                break;
        }
    }

    private void WalkTo(Vector2 place)
    {
        LookAt(place);
        movement.SetDestination(place);
        animator.Play(walkClip);
    }

    /// <summary>The worm is drawn looking to the right.</summary>
    private void LookAt(Vector2 place)
    {
        if (animationSprite != null) animationSprite.FlipX = place.X <= Transform.Position.X;
    }

    private void OnDestinationReached(NavMovementSimpleImplementation arrived)
    {
        if (CurrentState == WormState.WalkOut) SetState(WormState.Init);
        else if (CurrentState == WormState.WalkIn) SetState(WormState.Idle);
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip == explosionClip) Throw();
        else if (clip == walkClip && visible != null && visible.IsVisibleAndInsideCamera()) walkSound.Play(Transform);
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == explosionClip) Work.Call(this, WayHomeDelay, () => SetState(WormState.WalkOut));
    }

    private void Throw()
    {
        var grenade = PoolManager.Spawn(granadeTemplate);
        if (grenade == null) return;
        var side = animationSprite != null && !animationSprite.FlipX ? 1 : -1;
        var start = Transform.Position with { Z = 0 };
        attackTarget.SetTargetPosition(start + new Vector3(side * explosionOffset.X, explosionOffset.Y, 0));
        grenade.Transform.Place(start);
        var payload = grenade.Get<ProjectilePerformDamageScript>()!;
        payload.Configure(Object, damage, targetTeams, null);
        payload.targetGround = true;
        var flight = grenade.Get<ParabolaBehaviour>()!;
        flight.EventDestinationReached.Add(onLanded);
        flight.Fire(start, attackTarget.GetTargetPosition(), attackTarget);
        bombSound.Play(Transform);
    }

    private void OnGrenadeLanded(ProjectileBaseScript grenade, TargetableBehaviour? hit)
    {
        grenade.EventDestinationReached.Remove(onLanded);
        achievement?.IncrementProgress(1);
    }
}
