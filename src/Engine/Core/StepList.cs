/*
 * Add puts components into a waiting array, and Run merges them into the sorted one before it
 * calls them, so additions during a pass don't disturb it. Each entry notes the component's Life
 * when added; once that number differs, the entry is skipped and later removed by Shrink. A
 * component switched off and on again thus gets a new entry while its old one stays dead.
 */
namespace Quellmarch.Engine;

/// <summary>
/// The components that take part in one kind of step, sorted by order number, then by when they were switched on. Components
/// switched on during a pass join the next one; those switched off get no more calls.
/// </summary>
internal sealed class StepList(StepKind kind)
{
    private Entry[] entries = new Entry[64];
    private Entry[] joining = new Entry[64];
    /// <summary>
    /// The position is a field, not a local, so that Run can resume a pass after an exception.
    /// </summary>
    private int count, joiningCount, at, stale;

    private struct Entry(Component component)
    {
        public readonly Component Component = component;
        private readonly int life = component.Life;

        public readonly bool IsCurrent => Component.Life == life;
    }

    /// <summary>
    /// Includes entries whose life has ended but which haven't been removed yet.
    /// </summary>
    public int Count => count + joiningCount;

    public void Add(Component c)
    {
        // Dead entries go first. The array still doubles if at least half of it remains in use, so
        // that a nearly full one isn't scanned again after a few additions.
        if (joiningCount == joining.Length && !Shrink(joining, ref joiningCount)) Array.Resize(ref joining, joining.Length * 2);
        joining[joiningCount++] = new Entry(c);
    }

    public void Clear()
    {
        Array.Clear(entries);
        Array.Clear(joining);
        // This also ends a pass under way, since its loop compares at with count.
        count = joiningCount = 0;
    }

    public void Run()
    {
        Join();
        at = stale = 0;
        while (at < count)
        {
            try
            {
                if (Steps.Caller == null) CallRest();
                else LetCallRest(Steps.Caller);
            }
            catch (Exception e)
            {
                // Stepping past the failed component lets the rest run; without it the same call
                // would repeat forever.
                Log.Exception(e, entries[at++].Component);
            }
        }
        // Removal waits until over a quarter were found dead: 26 of 100, but not 25.
        if (stale * 4 > count) Shrink(entries, ref count);
    }

    private void CallRest()
    {
        for (; at < count; at++)
        {
            ref var entry = ref entries[at];
            if (entry.IsCurrent) entry.Component.CallStep(kind);
            else stale++;
        }
    }

    private void LetCallRest(Action<Component, StepKind> caller)
    {
        for (; at < count; at++)
        {
            ref var entry = ref entries[at];
            if (entry.IsCurrent) caller(entry.Component, kind);
            else stale++;
        }
    }

    private void Join()
    {
        if (joiningCount == 0) return;
        if (count + joiningCount > entries.Length)
        {
            Shrink(entries, ref count);
            while (count + joiningCount > entries.Length) Array.Resize(ref entries, entries.Length * 2);
        }
        for (var i = 0; i < joiningCount; i++)
        {
            var entry = joining[i];
            if (!entry.IsCurrent) continue;
            var order = entry.Component.Type.Order;
            var to = count++;
            // Only higher orders move up, so equal ones stay in the order they were added: a new 0
            // among 0, 0, 5 lands before the 5.
            for (; to > 0 && entries[to - 1].Component.Type.Order > order; to--) entries[to] = entries[to - 1];
            entries[to] = entry;
        }
        // Drops the references, so that the waiting array doesn't keep components alive.
        Array.Clear(joining, 0, joiningCount);
        joiningCount = 0;
    }

    // Removes entries of lives that have ended. Returns whether that freed enough room.
    private static bool Shrink(Entry[] list, ref int length)
    {
        var kept = 0;
        for (var i = 0; i < length; i++)
            if (list[i].IsCurrent) list[kept++] = list[i];
        Array.Clear(list, kept, length - kept);
        length = kept;
        return kept * 2 < list.Length;
    }
}
