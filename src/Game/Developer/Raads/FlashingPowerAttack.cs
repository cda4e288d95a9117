using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Effects;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Shows that a charge was fired, and harms nobody.</summary>
internal sealed class FlashingPowerAttack : RaadBossPowerAttack
{
    private const string Flash = "karst_charge_fired";

    public override void DoAttack()
    {
        var particle = UniqueGameObjects.GetWorld()!.EffectsController!.CreateGenericParticle();
        if (particle != null)
        {
            particle.Transform.Place(Transform.Position);
            particle.PlayAnimation(SpriteCache.Instance.GetAnimation(Flash));
        }
        EventDoAttackCompleted.Raise(this);
    }

    public override void OnStartLoading() { }
    public override void OnStopLoading() { }
    public override void DestroyPower() => EventDestroyCompleted.Raise(this);
    public override float GetAttackDuration() => 1;
    public override void SetHidden(bool hidden) { }
}
