using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

public enum ClawState
{
    Idle = 0,
    /// <summary>The ground bulges where the claw will come up.</summary>
    Preparing = 1,
    Attacking = 2,
}

/// <summary>Comes out of the ground far from the boss, strikes once, stays for a while and goes back.</summary>
[Requires(typeof(ProjectileDamageScript))]
public class FellwrightBossClawScript : Component
{
    [NameOf("clip")] private const string PrepareClip = "fellwright_boss_claw_prepare", InClip = "fellwright_boss_claw_attack_in",
        OutClip = "fellwright_boss_claw_attack_out", WarningClip = "fellwright_boss_claw_decal_prepare", WarningEndClip = "fellwright_boss_claw_decal_end";

    public SpriteAnimator animator = null!;

    /// <summary>The fade of the warning on the ground.</summary>
    public AlphaTweenConfiguration decalTweenConfiguration = new() { fadeFrom = 1, fadeTime = 1, fadeDelay = 2, fadeTweenType = Easing.QuadIn };

    private readonly Accumulator prepareAttackCooldown = new() { total = 3 };
    private ProjectileDamageScript damageScript = null!;
    private Clip prepare = null!, attackIn = null!, attackOut = null!;
    private Action<FellwrightBossClawScript>? onClawAttackCompleted;
    private ParticleScript? decal;
    private float delayAfterAttack = 2;
    private int withdrawal;

    public ClawState State { get; private set; }

    /// <summary>The hand sets who deals the damage and who is hurt.</summary>
    public ProjectileDamageScript DamageScript => damageScript;

    /// <param name="delayTime">Seconds from the warning to the hit.</param>
    /// <param name="delayAfterAttack">How many seconds the claw stays up.</param>
    public virtual void Attack(Vector2 position, bool mirrored, float delayTime, float delayAfterAttack, Action<FellwrightBossClawScript> onCompleted)
    {
        prepareAttackCooldown.total = delayTime;
        prepareAttackCooldown.Deplete();
        this.delayAfterAttack = delayAfterAttack;
        onClawAttackCompleted = onCompleted;
        State = ClawState.Preparing;
        Transform.Place(position.ToVector3());
        animator.Sprite!.FlipX = mirrored;
        animator.Play(prepare);
        if (decal == null) decal = GroundDecal.Create(position, mirrored);
        if (decal == null) return;
        decal.PlayAnimation(WarningClip, randomStartTime: false);
        decal.TimeToLive = GroundDecal.UntilRemoved;
    }

    /// <summary>No one is notified of the end.</summary>
    public void AbortAttack()
    {
        Work.Cancel(withdrawal);
        animator.Stop();
        GroundDecal.Remove(ref decal, decalTweenConfiguration);
        onClawAttackCompleted = null;
        State = ClawState.Idle;
    }

    protected override void OnCreate()
    {
        damageScript = Get<ProjectileDamageScript>()!;
        prepare = SpriteCache.Instance.GetAnimation(PrepareClip);
        attackIn = SpriteCache.Instance.GetAnimation(InClip);
        attackOut = SpriteCache.Instance.GetAnimation(OutClip);
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy()
    {
        animator.FrameEvent.Remove(OnFrameEvent);
        animator.Completed.Remove(OnClipCompleted);
    }

    protected override void OnPhysicsStep()
    {
        if (State != ClawState.Preparing) return;
        prepareAttackCooldown.Increase(Time.Delta);
        if (!prepareAttackCooldown.IsFull()) return;
        State = ClawState.Attacking;
        animator.Play(attackIn);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (clip != attackIn) return;
        var source = damageScript.DamageSource;
        Utils.DoDamage(source == null ? Object : source, Transform.Position with { Z = 0 }, new DamageParameter
        {
            damage = damageScript.Damage, targetPlayersFlags = damageScript.TargetPlayerFlags, bleed = true
        });
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip == attackIn) withdrawal = Work.Call(this, delayAfterAttack, Withdraw);
        else if (clip == attackOut)
        {
            var completed = onClawAttackCompleted;
            onClawAttackCompleted = null;
            State = ClawState.Idle;
            completed?.Invoke(this);
        }
    }

    private void Withdraw()
    {
        animator.Play(attackOut);
        if (decal != null) decal.PlayAnimation(WarningEndClip, randomStartTime: false);
        GroundDecal.Remove(ref decal, decalTweenConfiguration);
    }
}
