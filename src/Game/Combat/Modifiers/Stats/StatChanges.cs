namespace Quellmarch.Combat;

/// <summary>
/// All changes that modifiers make to one number of a unit. The number is always calculated from all active changes, so it returns
/// exactly to its original value, even after a factor of 0. If other code changes the number directly, that change is kept.
/// </summary>
public abstract class StatChanges
{
    private readonly List<(object By, float Amount)> changes = [];
    private float start; // the value without any changes
    private float result;

    /// <summary>Adds the change of a modifier, or replaces it.</summary>
    public void Set(ref float stat, object by, float amount)
    {
        Begin(stat);
        var at = IndexOf(by);
        if (at < 0) changes.Add((by, amount));
        else changes[at] = (by, amount);
        stat = result = Combine(start, Total());
    }

    public void Remove(ref float stat, object by)
    {
        var at = IndexOf(by);
        if (at < 0) return;
        Begin(stat);
        changes.RemoveAt(at);
        stat = result = changes.Count == 0 ? start : Combine(start, Total());
    }

    protected abstract float None { get; }

    protected abstract float Combine(float a, float b);

    /// <summary>The number from which this total results in <paramref name="stat"/>; <paramref name="otherwise"/> if that can't be calculated.</summary>
    protected abstract float Undo(float stat, float total, float otherwise);

    private void Begin(float stat)
    {
        if (changes.Count == 0) start = stat;
        else if (stat != result) start = Undo(stat, Total(), start);
    }

    private float Total()
    {
        var total = None;
        foreach (var change in changes) total = Combine(total, change.Amount);
        return total;
    }

    private int IndexOf(object by)
    {
        for (var i = 0; i < changes.Count; i++)
            if (ReferenceEquals(changes[i].By, by)) return i;
        return -1;
    }
}

public sealed class StatFactors : StatChanges
{
    protected override float None => 1;
    protected override float Combine(float a, float b) => a * b;
    protected override float Undo(float stat, float total, float otherwise) => total == 0 ? otherwise : stat / total;
}

public sealed class StatIncrements : StatChanges
{
    protected override float None => 0;
    protected override float Combine(float a, float b) => a + b;
    protected override float Undo(float stat, float total, float otherwise) => stat - total;
}
