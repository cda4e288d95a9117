namespace Quellmarch.Combat;

/// <summary>The faster the shots follow each other, the denser the dust. Without shots, it settles in steps.</summary>
public sealed class MachinegunGroundEffectModifier : BaseDurationModifier
{
    private const int MostStacks = 5;

    private ModifierEffectMachinegunGroundController? controller;

    public int Count { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Rate { get; private set; }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        controller = modifierEffectsController as ModifierEffectMachinegunGroundController;
        SetCount(1);
    }

    public override void OnRefresh(ModifiersBehaviour modifiers)
    {
        base.OnRefresh(modifiers);
        SetCount(Count + 1);
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        if (controller != null) controller.Spawn(Time.Delta * Rate);
        base.OnUpdated(modifiers);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        base.OnRemoved(modifiers);
        controller = null;
    }

    /// <summary>Removes one step; after the last one, the modifier is removed.</summary>
    public override void RemoveFromModifiers(ModifiersBehaviour? modifiers)
    {
        SetCount(Count - 1);
        if (Count <= 0) base.RemoveFromModifiers(modifiers);
    }

    private void SetCount(int count)
    {
        Count = Math.Min(count, MostStacks);
        Rate = (float)Count / MostStacks;
    }
}
