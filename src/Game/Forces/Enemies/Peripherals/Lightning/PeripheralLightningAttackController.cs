using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Lightning strikes around the unit in two waves. Units on the ground there are hurt by the first wave.</summary>
[ClipEvents(nameof(attackAnimationName))]
public sealed class PeripheralLightningAttackController : Component, PeripheralLightningAttack
{
    private const float LightningDelay = 0.2f;
    private const float MostHitDelay = 0.1f;

    [NameOf("clip"), EndAwaited] public string attackAnimationName = "peripherals_taskmaster_attack";
    [NameOf("clip"), EndAwaited] public string lightningAnimationName = "peripherals_taskmaster_lightning_lightning";
    [NameOf("clip")] public string hitAnimationName = "peripherals_taskmaster_hit_hit";

    /// <summary>The animator of the unit itself.</summary>
    public SpriteAnimator attackAnimator = null!;

    /// <summary>One bolt each. Every second one waits for the second wave.</summary>
    public List<SpriteAnimator> lightningAnimators = [];
    [NameOf("sound")] public string attackSoundName = "";

    private readonly List<TargetableBehaviour> targets = [];
    private readonly Action secondWave;

    private Clip attackClip = null!, lightningClip = null!;
    private IAudiable? sound;
    private SceneObject? damageSource;
    private List<string> targetPlayers = [];
    private Damage damage = new();
    private bool attacking;
    private int wave;

    public PeripheralLightningAttackController() => secondWave = () => Strike(1);

    public Event EventAttackEnd { get; } = new();

    public void Reset()
    {
        attacking = false;
        StopLightning();
    }

    public void Configure(SceneObject damageSource, List<string> targetPlayers, Damage attackDamage)
    {
        (this.damageSource, this.targetPlayers, damage) = (damageSource, targetPlayers, attackDamage);
        StopLightning();
    }

    public void Attack()
    {
        attacking = true;
        attackAnimator.PlayFromFrame(attackClip, 0);
        StopLightning();
    }

    public void SubscribeAttackEnd(Action attackEnded) => EventAttackEnd.Add(attackEnded);

    public bool IsAttacking() => attacking;

    /// <summary>For stories that can't wait until the strike is over.</summary>
    public void SendEventEnd() => EventAttackEnd.Raise();

    protected override void OnCreate()
    {
        attackClip = SpriteCache.Instance.GetAnimation(attackAnimationName);
        lightningClip = SpriteCache.Instance.GetAnimation(lightningAnimationName);
        if (attackSoundName.Length > 0) sound = new AudioHandlerSoundGroup(attackSoundName);
        attackAnimator.FrameEvent.Add(OnFrameEvent);
        attackAnimator.Completed.Add(OnAttackCompleted);
        foreach (var bolt in lightningAnimators) bolt.Completed.Add(OnLightningCompleted);
    }

    protected override void OnDestroy()
    {
        attackAnimator.FrameEvent.Remove(OnFrameEvent);
        attackAnimator.Completed.Remove(OnAttackCompleted);
        foreach (var bolt in lightningAnimators) bolt.Completed.Remove(OnLightningCompleted);
    }

    private static void OnLightningCompleted(SpriteAnimator bolt, Clip clip) => bolt.Object.SetActive(false);

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (!attacking || clip != attackClip) return;
        DoDamage();
        Strike(0);
        wave = Work.Call(this, LightningDelay, secondWave);
    }

    private void OnAttackCompleted(SpriteAnimator from, Clip clip)
    {
        if (!attacking || clip != attackClip) return;
        attacking = false;
        EventAttackEnd.Raise();
    }

    private void Strike(int first)
    {
        for (var i = first; i < lightningAnimators.Count; i += 2)
        {
            lightningAnimators[i].Object.SetActive(true);
            lightningAnimators[i].PlayFromFrame(lightningClip, 0);
            if (first == 0) sound?.Play(Transform);
        }
    }

    private void StopLightning()
    {
        Work.Cancel(wave);
        foreach (var bolt in lightningAnimators) bolt.Object.SetActive(false);
    }

    private void DoDamage()
    {
        targets.Clear();
        var centre = Transform.Position with { Z = 0 };
        Utils.CollectTargetsInArea(targetPlayers, new TargetsFilter
        {
            areaCenter = centre.ToVector2(), range = damage.areaDamageRange, targets = targets,
            movementSpaceType = MovementSpaceType.Ground, targetType = TargetType.All,
        });
        var effects = UniqueGameObjects.GetWorld()!.EffectsController;
        foreach (var target in targets)
        {
            Utils.DoDirectDamage(damageSource, centre, new DamageParameter { targetPlayers = targetPlayers, target = target, damage = damage });
            if (effects != null) ShowHit(effects, target);
        }
        targets.Clear();
    }

    private void ShowHit(EffectsController effects, TargetableBehaviour target)
    {
        var hit = effects.CreateGenericParticle();
        if (hit == null) return;
        if (hit.layerScript != null) hit.layerScript.SetLayer(Layer.LayerName.Bullets);
        hit.SetPosition3d(target.GetTargetPoint3d());
        hit.PlayAnimation(hitAnimationName, randomStartTime: false);
        hit.Deactivate();
        Work.Call(hit, Rng.Range(0, MostHitDelay), static particle => particle.Activate(), hit);
    }
}
