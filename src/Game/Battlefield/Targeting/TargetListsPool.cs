namespace Quellmarch.Battlefield;

/// <summary>
/// Lends empty lists of targets, so that a blow allocates none. A blow struck while another one is dealt with gets a list
/// of its own.
/// </summary>
public class TargetListsPool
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

    /// <summary>A list that was not lent here is left alone.</summary>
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
