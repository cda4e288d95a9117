using System.IO;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;

namespace Quellmarch.Toolbox;

/// <summary>
/// Stores savegames in small binary files, separate from the text file that the game uses. They only contain what
/// <see cref="SaveGameData"/> lists.
/// </summary>
public sealed class PersistenceImplementation
{
    private static readonly string persistencePath = DataFolder.Path;

    private readonly SavegameJsonSerializer copier = new();

    public string GetFileName(string savegameName) => savegameName.Length > 0 && savegameName.All(CanBeInName)
        ? $"{persistencePath}/{savegameName}.bin"
        : throw new ArgumentException($"\"{savegameName}\" can't be the name of a savegame: letters, digits, dots, - and _ can");

    public void Save(string savegameName, Savegame savegame) => SaveToDisk(GetFileName(savegameName), savegame);

    /// <summary>The old file stays until the new one is complete.</summary>
    public void SaveToDisk(string file, Savegame savegame)
    {
        var next = file + ".new";
        using (var writer = new BinaryWriter(File.Create(next))) new SaveGameData(savegame).Write(writer);
        File.Move(next, file, overwrite: true);
    }

    /// <summary>Without a file, this is the savegame of a new player.</summary>
    public Savegame Load(string savegameName)
    {
        var savegame = new SavegameImpl();
        LoadFromDisk(GetFileName(savegameName), savegame);
        return savegame;
    }

    /// <summary>Changes nothing if the file is damaged.</summary>
    public void LoadFromDisk(string file, Savegame savegame)
    {
        if (!File.Exists(file)) return;
        using var reader = new BinaryReader(File.OpenRead(file));
        var filled = new SavegameImpl();
        copier.FromJson(copier.ToJson(savegame), filled);
        try
        {
            SaveGameData.Read(reader).LoadData(filled);
        }
        catch (Exception e)
        {
            Log.Error("Failed to load savegame: " + e.Message);
            throw;
        }

        copier.FromJson(copier.ToJson(filled), savegame);
    }

    public void Delete(string savegameName) => File.Delete(GetFileName(savegameName));

    private static bool CanBeInName(char c) => char.IsAsciiLetterOrDigit(c) || c is '.' or '-' or '_';
}
