namespace Quellmarch.Battlefield;

/// <summary>Lends empty lists of targets, so that hits don't allocate. A hit that happens during another one gets its own list.</summary>
public sealed class TargetListsPool
{
    private readonly List<TemporaryTargetList> temporaryTargetLists = [];

    public List<TargetableBehaviour> GetTemporaryList()
    {
        foreach (var entry in temporaryTargetLists)
        {
            if (!entry.available) continue;
            entry.available = false;
            entry.list.Clear();
            return entry.list;
        }
        var added = new TemporaryTargetList();
        temporaryTargetLists.Add(added);
        return added.list;
    }

    /// <summary>Ignores lists that don't come from here.</summary>
    public void ReleaseList(List<TargetableBehaviour> list)
    {
        foreach (var entry in temporaryTargetLists)
        {
            if (!ReferenceEquals(entry.list, list)) continue;
            entry.available = true;
            entry.list.Clear();
            return;
        }
    }

    private sealed class TemporaryTargetList
    {
        public bool available;
        public readonly List<TargetableBehaviour> list = [];
    }
}
