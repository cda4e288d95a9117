namespace Quellmarch.Developer;

/// <summary>Listens for one kind of thing during a battle, such as sounds, and notes whatever happens.</summary>
public abstract class BattleEar
{
    private readonly List<BattleNote> notes = [];

    /// <summary>What it listens for, in one word.</summary>
    public abstract string Kind { get; }

    public IReadOnlyList<BattleNote> Notes => notes;

    /// <summary>Before the stage is loaded.</summary>
    public virtual void Begin() { }

    /// <summary>After each frame.</summary>
    public virtual void Listen() { }

    /// <summary>While the stage is still there. Files of its own begin with that path.</summary>
    public virtual void End(string path) { }

    /// <summary>All that might have happened in this battle, so that the summary can say what never did.</summary>
    public virtual IEnumerable<string> Possible() => [];

    internal void Clear() => notes.Clear();

    protected void Note(string name, string details = "") => notes.Add(new BattleNote(Time.RealTime, Kind, name, details));
}
