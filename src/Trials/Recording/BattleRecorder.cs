using System.IO;

namespace Quellmarch.Developer;

/// <summary>
/// Writes down what happens while scripted players fight: a file for each battle, and a summary of all battles in the folder.
/// What it writes down is decided by its ears.
/// </summary>
public sealed class BattleRecorder(string folder, params IReadOnlyList<BattleEar> ears)
{
    private FightView? view;

    /// <summary>Before the stage is loaded.</summary>
    public void Begin()
    {
        view = new FightView();
        foreach (var ear in ears)
        {
            ear.Clear();
            ear.Begin();
        }
    }

    /// <summary>After each frame.</summary>
    public void Listen()
    {
        view!.Follow();
        foreach (var ear in ears) ear.Listen();
    }

    /// <summary>While the stage is still there.</summary>
    public void End(string battle)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, battle);
        var possible = ears.SelectMany(static ear => ear.Possible().Select(name => $"{RecordSummary.Possible}\t{ear.Kind}\t{name}")).ToList();
        foreach (var ear in ears) ear.End(path);
        var notes = ears.SelectMany(static ear => ear.Notes).OrderBy(static note => note.Time).Select(static note => note.ToString());
        File.WriteAllLines(path + RecordSummary.Extension, notes.Concat(possible));
        RecordSummary.Write(folder);
    }
}
