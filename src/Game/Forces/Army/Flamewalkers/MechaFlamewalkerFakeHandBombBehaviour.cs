using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>The hand in flight. At the end of its clip, the bomb starts to walk. It is drawn flying to the left.</summary>
public sealed class MechaFlamewalkerFakeHandBombBehaviour : Component, Poolable
{
    [Carries(typeof(MechaFlamewalkerHandbombChaseBehaviour))] public Template handbombTemplate = null!;
    public Sprite sprite = null!;
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string ClipName = "";

    /// <summary>The forward distance from here to the bomb.</summary>
    public Vector3 offset;

    private readonly AttackTarget target = new();

    public Clip? Clip { get; private set; }

    public void Init(AttackTarget target) => this.target.CopyFromAttackTarget(target);

    public void OnPooled() => sprite.FlipX = false;

    protected override void OnEnable()
    {
        Clip = SpriteCache.Instance.GetAnimation(ClipName);
        animator.Completed.Add(OnCompleted);
    }

    protected override void OnDisable() => animator.Completed.Remove(OnCompleted);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip == Clip) Land();
    }

    private void Land()
    {
        var bomb = PoolManager.Spawn(handbombTemplate);
        if (bomb != null)
        {
            var forwards = sprite.FlipX ? offset : offset with { X = -offset.X };
            bomb.Transform.Place((Transform.Position.ToVector2() + forwards.ToVector2()).ToVector3());
            bomb.GetInChildren<Sprite>()!.FlipX = sprite.FlipX;
            var chase = bomb.Get<MechaFlamewalkerHandbombChaseBehaviour>()!;
            chase.FindChaseTargetCooldown.Fill();
            chase.SetTarget(target.GetTarget(), target.GetGroundTargetPosition().ToVector2());
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
