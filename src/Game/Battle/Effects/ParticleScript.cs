using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>
/// A sprite that lives for a few seconds and is then reused. After taking one, set its time to live, a clip or an animation;
/// otherwise it ends in the next frame.
/// </summary>
public class ParticleScript : Component
{
    private const float NextFrame = 0.001f;

    [NotAuthored] public SpriteAnimator? animator;
    [NotAuthored] public Sprite? sprite;
    [NotAuthored] public LayerBehaviour? layerScript;

    /// <summary>Has to be set for particles that only appear where the player can see.</summary>
    [Authored] private SpriteVisibleBoundsProvider? visibleBoundsProvider;

    // The values from the template, which are restored for the next use.
    private int defaultObjectLayer;
    private Layer.LayerName defaultLayer;
    private float defaultYAdjust;

    private float ttl;
    private float totalTime;

    /// <summary>The remaining time in seconds.</summary>
    public virtual float TimeToLive
    {
        get => ttl;
        set => ttl = totalTime = value;
    }

    /// <summary>True from the start of a use to its end.</summary>
    public bool IsRunning { get; private set; }

    public float TotalTime => totalTime;

    public float CurrentTime => totalTime - ttl;

    /// <summary>
    /// The particle lives at least until this animation ends. All animations of its object end with the next use, even if they aren't
    /// recorded here.
    /// </summary>
    public Tween CachedTweenDescr
    {
        set => ttl = Math.Max(ttl, value.StartDelay + value.Duration);
    }

    /// <summary>Ends it in the next frame.</summary>
    public void Stop() => ttl = NextFrame;

    public virtual void ParticleUpdate(float dt) => ttl -= dt;

    /// <summary>Plays a clip; the particle lives at least until its end.</summary>
    public void PlayAnimation(string animationName, bool randomStartTime)
    {
        var clip = SpriteCache.Instance.GetAnimation(animationName);
        Play(clip, randomStartTime ? Rng.Range(0f, (clip.Frames.Length - 1) / clip.FramesPerSecond) : 0);
    }

    public void PlayAnimation(Clip clip) => Play(clip, 0);

    /// <summary>The point on the ground and the height above it.</summary>
    public void SetPosition3d(Vector3 position3d)
    {
        Transform.Place(new Vector3(position3d.ProjectFrom3d(), 0));
        if (layerScript != null) layerScript.yAdjust = position3d.Z; // its point on the ground determines its depth
    }

    /// <summary>Hides the particle if the player can't see its position. Only checked at the start.</summary>
    public void CheckVisibility()
    {
        var vision = VisionSystemScript.Instance;
        if (visibleBoundsProvider == null || vision == null) return;
        var place = Transform.Position.ToVector2();
        if (layerScript != null) place.Y -= layerScript.yAdjust;
        VisiblityLayers.SetVisibility(Object, vision.InsideTeamVision(0, place, visibleBoundsProvider.GetBounds()));
    }

    public virtual void Deactivate() => Show(false);

    public virtual void Activate() => Show(true);

    /// <summary>Removes everything left from the last use.</summary>
    public virtual void Reset()
    {
        Work.Cancel(Object);
        if (animator != null) animator.Stop();
        if (sprite != null)
        {
            sprite.Color = Color.White;
            sprite.Scale = Vector3.One;
            sprite.FlipX = sprite.FlipY = false;
        }
        if (layerScript != null) layerScript.SetLayer(defaultLayer, defaultYAdjust);
        Transform.LocalScale = Vector3.One;
        Transform.LocalAngle = 0;
        Object.Layer = defaultObjectLayer;
        TimeToLive = 0;
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>();
        sprite = Get<Sprite>();
        layerScript = Get<LayerBehaviour>();
        defaultObjectLayer = Object.Layer;
        if (layerScript != null) (defaultLayer, defaultYAdjust) = (layerScript.LayerName, layerScript.yAdjust);
    }

    private void Play(Clip clip, float startTime)
    {
        animator!.Stop(); // otherwise a running clip would just continue
        animator.Play(clip, startTime, Utils.FRAMES_PER_SECOND);
        totalTime = ttl = Math.Max(ttl, clip.Frames.Length / Utils.FRAMES_PER_SECOND);
    }

    // The object stays enabled, because switching hundreds of them takes too long. Hidden ones don't need a depth either.
    private void Show(bool shown)
    {
        IsRunning = shown;
        if (sprite != null) sprite.Enabled = shown;
        if (animator != null) animator.Enabled = shown;
        if (layerScript != null) layerScript.Enabled = shown;
    }
}
