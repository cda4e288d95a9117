using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Effects;

/// <summary>
/// One sprite that lives for some seconds and is then used again. Whoever takes one gives it a time to live, a clip or a
/// change over time; without any it ends with the next frame.
/// </summary>
public class ParticleScript : Component
{
    private const float NextFrame = 0.001f;

    [NotAuthored] public SpriteAnimator? animator;
    [NotAuthored] public Sprite? sprite;
    [NotAuthored] public LayerBehaviour? layerScript;

    /// <summary>Set it for particles that only show where the player sees.</summary>
    [Authored] private SpriteVisibleBoundsProvider? visibleBoundsProvider;

    // How the template made it: the next user starts from there.
    private int defaultObjectLayer;
    private Layer.LayerName defaultLayer;
    private float defaultYAdjust;

    private float ttl;
    private float totalTime;

    /// <summary>Seconds left.</summary>
    public virtual float TimeToLive
    {
        get => ttl;
        set => ttl = totalTime = value;
    }

    /// <summary>Taken and not yet over.</summary>
    public bool IsRunning { get; private set; }

    public float TotalTime => totalTime;

    public float CurrentTime => totalTime - ttl;

    /// <summary>Lives at least until this change is over. Changes of its object end with its next use, recorded or not.</summary>
    public Tween CachedTweenDescr
    {
        set => ttl = Math.Max(ttl, value.StartDelay + value.Duration);
    }

    /// <summary>Ends it in the next frame.</summary>
    public void Stop() => ttl = NextFrame;

    public virtual void ParticleUpdate(float dt) => ttl -= dt;

    /// <summary>Lives at least as long as the clip.</summary>
    public void PlayAnimation(string animationName, bool randomStartTime)
    {
        var clip = SpriteCache.Instance.GetAnimation(animationName);
        Play(clip, randomStartTime ? Rng.Range(0f, (clip.Frames.Length - 1) / clip.FramesPerSecond) : 0);
    }

    public void PlayAnimation(Clip clip) => Play(clip, 0);

    /// <summary>A point on the ground and the height above it.</summary>
    public void SetPosition3d(Vector3 position3d)
    {
        Transform.Place(new Vector3(position3d.ProjectFrom3d(), 0));
        if (layerScript != null) layerScript.yAdjust = position3d.Z; // it sorts by its point on the ground
    }

    /// <summary>Hides it where the player doesn't see. Asked once, at its start.</summary>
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

    /// <summary>As new: nothing of its last use is left.</summary>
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
        animator!.Stop(); // a clip that runs already would only go on
        animator.Play(clip, startTime, Utils.FRAMES_PER_SECOND);
        totalTime = ttl = Math.Max(ttl, clip.Frames.Length / Utils.FRAMES_PER_SECOND);
    }

    // The object stays on: switching hundreds of them on and off is dear. Hidden ones need no depth either.
    private void Show(bool shown)
    {
        IsRunning = shown;
        if (sprite != null) sprite.Enabled = shown;
        if (animator != null) animator.Enabled = shown;
        if (layerScript != null) layerScript.Enabled = shown;
    }
}
