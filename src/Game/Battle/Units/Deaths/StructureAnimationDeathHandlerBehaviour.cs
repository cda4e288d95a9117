using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>Lets a structure or vehicle explode, collapse and fade, together with the parts around it.</summary>
public class StructureAnimationDeathHandlerBehaviour : DeathWithAlphaActionScript, Poolable
{
    [Carries(typeof(StructureExplosionScript))] public Template? explosionTemplate;
    /// <summary>The time between the death and the explosion.</summary>
    public float explosionDelayTime;
    public Vector2 offset;
    /// <summary>Undefined uses the size of the structure.</summary>
    public UnitSize forcedExplosionSize = UnitSize.Undefined;

    /// <summary>The time between the death and the collapse.</summary>
    public readonly Accumulator destroyTime = new();

    public List<SceneObject> partsToFade = [];
    /// <summary>These parts are hidden from the start of the collapse.</summary>
    public List<SceneObject> partsToDeactivate = [];

    private bool dying; // before the collapse
    private bool collapsing;

    /// <summary>Also shows the destruction out of the player's sight.</summary>
    public bool IgnoreInsideCamera { get; set; }

    /// <summary>Restores the intact structure.</summary>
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

    public void OnPooled() => Init();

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
        // A clip that is invisible or was replaced never reports its end.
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

    protected void HideWreck()
    {
        if (animationController is { Sprite: { Exists: true } body }) body.Alpha = 0;
        foreach (var part in partsToDeactivate) part.SetActive(false);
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
