using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>One of five captains who have lost their ships. When clicked, he salutes and is beamed home. Each one counts toward an award.</summary>
[Requires(typeof(NamedSpriteComponent))]
public sealed class BeamedCaptainBehaviour : DelegatedTouchBehaviour
{
    private const string ClipPattern = "decos_captain_{0}_{1}", Idle = "idle", Farewell = "teleport";
    private const float BeamDelay = 1; // seconds

    public BeamedCaptainType type;
    [NameOf("sound")] public string tpSoundName = "";

    private SpriteAnimator animator = null!;
    private Clip idleClip = null!, teleportClip = null!;
    private IAudiable tpSound = null!;
    private IAchievement? achievement;
    private BeamedCaptainState currentState = BeamedCaptainState.Idle;

    public enum BeamedCaptainState
    {
        Idle,
        TeleportOut,
    }

    /// <summary>Named after their hats.</summary>
    public enum BeamedCaptainType
    {
        Tricorn,
        Bowler,
        Helmet,
        Nightcap,
        Feather,
    }

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        if (currentState != BeamedCaptainState.Idle) return;
        currentState = BeamedCaptainState.TeleportOut;
        animator.Play(teleportClip);
        tpSound.Play(Transform);
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>()!;
        animator.Completed.Add(OnCompleted);
        tpSound = new AudioHandlerSoundGroup(tpSoundName);
        (idleClip, teleportClip) = (SpriteCache.Instance.GetAnimation(ClipOf(type, Idle)), SpriteCache.Instance.GetAnimation(ClipOf(type, Farewell)));
        Get<NamedSpriteComponent>()!.SetSpriteWithName($"{idleClip.Name}_0001");
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_TRANSPORT_MISSING_CAPTAINS);
    }

    protected override void OnStart() => animator.Play(idleClip);

    private static string ClipOf(BeamedCaptainType type, string motion) => string.Format(ClipPattern, type.ToString().ToLowerInvariant(), motion);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip != teleportClip) return;
        var world = UniqueGameObjects.GetWorld();
        if (world == null || world.EffectsController is not { } effects)
        {
            Leave();
            Count();
            return;
        }
        var beam = effects.CreateTeleport();
        beam.EventTeleportEffectSwitch.Add(_ => Leave());
        beam.EventTeleportEffectCompleted.Add(_ => Count());
        beam.TeleportOut(Object, BeamDelay);
    }

    private void Leave() => PoolManager.ReturnToPoolOrDestroy(Object);

    private void Count() => achievement?.IncrementProgress((int)type, 1);
}
