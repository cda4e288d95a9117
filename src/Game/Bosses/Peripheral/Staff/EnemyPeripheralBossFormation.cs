using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Bosses;

/// <summary>Where the minions of the Peripherals' boss fly around him.</summary>
public sealed class EnemyPeripheralBossFormation
{
    private readonly List<Slot> slots = [];

    public List<Slot> Slots => slots;

    public bool HasEmptySlot => GetEmptySlot() != null;

    /// <summary>Adds a place for each child.</summary>
    public void ConfigureSlots(SceneObject parent)
    {
        for (var i = 0; i < parent.Transform.ChildCount; i++) slots.Add(new Slot(parent.Transform.Child(i).Position.ToVector2()));
    }

    /// <summary>The first one.</summary>
    public Slot? GetEmptySlot()
    {
        foreach (var slot in slots)
            if (slot.IsEmpty) return slot;
        return null;
    }

    public void ClearSlots()
    {
        foreach (var slot in slots) slot.SetMinion(null);
    }

    /// <summary>Everybody gets the place of the next one, the last one that of the first.</summary>
    public void Reorder()
    {
        if (slots.Count < 2) return;
        var first = slots[0].position;
        for (var i = 0; i < slots.Count - 1; i++) slots[i].position = slots[i + 1].position;
        slots[^1].position = first;
    }

    /// <summary>Empty again once its minion has gone back to the pool.</summary>
    public sealed class Slot(Vector2 position)
    {
        public Vector2 position = position;

        private PoolableStructReference<EnemyPeripheralBossMinionController> minion;

        public bool IsEmpty => minion.Reference == null;

        public EnemyPeripheralBossMinionController? GetMinion() => minion.Reference;

        public void SetMinion(EnemyPeripheralBossMinionController? minion) => this.minion.Reference = minion;
    }
}
