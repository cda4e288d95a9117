using Quellmarch.Effects;

namespace Quellmarch.Combat;

/// <summary>Flames and smoke that appear repeatedly during the whole duration of the area.</summary>
public sealed class HeroDuzevuFireAreaEffectModel : AreaEffectModel
{
    public MultipleExplosionScript fireParticles = null!;
    public MultipleExplosionScript smokeParticles = null!;

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        base.Show(areaEffect, onComplete);
        fireParticles.StartSpawn();
        smokeParticles.StartSpawn();
        Report();
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        fireParticles.StopSpawn();
        smokeParticles.StopSpawn();
        Report();
    }
}
