using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

public enum BossHandState { Idle = 0, Attack = 1 }

/// <summary>A hand that digs into the ground, while two claws come up elsewhere.</summary>
public partial class FellwrightBossHandScript : Component, IConfigurationReceiver
{
    /// <summary>From the hand's center down to the ground.</summary>
    private const float Height = 52;

    private const float DelayBetweenClaws = 0.1f;

    [NameOf("clip")] private const string IdleClip = "fellwright_boss_hand_idle", StartClip = "fellwright_boss_hand_attack_start",
        LoopClip = "fellwright_boss_hand_attack_loop", EndClip = "fellwright_boss_hand_attack_end";

    [NameOf("sprite")] private const string ArmDecal = "fellwright_boss_claw_attack_arm_decal";

    /// <summary>The claws hurt the enemies of this unit.</summary>
    public TargetableBehaviour targetable = null!;

    public Template clawTemplate = null!;
    public SpriteAnimator animator = null!;
    public Damage damage = new();
    public AlphaTweenConfiguration decalTweenConfiguration = new() { fadeFrom = 1, fadeTime = 1, fadeDelay = 1, fadeTweenType = Easing.QuadIn };

    // Seconds.
    [Setting("dreadclaws_attack?.warningTime?")] public float clawPrepareTime = 3;
    [Setting("dreadclaws_attack?.delayAfterAttack?")] public float clawDelayAfterAttack = 2;

    private readonly FellwrightBossClawScript[] claws = new FellwrightBossClawScript[2];
    private readonly Vector2[] targetPositions = new Vector2[2];
    private Clip idle = null!, start = null!, loop = null!, end = null!;
    private BossHandState bossHandState;
    private ParticleScript? decal;
    private int attackingClaws;

    public bool IsBusy => bossHandState == BossHandState.Attack;

    private bool Mirrored => animator.Sprite!.FlipX;

    public virtual void Init()
    {
        idle = SpriteCache.Instance.GetAnimation(IdleClip);
        start = SpriteCache.Instance.GetAnimation(StartClip);
        loop = SpriteCache.Instance.GetAnimation(LoopClip);
        end = SpriteCache.Instance.GetAnimation(EndClip);
        animator.Completed.Add(OnClipCompleted);
        for (var i = 0; i < claws.Length; i++)
        {
            claws[i] = clawTemplate.Instantiate().Get<FellwrightBossClawScript>()!;
            claws[i].Object.SetActive(false);
        }
        Idle();
    }

    public virtual void Attack(Vector2 first, Vector2 second)
    {
        if (IsBusy) return;
        (targetPositions[0], targetPositions[1]) = (first, second);
        bossHandState = BossHandState.Attack;
        attackingClaws = claws.Length;
        animator.Play(start);
    }

    public virtual void DamageAnimation() => Abort();

    public virtual void DeathAnimation()
    {
        Abort();
        GroundDecal.Remove(ref decal, decalTweenConfiguration);
        Object.SetActive(false);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("dreadclaws_attack", null) is not { } attack) return;
        DuelDamage.Read(attack, damage);
    }

    protected virtual void ClawsAttack()
    {
        for (var i = 0; i < claws.Length; i++)
        {
            var claw = claws[i];
            claw.Object.SetActive(true);
            claw.DamageScript.Configure(Object, damage, targetable.EnemyPlayers, null);
            claw.Attack(targetPositions[i], Mirrored, i * DelayBetweenClaws + clawPrepareTime, clawDelayAfterAttack, OnClawFinished);
        }
    }

    protected override void OnDestroy() => animator.Completed.Remove(OnClipCompleted);

    private void Idle()
    {
        bossHandState = BossHandState.Idle;
        animator.Play(idle);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip == start)
        {
            animator.Play(loop);
            ShowDecal();
            ClawsAttack();
        }
        else if (clip == end)
        {
            Idle();
            GroundDecal.Remove(ref decal, decalTweenConfiguration);
        }
    }

    private void ShowDecal()
    {
        var place = Transform.Position.ToVector2() - new Vector2(0, Height);
        if (decal == null) decal = GroundDecal.Create(place, Mirrored);
        if (decal == null) return;
        decal.sprite!.SetSprite(SpriteCache.Instance.GetSprite(ArmDecal));
        decal.TimeToLive = GroundDecal.UntilRemoved;
    }

    private void OnClawFinished(FellwrightBossClawScript claw)
    {
        claw.Object.SetActive(false);
        if (--attackingClaws <= 0) animator.Play(end);
    }

    /// <summary>Does nothing if the hand is already on its way back.</summary>
    private void Abort()
    {
        if (!IsBusy || !animator.IsPlaying(start) && !animator.IsPlaying(loop)) return;
        foreach (var claw in claws)
        {
            claw.AbortAttack();
            OnClawFinished(claw);
        }
    }
}
