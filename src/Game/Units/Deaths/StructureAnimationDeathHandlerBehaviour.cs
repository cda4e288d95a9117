using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Lets a structure or vehicle blow up, collapse and fade, with the parts that stand around it.</summary>
public class StructureAnimationDeathHandlerBehaviour : DeathWithAlphaActionScript, Poolable
{
    [Carries(typeof(StructureExplosionScript))] public Template? explosionTemplate;
    /// <summary>From the death to the explosion.</summary>
    public float explosionDelayTime;
    public Vector2 offset;
    /// <summary>Undefined for that of the structure.</summary>
    public UnitSize forcedExplosionSize = UnitSize.Undefined;

    /// <summary>From the death to the collapse.</summary>
    public readonly Accumulator destroyTime = new();

    public List<SceneObject> partsToFade = [];
    /// <summary>Gone from the collapse on.</summary>
    public List<SceneObject> partsToDeactivate = [];

    private bool dying; // not collapsing yet
    private bool collapsing;

    /// <summary>Shows its end also where nobody looks.</summary>
    public bool IgnoreInsideCamera { get; set; }

    /// <summary>Stands there as new.</summary>
    public void Init()
    {
        dying = collapsing = false;
        destroyTime.Reset();
        if (animationController == null) return;
        Restore(animationController.Object);
        foreach (var part in partsToFade) Restore(part);
        foreach (var part in partsToDeactivate) part.SetActive(true);
    }

    public override bool IsVisible() => IgnoreInsideCamera || base.IsVisible();

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => Init();

    public virtual void SpawnExplosion() => SpawnExplosion(offset);

    public void SpawnExplosion(Vector2 offset)
    {
        if (!IsVisible()) return;
        var ownSize = targetable == null ? UnitSize.Undefined : targetable.unitSize;
        var size = forcedExplosionSize == UnitSize.Undefined ? ownSize : forcedExplosionSize;
        StructureExplosionScript.Spawn(explosionTemplate, Transform.Position + new Vector3(offset, 0), size);
    }

    protected override void OnStart()
    {
        if (animationController == null) animationController = Get<SpriteAnimator>();
        if (animationController == null) return;
        if (deathClipName.Length > 0) deathClip = SpriteCache.Instance.GetAnimation(deathClipName);
        animationController.Completed.Add(HandleAnimationCompletedEvent);
    }

    protected override void OnDestroy()
    {
        if (animationController != null) animationController.Completed.Remove(HandleAnimationCompletedEvent);
    }

    protected override void OnPhysicsStep()
    {
        // A clip that nobody sees or that another one cut off never ends.
        if (collapsing && (!animationController!.Object.ActiveInScene || !animationController.IsPlaying(deathClip!))) EndDeath();
        if (!dying) return;
        destroyTime.Increase(Time.Delta);
        if (!destroyTime.IsFull()) return;
        dying = false;
        StartDeath();
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!Enabled) return;
        PerformDeath();
        if (dead.IsDeathAnimationDisabled)
        {
            InternalDestroyObject();
            StopDeath();
            return;
        }
        dying = true;
        if (explosionDelayTime == 0) SpawnExplosion();
        else Work.Call(this, explosionDelayTime, SpawnExplosion);
    }

    private static void Restore(SceneObject part)
    {
        Work.Cancel(part);
        var sprite = part.Get<Sprite>();
        if (sprite != null) sprite.Alpha = 1;
    }

    private void StartDeath()
    {
        if (deathClip != null && IsVisible())
        {
            animationController!.Play(deathClip);
            collapsing = true;
            Transform.RoundPosition();
        }
        else EndDeath();
        foreach (var part in partsToDeactivate) part.SetActive(false);
    }

    private void HandleAnimationCompletedEvent(SpriteAnimator animator, Clip clip)
    {
        if (clip == deathClip) EndDeath();
    }

    private void EndDeath()
    {
        collapsing = false;
        RemoveObject();
        StopDeath();
    }

    private void RemoveObject()
    {
        OnDeathAnimationFinished();
        if (!dieWithAlpha || animationController == null || !IsVisible())
        {
            InternalDestroyObject();
            return;
        }
        FadeBody();
        foreach (var part in partsToFade)
            if (part.Get<Sprite>() != null) Fade(part);
    }
}
