using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// The bomb stays where it was planted until its fuse ends or its owner detonates it. It can explode at any moment, because arming it is
/// only an animation.
/// </summary>
public sealed class HeroMercenaryBombScript : Component, Poolable
{
    private const string Stun = "HeroMercenaryBombStunModifier";
    private const float GrowTime = 0.4f;
    private const int Biggest = 3;

    public SpriteAnimator animator = null!;

    /// <summary>The look and sound of the explosion, except for its clip.</summary>
    public ProjectileHitConfiguration configuration = new();
    [NameOf("clip")] public string explosionMediumClipName = "army_structure_explosion_medium";
    [NameOf("clip")] public string explosionBigClipName = "army_structure_explosion_big";

    /// <summary>Left on the ground.</summary>
    public ParticleConfigurationAsset? decalConfiguration;

    [Carries(typeof(HeroMercenaryCloudsScript))] public Template cloudAreaTemplate = null!;
    public Template? stunFxController;

    /// <summary>Switched off until the bomb has an owner.</summary>
    public FixedUnitVisionScript vision = null!;

    private readonly Accumulator timer = new(); // the fuse
    private readonly Damage damage = new();
    private readonly Action startArming, playArmed;
    private readonly Action<BaseStunModifier> stunConfigurator;
    private Clip? growClip, armClip, armedClip;
    private Configuration? cloudSettings; // null until he has learned to leave a cloud
    private int player, bombType;
    private float bombArmingTime, stunDuration; // with 0, no one is stunned

    public HeroMercenaryBombScript()
    {
        startArming = StartArming;
        playArmed = () => animator.Play(armedClip!);
        stunConfigurator = stun => stun.Configure(stunFxController, stunDuration);
    }

    /// <summary>Raised for any kind of explosion. By then, the bomb is back in its pool.</summary>
    public Event<HeroMercenaryBombScript> EventBombExploded { get; } = new();

    /// <summary>Starts the bomb with the settings of the power that planted it.</summary>
    public void Init(int player, Configuration settings)
    {
        this.player = player;
        Configure(settings);
        vision.SetPlayer(player);
        vision.Enabled = true;
        timer.Deplete();
        animator.PlayFromFrame(growClip!, 0);
        Work.Call(Object, GrowTime, startArming);
    }

    public void ExplodeAndDamage()
    {
        var center = Transform.Position.ToVector2();
        var struck = Utils.temporaryTargetLists.GetTemporaryList();
        try
        {
            var hit = new DamageParameter { targetPlayersFlags = PlayersManager.GetEnemiesFlags(player), damage = damage };
            Utils.DoAreaDamage(Object, center.ToVector3(), hit, struck);
            if (stunDuration > 0)
                foreach (var target in struck)
                    if (target.targetType == TargetType.Unit && target.IsAlive()) ModifierUtils.AddModifier(target.modifiers, Stun, stunConfigurator);
        }
        finally { Utils.temporaryTargetLists.ReleaseList(struck); }
        DoExplosion(center);
        if (cloudSettings != null) LeaveCloud();
        PoolManager.ReturnToPoolOrDestroy(Object);
        EventBombExploded.Raise(this);
    }

    public void OnPooled()
    {
        vision.Enabled = false;
        animator.Stop();
    }

    protected override void OnPhysicsStep()
    {
        timer.Increase(Time.Delta);
        if (timer.IsFull()) ExplodeAndDamage();
    }

    private void Configure(Configuration settings)
    {
        bombArmingTime = settings.GetFloat("bombArmingTime");
        timer.total = settings.GetFloat("duration");
        ConfigurationUtils.ConfigureDamage(settings, damage, null);
        vision.Configure(settings.GetConfiguration("vision", null));
        var stun = settings.GetConfiguration("power2SpecialShellshock");
        stunDuration = stun.GetBool("enabled", false) ? stun.GetFloat("stunDuration") : 0;
        var cloud = settings.GetConfiguration("power2SpecialLethalAftermath");
        cloudSettings = cloud.GetBool("enabled", false) ? cloud : null;
        ReloadAnimations(settings.GetInt("bombLevel"));
    }

    /// <summary>Each level has its own bomb.</summary>
    private void ReloadAnimations(int level)
    {
        if (level == bombType) return;
        bombType = level;
        var name = $"hero_mercenary_bomb_{level}_";
        growClip = SpriteCache.Instance.GetAnimation(name + "arming");
        armClip = SpriteCache.Instance.GetAnimation(name + "ready");
        armedClip = SpriteCache.Instance.GetAnimation(name + "ready_armed");
        configuration.groundHitAnimationName = level == Biggest ? explosionBigClipName : explosionMediumClipName;
    }

    private void StartArming()
    {
        animator.Play(armClip!);
        Work.Call(Object, bombArmingTime, playArmed);
    }

    private void DoExplosion(Vector2 center)
    {
        var blast = configuration.hitTemplate == null ? null : PoolManager.Spawn(configuration.hitTemplate);
        if (blast != null)
        {
            var hit = blast.Get<ProjectileHitScript>()!;
            hit.Configure(configuration);
            hit.Hit(center.ToVector3(), null, Vector2.Zero, hitOnTarget: false, hitOnGround: true, rotateToDirection: false, Layer.LayerName.Entities);
        }
        if (decalConfiguration != null) ParticleSystem.Instance.Spawn(Object, center.ToVector3(), Vector3.UnitX, decalConfiguration);
    }

    private void LeaveCloud()
    {
        var cloud = PoolManager.Spawn(cloudAreaTemplate);
        if (cloud == null) return;
        cloud.Transform.Place(Transform.Position);
        cloud.Get<HeroMercenaryCloudsScript>()!.Init(player, cloudSettings!);
    }
}
