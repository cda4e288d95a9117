using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Carries disabled objects and enables them where the projectile hits.</summary>
public sealed class ProjectileActivateObjectOnHit : ProjectileAddOn, Poolable
{
    [NameOf("sound")] public string soundOnHitName = "";

    private readonly List<SceneObject> objectsToActivate = [];
    private IAudiable soundOnHit = null!;

    public List<SceneObject> ObjectsToActivate => objectsToActivate;

    /// <summary>Moves the objects to the point of impact; otherwise they stay where they are.</summary>
    public bool UseProjectilePosition { get; set; } = true;

    /// <summary>Called after the objects were enabled.</summary>
    public Action<ProjectileActivateObjectOnHit>? ObjectActivatedAction { get; set; }

    /// <summary>Adds an object for this flight and disables it.</summary>
    public void AddObjectToActivate(SceneObject o)
    {
        o.SetActive(false);
        objectsToActivate.Add(o);
    }

    /// <summary>Has to be called after the name of the sound has changed.</summary>
    public void InitSound() => soundOnHit = new AudioHandlerSoundGroup(soundOnHitName);

    /// <summary>Returns the remaining objects to their pools.</summary>
    public void DestroyActivateOnHitObjects()
    {
        foreach (var o in objectsToActivate)
            if (o != null) PoolManager.ReturnToPoolOrDestroy(o);
        objectsToActivate.Clear();
    }

    /// <summary>If the projectile is removed during its flight, its objects have to return to their pools too.</summary>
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
