using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A slow death: the unit staggers for a while, then falls, stays on the ground and fades out. An explosion can tear it apart.</summary>
public class LoopedAnimationDeathHandlerBehaviour : DeathActionScript
{
    public SpriteAnimator? animationController;
    [NameOf("clip")] public string loopAnimation = "";
    [NameOf("clip"), EndAwaited] public string endAnimation = "";

    /// <summary>Played when it begins to stagger. The death's own sound plays then too, and again when it falls.</summary>
    [NameOf("sound")] public string startSoundName = "";

    /// <summary>How long it staggers.</summary>
    public readonly Accumulator loopAnimationTime = new() { total = 3 };

    /// <summary>How many seconds the body stays before it fades out.</summary>
    public float fadeOutTime = 2;
    public float fadeDuration = 0.5f;

    public Template? explosionTemplate;
    public float explosionDelayTime;
    public Vector2 explosionPositionOffset;

    /// <summary>If it isn't set, the size of the explosion depends on the unit.</summary>
    public UnitSize forcedExplosionSize = UnitSize.Undefined;

    private readonly Action explode, faded;
    private Clip loop = null!, end = null!;
    private IAudiable startSound = new NullAudiable();
    private bool playingLoop;

    public LoopedAnimationDeathHandlerBehaviour() => (explode, faded) = (Explode, OnFaded);

    public override void Reset()
    {
        base.Reset();
        playingLoop = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (animationController == null) animationController = GetInChildren<SpriteAnimator>();
        (loop, end) = (SpriteCache.Instance.GetAnimation(loopAnimation), SpriteCache.Instance.GetAnimation(endAnimation));
        startSound = new AudioHandlerSoundGroup(startSoundName);
        animationController!.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy() => animationController!.Completed.Remove(OnClipCompleted);

    protected override void OnPhysicsStep()
    {
        if (!playingLoop) return;
        loopAnimationTime.Increase(Time.Delta);
        if (loopAnimationTime.IsFull()) PlayEnd();
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (dead.IsForcedKill || dead.IsDeathAnimationDisabled)
        {
            if (Enabled) Explode();
            base.HandleDeathEvent(dead);
            return;
        }
        if (!CanHandleDeath()) return;
        PerformDeath();
        playingLoop = true;
        loopAnimationTime.Deplete();
        animationController!.Play(loop);
        startSound.Play(Transform);
        if (explosionDelayTime > 0) Work.Call(this, explosionDelayTime, explode);
        else Explode();
    }

    /// <summary>Makes the unit fall.</summary>
    protected virtual void PlayEnd()
    {
        playingLoop = false;
        animationController!.Play(end);
        PlayDeathSound();
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (Enabled && isActive && clip == end) Tween.Alpha(animationController!.Object, 0, fadeDuration).Delay(fadeOutTime).OnComplete(faded);
    }

    private void OnFaded()
    {
        StopDeath();
        OnDeathAnimationFinished();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Explode()
    {
        if (!IsVisible()) return;
        var size = forcedExplosionSize != UnitSize.Undefined || targetable == null ? forcedExplosionSize : targetable.unitSize;
        StructureExplosionScript.Spawn(explosionTemplate, Transform.Position with { Z = 0 } + explosionPositionOffset.ToVector3(), size);
    }
}
