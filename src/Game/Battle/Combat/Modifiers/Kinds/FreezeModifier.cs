using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>A stun during which the unit looks frozen. If there are several, the first one starts the effect and the last one ends it.</summary>
public sealed class FreezeModifier : BaseStunModifier
{
    private static readonly FreezeLogic freezeLogic = new Sprite2dSpriteAnimatorFreezeLogic();

    private TargetableBehaviour? frozen;

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        frozen = modifiers.Get<TargetableBehaviour>();
        if (frozen == null) return;
        if (!frozen.IsFreezed)
        {
            var handler = frozen.GetInChildren<FreezeHandler>();
            if (Exists(handler)) handler.Freeze();
            else freezeLogic.FreezeUnit(frozen.Object);
        }
        frozen.IsFreezed = true;
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (frozen != null) Unfreeze(frozen);
        frozen = null;
        base.OnRemoved(modifiers);
    }

    private static void Unfreeze(TargetableBehaviour unit)
    {
        unit.IsFreezed = false;
        if (unit.IsFreezed) return;
        var handler = unit.GetInChildren<FreezeHandler>();
        if (Exists(handler)) handler.Unfreeze();
        else freezeLogic.UnfreezeUnit(unit.Object);
    }
}
