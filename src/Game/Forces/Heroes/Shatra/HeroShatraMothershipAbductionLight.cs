using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>A beam in which an enemy disappears.</summary>
public sealed class HeroShatraMothershipAbductionLight : Component, Poolable
{
    private const float Deadly = 1_000_000;
    private const float FadeInTime = 0.1f, FadeOutTime = 0.14f, Rise = 80;

    /// <summary>Shown on the enemy.</summary>
    [NameOf("clip")] public string hitClipName = "";

    /// <summary>The beam.</summary>
    public SceneObject abductionEffect = null!;

    /// <summary>Seconds until the enemy is taken.</summary>
    public float abductDelay = 0.18f;

    private readonly Action strike;
    private PoolableStructReference<TargetableBehaviour> target;

    public HeroShatraMothershipAbductionLight() => strike = Strike;

    public void Abduct(TargetableBehaviour target)
    {
        this.target.Reference = target;
        var (place, height) = (target.GetPosition(), target.targetPoint.Y);
        var particle = ParticleSystem.Instance.Spawn();
        if (particle != null)
        {
            particle.Transform.Place((place + new Vector2(0, height)).ToVector3());
            particle.layerScript!.SetLayer(Layer.LayerName.Entities, height + 1); // in front of the enemy
            particle.PlayAnimation(hitClipName, randomStartTime: false);
        }
        Transform.Place(place.ToVector3());
        abductionEffect.Transform.LocalPosition = new Vector3(0, height, 0);
        abductionEffect.Get<IFadable>()!.Alpha = 0;
        Work.Call(this, abductDelay, strike);
    }

    public void OnPooled() => target.Reference = null;

    private void Strike()
    {
        InternalAbduct();
        Tween.Alpha(abductionEffect, 1, FadeInTime).From(1);
        Tween.Alpha(abductionEffect, 0, FadeOutTime).Delay(FadeInTime);
        Tween.MoveLocalY(abductionEffect, Rise, FadeInTime + FadeOutTime).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }

    private void InternalAbduct()
    {
        var victim = target.Reference;
        if (victim == null || victim.health == null) return;
        victim.health.Invulnerable = false;
        victim.health.doDamage(new DamageData
        {
            damage = Deadly, damageType = DamageType.True, rangeType = RangeType.Melee, instakill = true, disableAnimation = true,
        });
    }
}
