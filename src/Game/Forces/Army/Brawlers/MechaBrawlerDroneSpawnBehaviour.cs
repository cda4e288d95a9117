using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>How a drone leaves its mecha: it is thrown out folded, unfolds, and rises to its flying height.</summary>
public sealed class MechaBrawlerDroneSpawnBehaviour : ActionBehaviour, Poolable
{
    [NameOf("clip")] public string offAnimationName = "mecha_brawler_drone_off";
    [NameOf("clip"), EndAwaited] public string onAnimationName = "mecha_brawler_drone_on";
    public SpriteAnimator animator = null!;

    /// <summary>The child that rises.</summary>
    public Transform model = null!;
    public ShadowOwnerBehaviour? shadow;

    // In seconds.
    public float spawnAnimationTime = 0.25f;
    public float flyAnimationTime = 0.4f;

    private readonly Action unfold;
    private readonly Action complete;
    private Clip offAnimationClip = null!, onAnimationClip = null!;
    private float defaultHeightY;
    private Vector3 startPosition, finalPosition;
    private bool spawnStarted, spawnCompleted;

    public MechaBrawlerDroneSpawnBehaviour()
    {
        unfold = () => animator.PlayFromFrame(onAnimationClip, 0);
        complete = Complete;
    }

    /// <summary>Both positions contain the point on the ground and the height above it.</summary>
    public void ConfigureMovement(Vector3 startPosition, Vector3 finalPosition)
    {
        (this.startPosition, this.finalPosition) = (startPosition, finalPosition);
        PlaceAtStart();
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override void RunPassive()
    {
        if (!spawnCompleted && !isActive && Exists(actions) && actions.StopRunningAction(this)) isActive = true;
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (spawnCompleted)
        {
            StopRunning();
            return false;
        }
        if (!spawnStarted) StartFlight();
        return true;
    }

    public void OnPooled()
    {
        spawnStarted = spawnCompleted = false;
        Enabled = true;
        if (shadow != null) shadow.Show();
        model.LocalPosition = model.LocalPosition with { Y = defaultHeightY };
    }

    protected override void OnCreate()
    {
        offAnimationClip = SpriteCache.Instance.GetAnimation(offAnimationName);
        onAnimationClip = SpriteCache.Instance.GetAnimation(onAnimationName);
        defaultHeightY = model.LocalPosition.Y;
        animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy() => animator.Completed.Remove(OnClipCompleted);

    private void StartFlight()
    {
        spawnStarted = true;
        if (shadow != null) shadow.Hide();
        animator.PlayFromFrame(offAnimationClip, 0);
        PlaceAtStart();
        Tween.MoveX(Object, finalPosition.X, spawnAnimationTime);
        Tween.MoveY(Object, finalPosition.Y, spawnAnimationTime);
        Tween.MoveLocalY(model.Object, finalPosition.Z, spawnAnimationTime).Ease(Easing.QuartIn);
        Work.Call(Object, spawnAnimationTime, unfold);
    }

    private void PlaceAtStart()
    {
        Transform.Place(startPosition with { Z = Transform.Position.Z });
        model.LocalPosition = model.LocalPosition with { Y = startPosition.Z };
    }

    private void OnClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == onAnimationClip && spawnStarted && !spawnCompleted)
            Tween.MoveLocalY(model.Object, defaultHeightY, flyAnimationTime).Ease(Easing.SineInOut).OnComplete(complete);
    }

    private void Complete()
    {
        StopRunning();
        if (shadow != null) shadow.Show();
        spawnCompleted = true;
        Enabled = false;
    }
}
