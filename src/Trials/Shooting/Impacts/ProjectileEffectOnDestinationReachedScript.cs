using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Triggers an effect where the projectile on its object lands.</summary>
internal sealed class ProjectileEffectOnDestinationReachedScript : Component
{
    private ProjectileEffect? effect;

    public void SetEffect(ProjectileEffect effect) => this.effect = effect;

    protected override void OnCreate()
    {
        var projectile = Get<ProjectileBaseScript>();
        if (projectile != null) projectile.EventDestinationReached.Add((arrived, target) => effect?.DoEffect(arrived.GetPosition(), target));
    }
}
