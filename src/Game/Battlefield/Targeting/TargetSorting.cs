namespace Quellmarch.Battlefield;

/// <summary>
/// Sorts targets without allocating. It is stable and always finishes. The game's comparers sometimes contradict themselves, which
/// can make .NET's own sort fail.
/// </summary>
public static class TargetSorting
{
    private static TargetableBehaviour[] merged = new TargetableBehaviour[128];

    public static void Sort(List<TargetableBehaviour> targets, TargetSearcherComparer comparer)
    {
        if (merged.Length < targets.Count) merged = new TargetableBehaviour[2 * targets.Count];
        for (var run = 1; run < targets.Count; run *= 2)
            for (var start = 0; start + run < targets.Count; start += 2 * run)
                Merge(targets, start, start + run, Math.Min(start + 2 * run, targets.Count), comparer);
        Array.Clear(merged, 0, targets.Count);
    }

    private static void Merge(List<TargetableBehaviour> targets, int start, int middle, int end, TargetSearcherComparer comparer)
    {
        var (left, right) = (start, middle);
        for (var i = start; i < end; i++)
            merged[i] = left < middle && (right == end || comparer.Compare(targets[left], targets[right]) <= 0) ? targets[left++] : targets[right++];
        for (var i = start; i < end; i++) targets[i] = merged[i];
    }
}
