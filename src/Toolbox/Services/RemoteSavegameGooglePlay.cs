using System.Text.Json;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>
/// Stores the backup on a games platform while the player is signed in there. Only one save is sent at a time. One more can wait,
/// always with the latest savegame.
/// </summary>
public sealed class RemoteSavegameGooglePlay(ISocialManager socialManager, ISavedGames? savedGames) : RemoteSavegameService
{
    private readonly SavegameByteArraySerializer serializer = new();

    private Future<Savegame>? currentLoadOperation;
    private SaveOperation? currentSaveOperation, nextSaveOperation;

    public bool IsAvailable() => savedGames != null && socialManager.IsAuthenticated();

    public bool IsActive() => IsAvailable();

    public void SetActive(bool active)
    {
        if (active) socialManager.Login();
        else socialManager.Logout();
    }

    public IFuture<Savegame> Load(string name)
    {
        if (currentLoadOperation != null) throw new InvalidOperationException("Can't load, there is a pending load operation.");
        var load = currentLoadOperation = new Future<Savegame> { result = new SavegameImpl() };
        Note($"Opening savegame {name} for read");
        Platform.Open(name, (answer, game) =>
        {
            if (answer.Success && game != null) game.Read((read, content) => FinishLoad(load, read, content));
            else FailLoad(load, $"Savegame failed to open for read: {answer.Status}");
        });
        return load;
    }

    public IFuture<Savegame> Save(string name, Savegame savegame)
    {
        var operation = nextSaveOperation ??= new SaveOperation();
        (operation.name, operation.result, operation.savegameByteArray) = (name, savegame, serializer.ToByteArray(savegame));
        operation.playedTime = TimeSpan.FromSeconds(savegame.GetSavegameData().playedTimeSeconds);
        if (currentSaveOperation == null) StartNextSave();
        return operation;
    }

    public void Delete(string name)
    {
        Note($"Opening savegame {name} for delete");
        Platform.Open(name, (answer, game) =>
        {
            if (answer.Success && game != null) game.Delete();
            else Log.Error($"Failed to get file to delete: {answer.Status}");
        });
    }

    private ISavedGames Platform => savedGames ?? throw new InvalidOperationException("There is no games platform to keep savegames");

    private void FinishLoad(Future<Savegame> load, SavedGameAnswer answer, byte[] content)
    {
        if (load != currentLoadOperation) return;
        try
        {
            if (answer.Success && content.Length > 0) serializer.FromByteArray(content, load.result!);
        }
        catch (JsonException e) // an empty result would lead to overwriting the backup
        {
            answer = new SavedGameAnswer(false, e.Message);
        }
        if (!answer.Success) FailLoad(load, $"Binary data failed to read: {answer.Status}");
        else (load.state, currentLoadOperation) = (FutureState.Success, null);
    }

    private void FailLoad(Future<Savegame> load, string reason)
    {
        Log.Error(reason);
        (load.state, currentLoadOperation) = (FutureState.Failure, null);
    }

    private void StartNextSave()
    {
        (currentSaveOperation, nextSaveOperation) = (nextSaveOperation, null);
        if (currentSaveOperation is not { } save) return;
        Note($"Opening savegame {save.name} for save");
        Platform.Open(save.name, (answer, game) =>
        {
            if (answer.Success && game != null)
                game.Commit(save.savegameByteArray, save.playedTime, committed => FinishSave(save, committed, "Failed to commit update for save"));
            else FinishSave(save, answer, "Savegame failed to open for save");
        });
    }

    private void FinishSave(SaveOperation save, SavedGameAnswer answer, string complaint)
    {
        save.state = answer.Success ? FutureState.Success : FutureState.Failure;
        if (!answer.Success) Log.Error($"{complaint}: {save.name} - {answer.Status}");
        StartNextSave();
    }

    private static void Note(string message)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log(message);
    }

    private sealed class SaveOperation : Future<Savegame>
    {
        public string name = "";
        public byte[] savegameByteArray = [];
        public TimeSpan playedTime;
    }
}
