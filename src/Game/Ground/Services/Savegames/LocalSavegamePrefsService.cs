using Quellmarch.Engine.Storage;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>
/// Stores each savegame as text in the settings. The version of the format is stored with it, and so are the savegame as it was at
/// the last start and anything that couldn't be read. A savegame from a newer version is never changed: this version continues with a
/// separate one. The contents, which include links and the player's number, never appear in a log.
/// </summary>
public sealed class LocalSavegamePrefsService : LocalSavegameService
{
    /// <summary>Has to be increased when older versions of the game can't read a savegame anymore, or would lose a part of it.</summary>
    public const int Format = 1;

    private const string SavegamePrefKeyFormat = "Quellmarch.Savegames.{0}";
    private const string FormatSuffix = ".format", LastStartSuffix = ".atLastStart", UnreadableSuffix = ".unreadable";
    private const string Tag = "SavegamePersistenceLocal";

    private readonly SavegameJsonSerializer serializer = new();
    private readonly HashSet<string> loaded = []; // keys loaded since the program started

    public Savegame Load(string name)
    {
        var key = KeyOf(name);
        var isStart = loaded.Add(key);
        if (isStart && IsNewer(name))
            Notices.Tell("NOTICE_SAVEGAME_NEWER", new NoticeAnswer("NOTICE_PLAY_ON"), new NoticeAnswer("NOTICE_QUIT", GameLoop.RequestQuit));

        var text = StoredSettings.GetText(key);
        if (EngineLog.IsLogEnabled) EngineLog.Log($"{Tag} - Loading savegame {name}");
        if (text == "" && !StoredSettings.Has(key + FormatSuffix)) return new SavegameImpl();
        if (TryRead(text) is not { } savegame) return Recover(name, key, text);

        if (isStart) StoredSettings.SetText(key + LastStartSuffix, text);
        return savegame;
    }

    public void Save(string name, Savegame savegame)
    {
        var (key, text) = (KeyOf(name), serializer.ToJson(savegame));
        if (EngineLog.IsLogEnabled) EngineLog.Log($"{Tag} - Saving savegame {name}");
        StoredSettings.SetText(key, text);
        StoredSettings.SetInt(key + FormatSuffix, Format);
        StoredSettings.WriteThisFrame();
    }

    public void Delete(string name)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log($"{Tag} - Deleting savegame {name}");
        var key = KeyOf(name);
        StoredSettings.Delete(key);
        StoredSettings.Delete(key + FormatSuffix);
        StoredSettings.WriteThisFrame();
    }

    private static string KeyOf(string name) => string.Format(SavegamePrefKeyFormat, name) + (IsNewer(name) ? $".ofFormat{Format}" : "");

    private static bool IsNewer(string name) => StoredSettings.GetInt(string.Format(SavegamePrefKeyFormat, name) + FormatSuffix) > Format;

    private Savegame? TryRead(string text)
    {
        var savegame = new SavegameImpl();
        try
        {
            serializer.FromJson(text, savegame);
            return savegame;
        }
        catch (Exception e) // the game has to start, however damaged the savegame is
        {
            Log.Error($"A savegame can't be read: {e.Message}");
            return null;
        }
    }

    private Savegame Recover(string name, string key, string unreadable)
    {
        SetAside(key + UnreadableSuffix, unreadable);
        var earlier = StoredSettings.GetText(key + LastStartSuffix) is { Length: > 0 } text ? TryRead(text) : null;
        Notices.Tell(earlier == null ? "NOTICE_SAVEGAME_LOST" : "NOTICE_SAVEGAME_OF_LAST_START");
        var savegame = earlier ?? new SavegameImpl();
        Save(name, savegame); // otherwise the next start would find the same problem again
        return savegame;
    }

    private static void SetAside(string key, string text)
    {
        var number = 1;
        while (StoredSettings.Has(key + number) && StoredSettings.GetText(key + number) != text) number++;
        StoredSettings.SetText(key + number, text);
    }
}
