using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>Stores the backup where all phones of a player can find it. It isn't available without such a service.</summary>
public sealed class RemoteSavegameICloud(ICloudService? cloud, UserSettings userSettings) : RemoteSavegameService
{
    private const string ActiveKey = "Quellmarch.Icloud.Active";

    private readonly SavegameJsonSerializer serializer = new();

    public bool IsAvailable() => cloud?.IsAvailable() == true;

    public bool IsActive() => userSettings.LoadBoolValue(ActiveKey, IsAvailable());

    public void SetActive(bool active) => userSettings.SaveBoolValue(ActiveKey, active);

    public IFuture<Savegame> Load(string name)
    {
        var savegame = new SavegameImpl();
        try
        {
            if (Reached("Load").Load(name) is { Length: > 0 } text) serializer.FromJson(text, savegame);
            return new Future<Savegame> { result = savegame, state = FutureState.Success };
        }
        catch (System.Text.Json.JsonException e) // an empty result would lead to overwriting the backup
        {
            Log.Warning($"Couldn't parse stored savegame: {e.Message}");
            return new Future<Savegame> { state = FutureState.Failure };
        }
    }

    public IFuture<Savegame> Save(string name, Savegame savegame)
    {
        Reached("Save").Save(name, serializer.ToJson(savegame));
        return new Future<Savegame> { result = savegame, state = FutureState.Success };
    }

    public void Delete(string name)
    {
        if (IsAvailable()) cloud!.Delete(name);
    }

    private ICloudService Reached(string purpose) =>
        IsAvailable() && IsActive() ? cloud! : throw new InvalidOperationException($"RemoteSavegameICloud not active or not available for {purpose}");
}
