using System.IO;

namespace Quellmarch.Developer;

/// <summary>
/// Writes down everything that comes up while this process runs, in a file of its own: a line with its kind, its name and the scene
/// when it first does there. The tests have many processes do this, and the roll call then tells what none of them has met.
/// </summary>
public sealed class Sightings : EngineSystem, IDisposable
{
    /// <summary>The environment variable with the folder for these files.</summary>
    public const string Variable = "SIGHTINGS";

    public const string Extension = ".tsv";

    private static Sightings? ofThisProcess;

    private readonly BattleEar[] ears = [new TemplateEar(), new ClipEar(), new HeardEar(), new CardEar(), new WordEar(), new SettingEar()];
    private readonly StreamWriter file;
    private bool rests;

    private Sightings(string folder)
    {
        Directory.CreateDirectory(folder);
        // Numbers of processes come again, so the file may already hold what another one has met.
        file = new StreamWriter(Path.Combine(folder, Environment.ProcessId + Extension), append: true);
        Reset();
        Scenes.Unloading.Add(_ => Reset());
    }

    /// <summary>Does nothing unless <see cref="Variable"/> is set. After a rest, it goes on in the same file.</summary>
    public static void Begin()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { Length: > 0 } folder) return;
        if (ofThisProcess == null) EngineSystems.Add(ofThisProcess = new Sightings(folder));
        else if (ofThisProcess.rests) ofThisProcess.GoOn();
    }

    /// <summary>Until the next beginning, nothing is noted, and no memory is used for it.</summary>
    public static void Rest()
    {
        if (ofThisProcess == null) return;
        ofThisProcess.rests = true;
        foreach (var ear in ofThisProcess.ears) ear.End("");
    }

    /// <summary>Everything is new again in the next scene.</summary>
    public override void Reset()
    {
        if (rests) return;
        foreach (var ear in ears)
        {
            ear.Clear();
            ear.Begin();
        }
    }

    public override void FrameEnd()
    {
        if (rests) return;
        var isNew = false;
        foreach (var ear in ears)
        {
            ear.Listen();
            foreach (var note in ear.Notes) file.WriteLine($"{ear.Kind}\t{note.Name}\t{Scenes.ActiveName}");
            isNew |= ear.Notes.Count > 0;
            ear.Clear();
        }
        if (isNew) file.Flush();
    }

    public void Dispose() => file.Dispose();

    private void GoOn()
    {
        rests = false;
        Reset();
    }
}
