using Quellmarch.Services;

namespace Quellmarch.Meta;

public sealed class Savegames : ISavegamesManager
{
    /// <summary>The only slot.</summary>
    public static readonly string SavegameName = "com.kelvorngames.quellmarch.savegame";

    private readonly SavegameJsonSerializer savegameJsonSerializer = new();
    private readonly LocalSavegameService localSavegameService;
    private readonly List<ISavegamesObserver> observers = [];

    private Savegame currentSavegame;
    private double timeSinceLastUpdate; // real time of the last load or write
    private string? cachedSavegameJson; // the savegame as last loaded or written, without the play time

    public Savegames(LocalSavegameService localSavegameService)
    {
        this.localSavegameService = localSavegameService;
        currentSavegame = Load();
    }

    /// <summary>
    /// Pays what the player has earned but gets later: a won battle is paid after its last film. Everything that is saved until then already
    /// contains it, in case the program is killed. The current savegame doesn't. Null if there is nothing.
    /// </summary>
    public Action? Earned { get; set; }

    public bool IsStoringEarned { get; private set; }

    public Savegame GetCurrentSavegame() => currentSavegame;

    public void LoadSavegame()
    {
        currentSavegame = Load();
        GameQuality.ForgetDifficulty();
    }

    public void SaveSavegame()
    {
        if (Earned is { } earned)
        {
            SaveWith(earned);
            return;
        }

        var json = savegameJsonSerializer.ToJson(currentSavegame);
        if (NoChangesInSavegame(json))
        {
            if (EngineLog.IsLogEnabled) EngineLog.Log("No changes in savegame, omitting save");
            return;
        }

        // After a failed write, the time must not be counted twice, and the savegame must not count as written.
        var data = currentSavegame.GetSavegameData();
        var (before, now) = (data.playedTimeSeconds, Time.RealTime);
        data.playedTimeSeconds += now - timeSinceLastUpdate;
        try
        {
            localSavegameService.Save(SavegameName, currentSavegame);
        }
        catch
        {
            data.playedTimeSeconds = before;
            throw;
        }
        (timeSinceLastUpdate, cachedSavegameJson) = (now, json);
        OnSavegameUpdated(currentSavegame);
    }

    public void DeleteSavegame()
    {
        localSavegameService.Delete(SavegameName);
        currentSavegame = new SavegameImpl();
        cachedSavegameJson = null;
        GameQuality.ForgetDifficulty();
    }

    public void ClearSavegameProgress()
    {
        currentSavegame.ClearProgress();
        StoreManagerImpl.GiveAwayPowersForStoreTutorial(currentSavegame); // the store's tutorial will be shown again
        GameQuality.ForgetDifficulty();
        SaveSavegame();
    }

    public void Register(ISavegamesObserver observer) => observers.Add(observer);

    public void Unregister(ISavegamesObserver observer) => observers.Remove(observer);

    public void OnSavegameUpdated(Savegame savegame)
    {
        foreach (var observer in observers) observer.OnSavegameUpdated(this, savegame);
    }

    private void SaveWith(Action earned)
    {
        var (current, paid) = (currentSavegame, new SavegameImpl());
        savegameJsonSerializer.FromJson(savegameJsonSerializer.ToJson(current), paid);
        (currentSavegame, Earned, IsStoringEarned) = (paid, null, true);
        try
        {
            earned();
            SaveSavegame();
        }
        finally
        {
            current.GetSavegameData().playedTimeSeconds = paid.GetSavegameData().playedTimeSeconds;
            (currentSavegame, Earned, IsStoringEarned) = (current, earned, false);
        }
    }

    private Savegame Load()
    {
        var loaded = localSavegameService.Load(SavegameName);
        timeSinceLastUpdate = Time.RealTime;
        cachedSavegameJson = savegameJsonSerializer.ToJson(loaded);
        return loaded;
    }

    // The play time comes first, and only saving changes it. So one text can be used for this comparison and the next.
    private bool NoChangesInSavegame(string json) =>
        cachedSavegameJson != null && json.AsSpan(json.IndexOf(',')).SequenceEqual(cachedSavegameJson.AsSpan(cachedSavegameJson.IndexOf(',')));
}
