using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>The sheep itself bounces from enemy to enemy. It leaves a trail of images, which explode one after the other once it is back.</summary>
public sealed partial class HeroSparasSheepRicochetRangeAttackBehaviour : RicochetRangeAttackBehaviourWithReloadAndProjectile
{
    [Carries(typeof(HeroSparasSheepRicochetExplosion))] public Template explosionTemplate = null!;

    /// <summary>The sheep while it isn't bouncing.</summary>
    public Sprite modelSprite = null!;

    /// <summary>Shown on the enemies that it has stunned.</summary>
    public Template? modifierEffectController;

    [NotAuthored] public bool specialStunEnabled;
    [NotAuthored] public float specialStunDuration = 15, specialStunChance;

    private readonly List<PoolableStructReference<HeroSparasSheepRicochetExplosion>> explosions = [];
    private readonly List<PoolableStructReference<TargetableBehaviour>> targetHits = [];
    [Setting("range.newSpecialReload")] private readonly Accumulator extraReloadCooldown = new() { total = 3.5f };
    private readonly Action<ProjectileWithRicochetScript, RicochetPowerProjectileController> onControllerCreated;
    private readonly Action<SceneObject, Vector3, Vector3> onJump;
    private readonly Action<RicochetAttackController> onCompleted;
    private readonly Action<BaseStunModifier> specialStunConfigurator;
    private PoolableStructReference<RicochetPowerProjectileController> controller;
    private PoolableStructReference<ProjectileWithRicochetScript> firstJump;
    private PoolableStructReference<ProjectileBaseScript> lastJump; // empty as soon as it has landed
    private Vector3 lastExplosionPosition;
    private int exploded;
    private bool isExploding;
    private bool modifiersLocked;

    public HeroSparasSheepRicochetRangeAttackBehaviour()
    {
        onControllerCreated = HandleRicochetControllerCreated;
        onJump = OnRicochetProjectileFired;
        onCompleted = EndRicochet;
        specialStunConfigurator = stun => stun.Configure(modifierEffectController, specialStunDuration);
    }

    /// <summary>Lasts until the end of its current life.</summary>
    public void LockModifiers()
    {
        if (modifiersLocked) return;
        modifiersLocked = true;
        targetable!.CanReceiveModifier = false;
    }

    /// <summary>Ends whatever it was doing.</summary>
    public override void OnPooled()
    {
        base.OnPooled();
        if (modifiersLocked) targetable!.CanReceiveModifier = true;
        modifiersLocked = false;
        StopListening();
        (exploded, isExploding) = (0, false);
        foreach (var explosion in explosions)
            if (explosion.Reference is { } left) PoolManager.ReturnToPoolOrDestroy(left.Object);
        explosions.Clear();
        RemoveStunModifiers();
        targetHits.Clear();
        extraReloadCooldown.Fill();
        FadeInModel();
    }

    public override void RunPassive()
    {
        base.RunPassive();
        extraReloadCooldown.Increase(Time.Delta);
        if (isExploding && lastJump.Reference == null) ExplodeNext();
    }

    public override bool Run() => extraReloadCooldown.IsFull() && base.Run();

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        extraReloadCooldown.Fill();
    }

    public override void FireTarget()
    {
        base.FireTarget();
        targetable!.health!.Invulnerable = true;
        extraReloadCooldown.Deplete();
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        var script = projectile.Get<ProjectileWithRicochetScript>()!;
        script.EventRicochetControllerCreated.Add(onControllerCreated);
        firstJump.Reference = script;
        SpawnExplosion(origin, origin.X > destination.X);
        FadeOutModel();
    }

    private void HandleRicochetControllerCreated(ProjectileWithRicochetScript script, RicochetPowerProjectileController controller)
    {
        script.EventRicochetControllerCreated.Remove(onControllerCreated);
        firstJump.Reference = null;
        this.controller.Reference = controller;
        controller.EventProjectileFired.Add(onJump);
        controller.EventRicochetCompleted.Add(onCompleted);
    }

    private void OnRicochetProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        lastJump.Reference = projectile.Get<ProjectileBaseScript>();
        SpawnExplosion(origin, destination.X < origin.X);
    }

    private void EndRicochet(RicochetAttackController controller)
    {
        foreach (var target in controller.TargetsHit) targetHits.Add(new PoolableStructReference<TargetableBehaviour>(target));
        controller.AttackTarget.Update();
        var end = controller.AttackTarget.GetTargetPosition();
        SpawnExplosion(end, end.X < lastExplosionPosition.X);
        StopListening();
        isExploding = true;
    }

    /// <summary>One explosion in each step. After the last one, the sheep is back.</summary>
    private void ExplodeNext()
    {
        if (exploded < explosions.Count)
        {
            explosions[exploded++].Reference?.Explode();
            return;
        }
        (exploded, isExploding) = (0, false);
        explosions.Clear();
        FadeInModel();
        RemoveStunModifiers();
        if (specialStunEnabled) StunSome();
        targetHits.Clear();
        targetable!.health!.Invulnerable = false;
    }

    /// <summary>At a point on the ground, and at the height that the sheep had there.</summary>
    private void SpawnExplosion(Vector3 position, bool flipX)
    {
        lastExplosionPosition = position;
        var spawned = PoolManager.Spawn(explosionTemplate);
        if (spawned == null) return;
        spawned.Transform.Place(position.ProjectFrom3d().ToVector3());
        var explosion = spawned.Get<HeroSparasSheepRicochetExplosion>()!;
        explosion.sprite.FlipX = flipX;
        explosions.Add(new PoolableStructReference<HeroSparasSheepRicochetExplosion>(explosion));
    }

    private void StunSome()
    {
        foreach (var hit in targetHits)
            if (hit.Reference is { } target && Rng.Range(0f, 100f) <= specialStunChance)
                ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroSparasSheepSpecialStunModifier, specialStunConfigurator);
    }

    private void RemoveStunModifiers()
    {
        foreach (var hit in targetHits)
            if (hit.Reference is { } target && target.modifiers != null)
                target.modifiers.RemoveModifier(ModifierIdentifiers.HeroSparasSheepStunModifier);
    }

    private void StopListening()
    {
        firstJump.Reference?.EventRicochetControllerCreated.Remove(onControllerCreated);
        firstJump.Reference = null;
        if (controller.Reference is { } chain)
        {
            chain.EventProjectileFired.Remove(onJump);
            chain.EventRicochetCompleted.Remove(onCompleted);
        }
        controller.Reference = null;
    }

    private void FadeOutModel() => modelSprite.Alpha = 0;

    private void FadeInModel() => modelSprite.Alpha = 1;
}
