using System.Globalization;

namespace Quellmarch.Meta;

/// <summary>Checks whether the notes of an offer can be read as the expected types. Missing and unknown notes are valid.</summary>
public static class GameConfigurationMetadataValidator
{
    public enum MetadataType
    {
        OFFER = 0,
    }

    private static readonly Dictionary<string, Type> offerMetadataFieldDefinitions = new()
    {
        [OfferMetadataConstants.SpecialOfferValue] = typeof(int),
        [OfferMetadataConstants.SpecialOfferStartingDate] = typeof(DateTime?),
        [OfferMetadataConstants.SpecialOfferDuration] = typeof(TimeSpan),
        [OfferMetadataConstants.SpecialOfferUnique] = typeof(bool),
        [OfferMetadataConstants.SpecialOfferType] = typeof(string),
        [OfferMetadataConstants.SpecialOfferConditionStageCompleted] = typeof(string),
        [OfferMetadataConstants.SpecialOfferEndingDate] = typeof(DateTime?),
        [OfferMetadataConstants.SpecialOfferCheckPurchasedHeroes] = typeof(bool),
    };

    /// <summary>Logs the first mistake with the name of its owner.</summary>
    public static bool ValidateMetadata(Metadata? metadata, MetadataType kind, string referenceName)
    {
        if (metadata == null) return true;
        foreach (var (key, type) in GetFields(kind))
        {
            if (!metadata.HasValue(key) || ValidateValue(metadata.GetString(key), type)) continue;
            Log.Error($"Invalid metadata field {key} in {referenceName}: {metadata.GetString(key)}");
            return false;
        }
        return true;
    }

    public static IReadOnlyDictionary<string, Type> GetFields(MetadataType kind) => kind switch
    {
        MetadataType.OFFER => offerMetadataFieldDefinitions,
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
    };

    public static bool ValidateValue(string? text, Type type)
    {
        if (type == typeof(string)) return true;
        if (type == typeof(DateTime?)) return string.IsNullOrEmpty(text) || IsDate(text);
        if (type == typeof(DateTime)) return IsDate(text);
        if (type == typeof(TimeSpan)) return TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out _);
        if (type == typeof(bool)) return bool.TryParse(text, out _);
        return type == typeof(int) && int.TryParse(text, CultureInfo.InvariantCulture, out _);
    }

    private static bool IsDate(string? text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out _);
}
