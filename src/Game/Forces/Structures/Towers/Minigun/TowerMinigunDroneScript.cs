using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Flies from place to place around its tower and welds. Its picture is above its position, at its flying height.</summary>
public sealed class TowerMinigunDroneScript : Component, Poolable
{
    private const float AppearTime = 0.15f; // seconds

    public SpriteAnimator droneAnimator = null!;
    public float moveAnimationTime = 0.5f;
    [NameOf("clip")] public string idleAnimationName = "";

    /// <summary>Used in turn.</summary>
    [NameOf("clip")] public List<string> repairAnimationNames = [];
    public ProjectileHitConfiguration deathConfiguration = new();

    private SceneObject? minigun;
    private HealthBehaviour? health;
    private Action? movementCompleteCallback;
    private Clip? repairClip; // while it works
    private float healthIncrement;
    private int repairs;

    private SceneObject Picture => droneAnimator.Object;
    private float Height => Picture.Transform.LocalPosition.Y;

    /// <summary>The place contains the point on the ground and the height above it.</summary>
    public void Init(SceneObject minigun, Vector3 place)
    {
        this.minigun = minigun;
        repairs = 0;
        Transform.Place(place with { Z = 0 });
        Picture.Transform.LocalPosition = Picture.Transform.LocalPosition with { Y = place.Z };
        Play(idleAnimationName);
    }

    /// <summary>Flies there and restores this much health; if it is 0, the drone only flies there.</summary>
    public void HealOnPosition(HealthBehaviour health, float healthPerPosition, Vector2 position, float height, bool isFirst, Action done)
    {
        (this.health, healthIncrement, movementCompleteCallback) = (health, healthPerPosition, done);
        if (isFirst) Tween.Alpha(Picture, 1, AppearTime).From(0);
        Face(position);
        Tween.MoveLocalY(Picture, height, moveAnimationTime);
        Tween.Move(Object, new Vector3(position, Transform.Position.Z), moveAnimationTime).OnComplete(isFirst ? Finish : Repair);
    }

    public void Explode()
    {
        var effect = deathConfiguration.hitTemplate == null ? null : PoolManager.Spawn(deathConfiguration.hitTemplate);
        if (effect != null)
        {
            var hit = effect.Get<ProjectileHitScript>()!;
            hit.Configure(deathConfiguration);
            hit.Hit(new Vector3(Transform.Position.ToVector2(), Height), null, default,
                hitOnTarget: false, hitOnGround: false, rotateToDirection: false, Layer.LayerName.Entities);
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public void OnPooled() => (minigun, health, movementCompleteCallback, repairClip) = (null, null, null, null);

    protected override void OnCreate() => droneAnimator.Completed.Add(OnClipCompleted);

    protected override void OnFrame()
    {
        if (repairClip != null && health != null && health.IsAlive())
            health.Heal(healthIncrement * Time.Delta * repairClip.FramesPerSecond / repairClip.Frames.Length);
    }

    private void Repair()
    {
        if (minigun != null) Face(minigun.Transform.Position.ToVector2());
        repairClip = Play(repairAnimationNames[repairs++ % repairAnimationNames.Count]);
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip != repairClip) return;
        repairClip = null;
        Play(idleAnimationName);
        Finish();
    }

    private void Finish() => movementCompleteCallback?.Invoke();

    private void Face(Vector2 place) => droneAnimator.Sprite!.FlipX = place.X < Transform.Position.X;

    private Clip Play(string name)
    {
        var clip = SpriteCache.Instance.GetAnimation(name);
        droneAnimator.PlayFromFrame(clip, 0);
        return clip;
    }
}
