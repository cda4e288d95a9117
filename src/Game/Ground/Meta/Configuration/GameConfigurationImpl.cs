using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quellmarch.Settings;

namespace Quellmarch.Meta;

public sealed class GameConfigurationImpl : GameConfiguration
{
    public const string DefaultFile = "Settings/GameConfiguration/GameConfiguration";

    private const string CreditPacks = "creditPacks", OfferPacks = "offerPacks", Content = "content", Removed = "removed";

    private readonly Dictionary<string, List<Offer>> categories = [];
    /// <summary>The offers that can be found by name.</summary>
    private readonly List<Offer> offers = [];
    private readonly Dictionary<string, string> values = [];
    private RatingConfiguration ratingSettings;
    private DifficultyConfiguration difficultySettings;

    public GameConfigurationImpl() : this(ConfigurationFactory.getJsonData(DefaultFile)) { }

    public GameConfigurationImpl(JsonElement document)
    {
        offers.AddRange(ReadOffers(document, "creditPackOffers", CreditPacks));
        offers.AddRange(ReadOffers(document, "heroOffers", GameConfigurationConstants.OfferCategory_Heroes));
        offers.AddRange(ReadOffers(document, "specialOffers", OfferPacks));
        offers.AddRange(ReadOffers(document, "powerOffers", GameConfigurationConstants.OfferCategory_Powers));
        ReadOffers(document, "contentOffers", Content);
        if (document.TryGetProperty("configuration", out var list))
            foreach (var value in list.EnumerateObject()) values[value.Name] = value.Value.ToString();
        ratingSettings = Read(document, "ratingSettings", GameConfigurationJson.Default.RatingConfiguration) ?? new();
        difficultySettings = Read(document, "difficultySettings", GameConfigurationJson.Default.DifficultyConfiguration) ?? new();
    }

    public List<Offer> GetOffers(string category) => categories.TryGetValue(category, out var list) ? [.. list] : [];

    public Offer? GetOffer(string identifier) => offers.Find(offer => offer.Identifier == identifier);

    public string? GetString(string key) => values.GetValueOrDefault(key);

    public bool IsAdsEnabled() => IsOn(GameConfigurationConstants.AdsEnabled, defaultValue: true);

    public bool IsNewsEnabled() => IsOn(GameConfigurationConstants.NewsEnabled, defaultValue: true);

    public bool IsAdsButtonEnabled() => IsOn(GameConfigurationConstants.AdsMapButtonEnabled, defaultValue: false);

    public void SetSpecialOfferConfiguration(string jsonConfiguration) =>
        Try("GameConfiguration ->  SetSpecialOfferConfiguration : ", () => AddOrReplaceOffer(jsonConfiguration, OfferPacks));

    public void SetCreditOfferConfiguration(string jsonConfiguration) =>
        Try("GameConfiguration ->  SetCreditOfferConfiguration : ", () => AddOrReplaceOffer(jsonConfiguration, CreditPacks));

    public void SetHeroOfferConfiguration(string jsonConfiguration) =>
        Try("GameConfiguration ->  SetHeroOfferConfiguration : ", () => AddOrReplaceOffer(jsonConfiguration, GameConfigurationConstants.OfferCategory_Heroes));

    public void SetPowerOfferConfiguration(string jsonConfiguration) =>
        Try("GameConfiguration ->  SetPowerOfferConfiguration : ", () => AddOrReplaceOffer(jsonConfiguration, GameConfigurationConstants.OfferCategory_Powers));

    public void SetContentOfferConfiguration(string jsonConfiguration) =>
        Try("GameConfiguration ->  SetContentOfferConfiguration : ", () => AddOrReplaceOffer(jsonConfiguration, Content));

    public void SetRatingConfiguration(string jsonConfiguration) => Try("GameConfiguration ->  SetRatingConfiguration : ", () =>
        ratingSettings = jsonConfiguration.ToObject().Deserialize(GameConfigurationJson.Default.RatingConfiguration)
            ?? throw new InvalidDataException("Invalid json for rating configuration"));

    public void SetDifficultyConfiguration(string jsonConfiguration) => Try("GameConfiguration -> SetDifficultyConfiguration : ", () =>
    {
        var settings = jsonConfiguration.ToObject().Deserialize(GameConfigurationJson.Default.DifficultyConfiguration);
        if (settings?.damageResistanceMultiplierEnemyPlayers?.Length != GameDifficultyConstants.DifficultyCount
            || settings.damageResistanceMultiplierMainPlayer?.Length != GameDifficultyConstants.DifficultyCount)
            throw new InvalidDataException("Invalid json for difficulty configuration");
        difficultySettings = settings;
    });

