using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>Shows the portal as a figure. Its stones rise, its light opens, and it gives a warning before someone comes.</summary>
public sealed class RaadBossPortalModelImpl : RaadBossPortalModel
{
    private const string Figure = nameof(model) + ".", Portal = Figure + nameof(RaadBossExoSkeletonModel.portal),
        Wrap = Figure + nameof(RaadBossExoSkeletonModel.wrapEffect), DeathEffect = Figure + nameof(RaadBossExoSkeletonModel.deathEffect);

    [MoveOf(Portal)] public const string SpawningMove = "Portal_spawning";
    [MoveOf(Portal)] public const string BackToIdleMove = "Portal_backtoIdle";
    [MoveOf(Portal, Loops = true)] public const string IdleMove = "Portal_idle";
    [MoveOf(Portal, Loops = true)] public const string AlertMove = "Portal_alert";
    [MoveOf(Portal, Loops = true)] public const string DeathMove = "Portal_death_loop";
    [MoveOf(Wrap)] public const string WrapMove = "effect_run";
    [MoveOf(DeathEffect)] public const string DeathEffectMove = "Portal_death_effect";

    [NameOf("sound")] private const string OpenSound = "RaadBossPortalOpensSound";
    [NameOf("sound")] private const string AlertStartSound = "RaadBossPortalPreAppearStartSound";
    [NameOf("sound")] private const string AlertLoopSound = "RaadBossPortalPreAppearLoopSound";
    [NameOf("sound")] private const string AlertEndSound = "RaadBossPortalPreAppearEndSound";

    public RaadBossExoSkeletonModel model = null!;

    private readonly AudioHandlerSoundGroup soundOpen = new(OpenSound), soundAlertStart = new(AlertStartSound), soundAlertLoop = new(AlertLoopSound),
        soundAlertEnd = new(AlertEndSound);

    private bool spawning;
    private Action? spawnEventCallback;

    public override void Spawn(Action spawnEvent)
    {
        (spawning, spawnEventCallback) = (true, spawnEvent);
        if (model.portal.IsPlaying && model.portal.AnimationName == AlertMove)
        {
            CompleteSpawn();
            return;
        }
        model.portal.Play(SpawningMove, looping: false);
        StopAlert();
    }

    public override void Open() => Rest(IdleMove);

    public override void Close() => Rest(IdleMove);

    public override void Alert()
    {
        spawning = false;
        model.portal.Play(AlertMove, looping: true);
        SoundAlert();
    }

    public override void ShowDestroyed() => Rest(DeathMove);

    public override void PlayWrapEffect(Vector2 position)
    {
        var effect = model.wrapEffect;
        effect.Object.SetActive(true);
        effect.Transform.Position = new Vector3(position, effect.Transform.Position.Z);
        effect.Play(WrapMove, looping: false);
    }

    public override void PlayDeathEffect()
    {
        model.deathEffect.Object.SetActive(true);
        model.deathEffect.Play(DeathEffectMove, looping: false);
    }

    protected override void OnCreate()
    {
        foreach (var figure in (ReadOnlySpan<ExoSkeletonAnimator>)[model.portal, model.wrapEffect, model.deathEffect])
            figure.animationFinishedEvent.Add(OnFinished);
        model.wrapEffect.Object.SetActive(false);
        model.deathEffect.Object.SetActive(false);
    }

    /// <summary>Its figure is visible as long as the portal is there.</summary>
    protected override void OnEnable() => model.portal.Object.SetActive(true);

    protected override void OnDisable()
    {
        soundAlertLoop.Stop();
        if (model != null && model.portal != null) model.portal.Object.SetActive(false);
    }

    protected override void OnDestroy()
    {
        foreach (var figure in (ReadOnlySpan<ExoSkeletonAnimator>)[model.portal, model.wrapEffect, model.deathEffect])
            figure.animationFinishedEvent.Remove(OnFinished);
    }

    /// <summary>If someone is still waiting to come through, the callback isn't called.</summary>
    private void Rest(string move)
    {
        spawning = false;
        model.portal.Play(move, looping: true);
        StopAlert();
    }

    private void CompleteSpawn()
    {
        Rest(IdleMove);
        var call = spawnEventCallback;
        spawnEventCallback = null;
        call?.Invoke();
    }

    private void SoundAlert()
    {
        soundAlertStart.Play(Transform);
        if (!soundAlertLoop.IsPlaying()) soundAlertLoop.Play(Transform);
    }

    private void StopAlert()
    {
        if (!soundAlertLoop.IsPlaying()) return;
        soundAlertLoop.FadeAndStop();
        soundAlertEnd.Play(Transform);
    }

    private void OnFinished(string move, int index)
    {
        switch (move)
        {
            case SpawningMove when spawning:
                model.portal.Play(BackToIdleMove, looping: false);
                soundOpen.Play(Transform);
                break;
            case BackToIdleMove:
                model.portal.Play(IdleMove, looping: !spawning);
                break;
            case IdleMove when spawning:
                model.portal.Play(AlertMove, looping: false);
                SoundAlert();
                break;
            case AlertMove when spawning: CompleteSpawn(); break;
            case WrapMove: model.wrapEffect.Object.SetActive(false); break;
            case DeathEffectMove or RaadBossModelImpl.BossDeathEffect: model.deathEffect.Object.SetActive(false); break;
        }
    }
}
