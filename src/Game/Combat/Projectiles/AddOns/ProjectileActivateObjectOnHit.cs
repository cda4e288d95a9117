using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Switches on, where the projectile hits, what rode along switched off.</summary>
public class ProjectileActivateObjectOnHit : ProjectileAddOn, Poolable
{
    [NameOf("sound")] public string soundOnHitName = "";

    private readonly List<SceneObject> objectsToActivate = [];
    private IAudiable soundOnHit = null!;

    public List<SceneObject> ObjectsToActivate => objectsToActivate;

    /// <summary>Puts the objects where the projectile hits; otherwise they stay where they are.</summary>
    public bool UseProjectilePosition { get; set; } = true;

    /// <summary>Called when they are on.</summary>
    public Action<ProjectileActivateObjectOnHit>? ObjectActivatedAction { get; set; }

    /// <summary>For this flight. Switches the object off.</summary>
    public void AddObjectToActivate(SceneObject o)
    {
        o.SetActive(false);
        objectsToActivate.Add(o);
    }

    /// <summary>To be called after a change of the sound's name.</summary>
    public void InitSound() => soundOnHit = new AudioHandlerSoundGroup(soundOnHitName);

    /// <summary>Sends those that still exist back to their pools.</summary>
    public void DestroyActivateOnHitObjects()
    {
        foreach (var o in objectsToActivate)
            if (o != null) PoolManager.ReturnToPoolOrDestroy(o);
        objectsToActivate.Clear();
    }

    public void OnSpawned() { }

    /// <summary>Taken away in its flight: who rode along would stay out of his pool for good.</summary>
    public void OnPooled()
    {
        DestroyActivateOnHitObjects();
        UseProjectilePosition = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        InitSound();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        objectsToActivate.Clear();
    }

    protected override void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        foreach (var o in objectsToActivate)
        {
            if (o == null) continue;
            if (UseProjectilePosition) o.Transform.Place(projectile.Projectile!.CurrentPosition.ToVector3());
            o.SetActive(true);
        }
        ObjectActivatedAction?.Invoke(this);
        objectsToActivate.Clear();
        soundOnHit.Play(Transform);
    }
}