    public void SetString(string key, string value) => values[key] = value;

    public RatingConfiguration GetRatingConfiguration() => ratingSettings;

    public DifficultyConfiguration GetDifficultyConfiguration() => difficultySettings;

    public float GetStagesRewardMultiplierXp() => GetMultiplier(GameConfigurationConstants.StagesRewardMultiplierXpKey);

    public float GetStagesRewardMultiplierTechpoints() => GetMultiplier(GameConfigurationConstants.StagesRewardMultiplierTechpointsKey);

    public float GetStagesRewardMultiplierCredits() => GetMultiplier(GameConfigurationConstants.StagesRewardMultiplierCreditsKey);

    public float GetAchievementsRewardMultiplierTechpoints() => GetMultiplier(GameConfigurationConstants.AchievementsRewardMultiplierTechpointsKey);

    public float GetAchievementsRewardMultiplierCredits() => GetMultiplier(GameConfigurationConstants.AchievementsRewardMultiplierCreditsKey);

    private bool IsOn(string key, bool defaultValue) => MetadataParserHelper.GetBool(GetString(key), defaultValue);

    private float GetMultiplier(string key) => MetadataParserHelper.GetFloat(GetString(key), 1);

    /// <summary>Reads the valid offers and skips invalid ones.</summary>
    private List<Offer> ReadOffers(JsonElement document, string key, string category)
    {
        var list = categories[category] = [];
        if (!document.TryGetProperty(key, out var entries) || entries.ValueKind == JsonValueKind.Null) return list;
        foreach (var entry in entries.EnumerateArray())
            Try($"An offer of \"{key}\" is left out: ", () =>
            {
                if (ReadOffer(entry) is not { } offer) return;
                RequireSound(offer);
                list.Add(offer);
            });
        return list;
    }

    // The new offer is read completely before the old one is removed.
    private void AddOrReplaceOffer(string jsonConfiguration, string category)
    {
        if (ReadOffer(jsonConfiguration.ToObject()) is not { } offer) return;
        var isRemoved = offer.metadata.ContainsKey(Removed) && offer.GetMetadata().GetBool(Removed);
        if (!isRemoved) RequireSound(offer);

        var list = categories[category];
        if (list.Find(other => other.Identifier == offer.identifier) is { } old)
        {
            list.Remove(old);
            offers.Remove(old);
        }
        if (isRemoved) return;
        list.Add(offer);
        offers.Add(offer);
    }

    /// <summary>Null if its notes are invalid, which is logged.</summary>
    private static OfferImpl? ReadOffer(JsonElement json)
    {
        var name = json.ValueKind == JsonValueKind.Object && json.TryGetProperty("identifier", out var identifier) ? identifier.ToString() : "";
        if (name.Length == 0) throw new InvalidDataException($"it has no identifier: {json}");
        OfferImpl offer;
        try { offer = json.Deserialize(GameConfigurationJson.Default.OfferImpl)!; }
        catch (JsonException e) { throw new InvalidDataException($"{name} can't be read at {e.Path}", e); }
        offer.metadata ??= [];
        if (GameConfigurationMetadataValidator.ValidateMetadata(offer.GetMetadata(), GameConfigurationMetadataValidator.MetadataType.OFFER, name)) return offer;
        EngineLog.Log($"Couldn't validate offer: {name}");
        return null;
    }

    /// <summary>An offer for sale needs a price, or the player would get it for free.</summary>
    private static void RequireSound(OfferImpl offer)
    {
        if (!Enum.IsDefined(offer.offerType)) throw new InvalidDataException($"{offer.identifier} doesn't say how it is paid");
        if (offer.offerCost == null || offer.offerCost.cost < 0) throw new InvalidDataException($"{offer.identifier} has no sound price");
        if (offer.rewards == null || offer.rewards.Contains(null!)) throw new InvalidDataException($"{offer.identifier} has no sound rewards");
    }

    private static T? Read<T>(JsonElement document, string key, System.Text.Json.Serialization.Metadata.JsonTypeInfo<T> type) where T : class =>
        document.TryGetProperty(key, out var entry) ? entry.Deserialize(type) : null;

    private static void Try(string messagePrefix, Action change)
    {
        try { change(); }
        catch (Exception e) { Log.Error(messagePrefix + e.Message); }
    }
}

/// <summary>Offers and records are mapped by their field names.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip, UseStringEnumConverter = true)]
[JsonSerializable(typeof(OfferImpl))]
[JsonSerializable(typeof(RatingConfiguration))]
[JsonSerializable(typeof(DifficultyConfiguration))]
internal sealed partial class GameConfigurationJson : JsonSerializerContext;
