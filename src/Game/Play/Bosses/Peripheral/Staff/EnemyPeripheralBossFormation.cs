namespace Quellmarch.Bosses;

/// <summary>The places around the Peripherals' boss where his minions fly.</summary>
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

    /// <summary>The first empty place.</summary>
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

    /// <summary>Each minion moves to the next place, and the last one to the first place.</summary>
    public void Reorder()
    {
        if (slots.Count < 2) return;
        var first = slots[0].position;
        for (var i = 0; i < slots.Count - 1; i++) slots[i].position = slots[i + 1].position;
        slots[^1].position = first;
    }

    /// <summary>A place becomes empty when its minion goes back to the pool.</summary>
    public sealed class Slot(Vector2 position)
    {
        public Vector2 position = position;

        private PoolableStructReference<EnemyPeripheralBossMinionController> minion;

        public bool IsEmpty => minion.Reference == null;

        public EnemyPeripheralBossMinionController? GetMinion() => minion.Reference;

        public void SetMinion(EnemyPeripheralBossMinionController? minion) => this.minion.Reference = minion;
    }
}
