using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>A building that shows by its clips whether it is open.</summary>
public class SpawnerStructureScript : SpawnerStructure, Poolable
{
    /// <summary>Seconds that it stays open behind the last one, in case somebody else is to come.</summary>
    private const float CloseDelay = 0.5f;

    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string animationOpen = "", animationClose = "";
    [NameOf("clip")] public string animationSpawn = "";

    /// <summary>While it is open, and while it is closed.</summary>
    [NameOf("clip")] public string animationLoop = "", animationLoopIdle = "";

    /// <summary>Shown where somebody comes out; with the sound, if the player looks there.</summary>
    public ProjectileHitConfiguration effectSpawnConfiguration = new();
    [NameOf("sound")] public string soundName = "";
    public Layer.LayerName effectSpawnLayer = Layer.LayerName.Entities;

    /// <summary>Of the place where units appear above that of the building.</summary>
    public float offsetStartPosition;

    /// <summary>Those who will guard a zone first walk to a point beside the building.</summary>
    public bool useDefaultRallyPoint = true;
    public Vector2 defaultRallyPoint;

    private IAudiable sound = null!;
    private HealthBehaviour? health;
    private TargetableBehaviour? targetable;
    private bool isCloseRequested;

    protected bool IsOpen { get; private set; }

    protected bool IsDying => health != null && !health.IsAlive();

    /// <summary>It stands, and the player looks there.</summary>
    protected bool IsSeenAtWork => !IsDying && (targetable == null || targetable.IsOnScreen);

    public override bool IsOpening() => animator.IsPlaying(animationOpen);

    public override bool IsClosing() => animator.IsPlaying(animationClose);

    public override void Open()
    {
        if (IsDying) return;
        (IsOpen, isCloseRequested) = (true, false);
        Play(animationOpen);
    }

    public override void Close()
    {
        isCloseRequested = true;
        Work.Call(this, CloseDelay, PlayClose);
    }

    public void PlaySpawn() => Play(animationSpawn);

    public override void Spawn(SceneObject unit)
    {
        var place = Transform.Position.ToVector2();
        if (useDefaultRallyPoint && unit.Get<PatrolZoneAIActionBehaviour>() != null && unit.Get<ChangeRallyPointBehaviourBase>() is { } order)
            order.ChangeRallyPoint(place + defaultRallyPoint, showFeedback: false);
        unit.Transform.Place(new Vector3(place.X, place.Y + offsetStartPosition, 0));
        if (IsSeenAtWork) ShowArrival(unit);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled() => IsOpen = isCloseRequested = false;

    protected void ShowArrival(SceneObject unit)
    {
        if (effectSpawnConfiguration.hitTemplate == null) return;
        var effect = PoolManager.Spawn(effectSpawnConfiguration.hitTemplate);
        if (effect == null) return;
        var hit = effect.Get<ProjectileHitScript>()!;
        hit.Configure(effectSpawnConfiguration);
        hit.Hit(unit.Transform.Position, null, Vector2.UnitX, hitOnTarget: false, hitOnGround: false, rotateToDirection: false, effectSpawnLayer);
        sound.Play(Transform);
    }

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundName);
        health = Get<HealthBehaviour>();
        targetable = Get<TargetableBehaviour>();
        animator.Completed.Add(GoOn);
        Get<DeathActionScript>()?.RaiseDeathAnimationFinishedEvent.Add(LieDown);
    }

    protected override void OnEnable() => Play(animationLoopIdle);

    protected virtual void PlayClose()
    {
        if (IsDying || !IsOpen || !isCloseRequested) return;
        IsOpen = false;
        Play(animationClose);
    }

    /// <summary>Others walk over what is left of it.</summary>
    private void LieDown()
    {
        if (IsActiveAndEnabled && Get<LayerBehaviour>() is { } layer) layer.SetLayer(Layer.LayerName.Decals);
    }

    private void GoOn(SpriteAnimator animator, Clip clip)
    {
        if (IsDying) return;
        if (IsOpen && clip.Name == animationOpen) Play(animationLoop);
        else if (!IsOpen && clip.Name == animationClose) Play(animationLoopIdle);
    }

    private void Play(string clip)
    {
        if (clip.Length > 0) animator.Play(SpriteCache.Instance.GetAnimation(clip));
    }
}
