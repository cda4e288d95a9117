using System.Text.Json.Serialization;

namespace Quellmarch.Meta;

/// <summary>
/// All progress of the player: a tree of plain records, stored as JSON. The fields are written with their names and in this order, so
/// both are part of every existing savegame.
/// </summary>
public sealed class SavegameData
{
    [JsonConverter(typeof(DecimalConverter))] public double playedTimeSeconds;
    public string? selectedHeroKey;
    public Planet selectedPlanet;
    public GameDifficulty selectedDifficulty;
    /// <summary>The ids of notifications that are shown only once.</summary>
    public List<string> notificationsShown = [];
    /// <summary>The names are in <see cref="SavegameConstants"/>, in screens and in comics.</summary>
    public Dictionary<string, bool> booleanSettings = [];
    public Dictionary<string, HeroData> heroes = [];
    public SavegameCurrency currency = new();
    public AchievementsData achievementsData = new();
    public PlayerUpgradesData upgradesData = new();
    public SavegamePowersData powersData = new();
    public StagesProgressData stagesProgressData = new();
    /// <summary>The claimed offers that are available only once.</summary>
    public List<string> purchasedUniqueOffers = [];
    /// <summary>Credits spent on powers that were used in stages.</summary>
    public int totalCreditsConsumed;
    /// <summary>The number of alternative modes at the time when all of them were completed.</summary>
    public int modesCompletedCount;
    public int lastModesShownCount;
    /// <summary>The stage ids of alternative modes.</summary>
    public List<string> modesShown = [];
    public ContentConsumer consumedContent = new();

    /// <summary>Takes over the heroes of the other savegame, and nothing else.</summary>
    public void Merge(SavegameData? other)
    {
        if (other == null || other.heroes.Count == 0) return;
        foreach (var (key, theirs) in other.heroes)
        {
            if (!heroes.TryGetValue(key, out var ours)) heroes[key] = ours = new HeroData { heroKey = key };
            ours.Merge(theirs);
        }
        if (heroes.TryGetValue(HeroesConstants.HeroMarineKey, out var first)) first.owned = true;
    }
}

public sealed class SavegameCurrency
{
    public int techpoints;
    public int credits;
    /// <summary>All techpoints ever earned.</summary>
    public int techpointsCollected;
    public int creditsCollected;
}

public sealed class PlayerUpgradesData
{
    public Dictionary<string, PlayerUpgradeData> upgrades = [];
}

public sealed class PlayerUpgradeData
{
    public int level;
}

public sealed class SavegamePowersData
{
    public const int SlotsCount = 3;

    /// <summary>The power in each slot; null if it is empty.</summary>
    public List<string?> selectedPowers = [null, null, null];
    public List<Power> powers = [];
}

/// <summary>How many of one power the player has.</summary>
public sealed class Power
{
    public string? powerKey;
    public int count;
}

public sealed class StagesProgressData
{
    public Dictionary<string, StageProgress> stages = [];
}

/// <summary>Content that was restored with single-use codes.</summary>
public sealed class ContentConsumer
{
    public string uniqueId = Guid.NewGuid().ToString();
    public List<Content> consumedContents = [];

    public Content? GetContent(string token) => consumedContents.Find(content => content.token == token);

    /// <summary>Each content is stored only once.</summary>
    public void Consume(Content content)
    {
        if (content.token != null && GetContent(content.token) == null) consumedContents.Add(content);
    }
}

public sealed class Content
{
    public string? token;
}
