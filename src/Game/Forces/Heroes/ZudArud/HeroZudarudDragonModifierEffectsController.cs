using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>The aura of a hero who calls dragons. A circle on the ground moves with him.</summary>
public sealed class HeroZudarudDragonModifierEffectsController : ModifierEffectsControllerGenericScript
{
    public Template specialCircleTemplate = null!;

    private SceneObject? specialCircle;

    public override void CreateEffects(Transform target)
    {
        base.CreateEffects(target);
        ReturnCircle();
        specialCircle = PoolManager.Spawn(specialCircleTemplate);
        Follow();
    }

    public override void Remove()
    {
        ReturnCircle();
        base.Remove();
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (specialCircle != null && target != null) specialCircle.Transform.Position = target.Shown.ToVector2().ToVector3();
    }

    private void ReturnCircle()
    {
        if (specialCircle != null) PoolManager.ReturnToPoolOrDestroy(specialCircle);
        specialCircle = null;
    }
}
