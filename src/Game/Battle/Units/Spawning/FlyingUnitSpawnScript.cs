using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Units;

/// <summary>Lets a flying unit appear and arrive along a path.</summary>
public sealed class FlyingUnitSpawnScript : UnitSpawnScript
{
    private const float AlphaTime = 0.5f;
    private const float ShortestTime = 1.1f;
    private const float ShadowTime = 1; // before the end

    public Easing alphaTweenType = Easing.QuadIn;
    public Easing moveTweenType = Easing.Linear;

    private SceneObject? spawnMovementReferenceGameObject; // flies ahead of the unit, which follows it
    private Sprite? sprite;
    private bool isLocked;

    /// <summary>Has to be called before <see cref="UnitSpawnScript.Spawn()"/>.</summary>
    public void Confgure(IReadOnlyList<Vector3> spawnPath, float spawnTime)
    {
        spawnTime = Math.Max(spawnTime, ShortestTime);
        PlayIdleAnimation();
        Work.Cancel(Object);
        Appear(spawnTime);
        if (spawnMovementReferenceGameObject == null) spawnMovementReferenceGameObject = new SceneObject("SpawnObjectReference");
        spawnMovementReferenceGameObject.Transform.Place(spawnPath[0]);
        Tween.MoveAlong(spawnMovementReferenceGameObject, spawnPath, spawnTime).Ease(moveTweenType).OnComplete(OnSpawnCompleted);
        if (sprite != null) sprite.FlipX = spawnPath[0].X > spawnPath[^1].X;
    }

    public override void Spawn()
    {
        if (spawnMovementReferenceGameObject != null) Lock(true);
        base.Spawn();
    }

    public override void OnStopRunning()
    {
        Lock(false);
        DestroyReference();
        base.OnStopRunning();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        DestroyReference();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite = GetInChildren<Sprite>();
    }

    protected override void OnLateFrame()
    {
        if (spawnMovementReferenceGameObject != null)
            Transform.SetLocalPosition2(spawnMovementReferenceGameObject.Transform.Position.ToVector2());
    }

    private void OnSpawnCompleted() => StopRunning();

    private void PlayIdleAnimation()
    {
        var animations = Get<UnitAnimationsDelegate>();
        if (Exists(animations)) animations.PlayIdleAnimation();
        else Get<IdleBehaviour>()?.PlayIdleAnimation();
    }

    private void Appear(float spawnTime)
    {
        if (sprite != null) Tween.Alpha(sprite.Object, 1, AlphaTime).From(0).Ease(alphaTweenType);
        var shadow = Get<ShadowOwnerBehaviour>();
        if (shadow == null) return;
        shadow.Hide();
        Work.Call(this, spawnTime - ShadowTime, shadow.Show);
    }

    private void Lock(bool locked)
    {
        if (isLocked == locked || movement == null) return;
        isLocked = locked;
        movement.CanMove = !locked;
    }

    private void DestroyReference()
    {
        if (spawnMovementReferenceGameObject != null) spawnMovementReferenceGameObject.Destroy();
        spawnMovementReferenceGameObject = null;
    }
}
