using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>A building with clips for its open and closed states.</summary>
public class SpawnerStructureScript : SpawnerStructure, Poolable
{
    /// <summary>Seconds before it closes after the last unit, in case another one follows.</summary>
    private const float CloseDelay = 0.5f;

    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string animationOpen = "", animationClose = "";
    [NameOf("clip")] public string animationSpawn = "";

    /// <summary>Played when it is built during the battle. One that the scene begins with is already there.</summary>
    [NameOf("clip"), EndAwaited] public string animationBuild = "";

    /// <summary>The clips for the open and the closed state.</summary>
    [NameOf("clip")] public string animationLoop = "", animationLoopIdle = "";

    /// <summary>The effect shown where a unit comes out, with its sound if the player can see it.</summary>
    public ProjectileHitConfiguration effectSpawnConfiguration = new();
    [NameOf("sound")] public string soundName = "";
    public Layer.LayerName effectSpawnLayer = Layer.LayerName.Entities;

    /// <summary>The height difference between the place where units appear and the building.</summary>
    public float offsetStartPosition;

    /// <summary>Units that will guard a zone first walk to a point next to the building.</summary>
    public bool useDefaultRallyPoint = true;
    public Vector2 defaultRallyPoint;

    private IAudiable sound = null!;
    private HealthBehaviour? health;
    private TargetableBehaviour? targetable;
    private bool isCloseRequested;

    protected bool IsOpen { get; private set; }

    protected bool IsDying => health != null && !health.IsAlive();

    /// <summary>Whether the building exists and the player can see it.</summary>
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

    public void OnSpawned() => Play(animationBuild);

    public void OnPooled() => IsOpen = isCloseRequested = false;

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

    /// <summary>Lets units walk over the ruins.</summary>
    private void LieDown()
    {
        if (IsActiveAndEnabled && Get<LayerBehaviour>() is { } layer) layer.SetLayer(Layer.LayerName.Decals);
    }

    private void GoOn(SpriteAnimator animator, Clip clip)
    {
        if (IsDying) return;
        if (IsOpen && clip.Name == animationOpen) Play(animationLoop);
        else if (!IsOpen && (clip.Name == animationClose || clip.Name == animationBuild)) Play(animationLoopIdle);
    }

    private void Play(string clip)
    {
        if (clip.Length > 0) animator.Play(SpriteCache.Instance.GetAnimation(clip));
    }
}
