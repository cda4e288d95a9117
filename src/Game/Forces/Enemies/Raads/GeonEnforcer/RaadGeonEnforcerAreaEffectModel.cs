using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>A vortex over broken ground.</summary>
public sealed class RaadGeonEnforcerAreaEffectModel : AreaEffectModelDecalWithAnimInOut
{
    public SceneObject floorDecal = null!;

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        base.Show(areaEffect, onComplete);
        floorDecal.SetActive(true);
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        floorDecal.SetActive(false);
    }

    protected override void OnCreate() => floorDecal.SetActive(false);
}
