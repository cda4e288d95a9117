using System.Text.Json;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Meta;

/// <summary>Converts a savegame to text and back. Reading and writing again produces the same text.</summary>
public sealed class SavegameJsonSerializer
{
    public string ToJson(Savegame savegame) => JsonSerializer.Serialize(savegame.GetSavegameData(), SavegameJson.Default.SavegameData);

    /// <summary>Throws if the text is damaged or isn't a savegame. The savegame then stays unchanged.</summary>
    public void FromJson(string json, Savegame savegame)
    {
        var data = Read(json);
        SavegameRepair.Repair(data);
        savegame.SetSavegameData(data);
    }

    private static SavegameData Read(string json)
    {
        try
        {
            if (!HasFieldOfOurs(json)) throw new JsonException("The text has no field of a savegame");
            return JsonSerializer.Deserialize(json, SavegameJson.Default.SavegameData) ?? throw new JsonException("The text is empty");
        }
        catch (JsonException e) when (e.LineNumber != null)
        {
            throw new JsonException(e.Place());
        }
    }

    // Everything in a savegame can be missing, so any other JSON object would be accepted as the savegame of a new player.
    private static bool HasFieldOfOurs(string json)
    {
        using var document = JsonDocument.Parse(json);
        return document.RootElement.ValueKind == JsonValueKind.Object
            && document.RootElement.EnumerateObject().Any(entry => SavegameJson.Default.SavegameData.Properties.Any(field => field.Name == entry.Name));
    }
}
