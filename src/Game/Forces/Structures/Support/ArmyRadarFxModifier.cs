using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;

namespace Quellmarch.Structures;

/// <summary>Shows the mark of a radar below a unit, scaled to the unit's size.</summary>
public sealed class ArmyRadarFxModifier : BaseDurationModifier
{
    private Template? decalTemplate;
    private SceneObject? decalInstance;
    private UnitSize size;

    public override void Configure(Template? effectTemplate, float duration)
    {
        base.Configure(null, duration);
        decalTemplate = effectTemplate;
    }

    public void SetSize(UnitSize size) => this.size = size;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        decalInstance = decalTemplate == null ? null : PoolManager.Spawn(decalTemplate);
        if (decalInstance == null) return;
        decalInstance.Transform.Place(modifiers.Transform.Position with { Z = 0 });
        decalInstance.Get<ArmyRadarFx>()?.SetSize(size);
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        // The layer manager sets the depth.
        if (decalInstance != null)
            decalInstance.Transform.LocalPosition = modifiers.Transform.LocalPosition with { Z = decalInstance.Transform.LocalPosition.Z };
        base.OnUpdated(modifiers);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (decalInstance != null) PoolManager.ReturnToPoolOrDestroy(decalInstance);
        (decalInstance, decalTemplate) = (null, null);
        base.OnRemoved(modifiers);
    }
}
