using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Services;

/// <summary>
/// Keeps the backup of the savegame up to date. First it compares the two. If the backup has the longer play time, the player chooses
/// one of them. Until then the backup isn't overwritten, and the rejected savegame is stored under a separate name.
/// </summary>
public sealed class RemoteSaveSynchronizerBehaviour : Component, RemoteSaveSynchronizer, ISavegamesObserver
{
    private static RemoteSaveSynchronizerBehaviour? instance;

    private GameManager gameManager = null!;
    private int synchronizing;
    private bool isAsking;
    private bool synchronizeCheckPerformed; // after this check, the backup receives every save

    private ISavegamesManager Savegames => gameManager.GetSavegames();
    private RemoteSavegameService Remote => gameManager.RemoteSavegameService;

    /// <summary>Does nothing if a synchronization is already running.</summary>
    public void Synchronize()
    {
        if (!isAsking && !Work.IsRunning(synchronizing)) synchronizing = Work.Start(this, Compare());
    }

    public void OnSavegameUpdated(ISavegamesManager savegamesManager, Savegame savegame)
    {
        if (!synchronizeCheckPerformed || !IsWanted()) return;
        Note("Updating remote savegame with local changes");
        Remote.Save(Meta.Savegames.SavegameName, savegame);
    }

    protected override void OnStart()
    {
        if (instance != null)
        {
            Object.SetActive(false); // every scene that needs one contains one, and the first stays
            return;
        }
        instance = this;
        Object.KeepAcrossScenes();
        Serve(GameManager.GetInstance());
    }

    // Deleting all progress also destroys the manager.
    protected override void OnFrame()
    {
        if (instance != this || gameManager != null) return;
        Serve(GameManager.GetInstance());
        Synchronize();
    }

    protected override void OnDestroy()
    {
        if (instance != this) return;
        instance = null;
        Savegames.Unregister(this);
        if (ReferenceEquals(gameManager.RemoteSaveSynchronizer, this)) gameManager.RemoteSaveSynchronizer = null;
    }

    // The player may have continued on a different device while the game was in the background.
    protected override void OnApplicationPause(bool paused)
    {
        if (instance != this) return;
        if (paused) gameManager.ICloudService?.Synchronize();
        else Synchronize();
    }

    private void Serve(GameManager manager)
    {
        gameManager = manager;
        manager.RemoteSaveSynchronizer = this;
        Savegames.Register(this);
    }

    private bool IsWanted() => Remote.IsAvailable() && Remote.IsActive();

    private IEnumerator<Wait> Compare()
    {
        synchronizeCheckPerformed = false;
        if (!IsWanted()) yield break;
        var loading = Remote.Load(Meta.Savegames.SavegameName);
        while (loading.State == FutureState.Processing) yield return Wait.Frame;
        if (!IsWanted()) yield break;
        if (loading.State == FutureState.Failure)
        {
            Note("Failed to get remote savegame for auto sync");
            yield break;
        }

        Savegames.SaveSavegame(); // the time played since the last save counts too
        var (copy, stored) = (loading.GetResult()!, gameManager.LocalSavegameService.Load(Meta.Savegames.SavegameName));
        if (copy.GetSavegameData().playedTimeSeconds > stored.GetSavegameData().playedTimeSeconds) Ask(copy);
        else Follow();
    }

    private void Follow()
    {
        synchronizeCheckPerformed = true;
        Remote.Save(Meta.Savegames.SavegameName, Savegames.GetCurrentSavegame());
    }

    private void Ask(Savegame copy)
    {
        isAsking = true;
        Notices.Tell("CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_DESCRIPTION",
            new NoticeAnswer("CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_CANCEL", () => Work.Start(this, PutAside(copy))),
            new NoticeAnswer("CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_OK", () => Work.Start(this, Take(copy))));
    }

    private IEnumerator<Wait> PutAside(Savegame declined)
    {
        var saving = Remote.Save($"{Meta.Savegames.SavegameName}.declined-{declined.GetSavegameData().playedTimeSeconds:F0}", declined);
        while (saving.State == FutureState.Processing) yield return Wait.Frame;
        isAsking = false;
        if (saving.State == FutureState.Success) Follow();
    }

    private IEnumerator<Wait> Take(Savegame copy)
    {
        while (LoadingSceneScript.IsChanging) yield return Wait.Frame;
        LoadingSceneScript.LoadScene(LoadingSceneScript.MAIN_MENU_SCENE_NAME, () => Replace(copy));
    }

    private void Replace(Savegame copy)
    {
        Note("Overriding local savegame with remote one");
        copy.GetSavegameData().Merge(Savegames.GetCurrentSavegame().GetSavegameData());
        gameManager.LocalSavegameService.Save(Meta.Savegames.SavegameName, copy);
        Remote.Save(Meta.Savegames.SavegameName, copy);
        Savegames.LoadSavegame();
        Object.DestroyNow(); // the next scene has its own
    }

    private static void Note(string message)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log(message);
    }
}
