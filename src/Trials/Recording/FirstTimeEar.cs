namespace Quellmarch.Developer;

/// <summary>Notes each name only when it first comes up, so it can listen to a whole war.</summary>
public abstract class FirstTimeEar : BattleEar
{
    private readonly HashSet<string> known = [];

    public override void Begin() => known.Clear();

    protected void NoteFirst(string name)
    {
        if (known.Add(name)) Note(name);
    }
}
