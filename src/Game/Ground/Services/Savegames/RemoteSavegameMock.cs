using System.IO;
using System.Text.Json;
using System.Threading.Tasks;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>
/// Replaces a cloud: it stores the backup in a file in the data folder. So it helps if the savegame is damaged, but not if the
/// computer is lost. It is off until the player enables it. Files are read and written in the background.
/// </summary>
public sealed class RemoteSavegameMock(UserSettings userSettings) : RemoteSavegameService
{
    private const string ActiveKey = "Quellmarch.RemoteSavegame.Active", FormatKey = "Quellmarch.RemoteSavegame.Format";

    private readonly SavegameJsonSerializer serializer = new();
    private RemoteSavegameMockController? controller;
    private Task last = Task.CompletedTask;

    public bool isAvailable;

    private static string Folder => Path.Combine(DataFolder.Path, "remotesavegames");

    /// <summary>False if the backup comes from a newer version of the game, which must not be changed.</summary>
    public bool IsAvailable() => isAvailable && userSettings.LoadIntValue(FormatKey, 0) <= LocalSavegamePrefsService.Format;

    /// <summary>If the settings are lost, the existence of a backup shows that the player had enabled it.</summary>
    public bool IsActive() => userSettings.HasKey(ActiveKey)
        ? userSettings.LoadBoolValue(ActiveKey, defaultValue: false) : File.Exists(PathOf(Savegames.SavegameName));

    public void SetActive(bool active)
    {
        userSettings.SaveBoolValue(ActiveKey, active);
        Note($"Activated: {active}");
    }

    /// <summary>Returns a new savegame if there is no backup yet.</summary>
    public IFuture<Savegame> Load(string name)
    {
        Note($"Load savegame: {name}");
        return Start(new SavegameImpl(), savegame => Read(PathOf(name), savegame), $"Failed to read savegame from file {PathOf(name)}");
    }

    public IFuture<Savegame> Save(string name, Savegame savegame)
    {
        Note($"Save savegame: {name}");
        userSettings.SaveIntValue(FormatKey, LocalSavegamePrefsService.Format);
        var text = serializer.ToJson(savegame);
        return Start(savegame, _ => Write(PathOf(name), text), $"Failed to save savegame to file {PathOf(name)}");
    }

    public void Delete(string name)
    {
        Note($"Delete savegame: {name}");
        Start(new SavegameImpl(), _ => File.Delete(PathOf(name)), $"Failed to delete savegame {PathOf(name)}");
    }

    private static string PathOf(string name) => Path.Combine(Folder, (name == Savegames.SavegameName ? "remote-savegame" : name) + ".json");

    // A damaged backup is renamed, so that it is kept but doesn't prevent the next one.
    private void Read(string file, Savegame savegame)
    {
        if (!File.Exists(file)) return;
        try { serializer.FromJson(File.ReadAllText(file), savegame); }
        catch (JsonException)
        {
            File.Move(file, $"{file}.damaged-{DateTime.UtcNow:yyyyMMddHHmmss}", overwrite: true);
            throw;
        }
    }

    private static void Write(string file, string text)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(file + ".new", text);
        File.Move(file + ".new", file, overwrite: true);
    }

    // Runs the operations one after the other, in the order of the calls.
    private Future<Savegame> Start(Savegame savegame, Action<Savegame> work, string complaint)
    {
        if (controller == null) controller = RemoteSavegameMockController.Create();
        var future = new Future<Savegame> { result = savegame };
        last = controller.Last = last.ContinueWith(_ => work(savegame), TaskScheduler.Default);
        Work.Start(controller, Finish(future, last, complaint));
        return future;
    }

    private static IEnumerator<Wait> Finish(Future<Savegame> future, Task work, string complaint)
    {
        yield return Wait.Frame;
        while (!work.IsCompleted) yield return Wait.Frame;
        future.state = work.IsCompletedSuccessfully ? FutureState.Success : FutureState.Failure;
        if (work.Exception != null) Log.Error($"{complaint}: {work.Exception.GetBaseException().Message}");
    }

    private static void Note(string message)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log(message);
    }
}

/// <summary>Runs the routines that wait for the file, in every scene.</summary>
public sealed class RemoteSavegameMockController : Component
{
    internal Task Last { private get; set; } = Task.CompletedTask;

    internal static RemoteSavegameMockController Create()
    {
        var home = new SceneObject("~RemoteSavegameMockController");
        home.KeepAcrossScenes();
        return home.Add<RemoteSavegameMockController>();
    }

    // The last save has to be in the backup too.
    protected override void OnQuit() => Task.WaitAny(Last);
}
