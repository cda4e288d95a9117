using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds upgrades that can't be bought, placed or returned as they should be, or that change something that doesn't exist, and offers for
/// things that don't exist.
/// </summary>
internal sealed class PriceCheck(string content, SettingsCheck settings) : IFileCheck
{
    private const string UpgradesFile = "settings/UpgradesDefinitions.json", OffersFile = "settings/GameConfiguration.json";
    private const string HeroesFile = "settings/HeroesProgressionSettings.json", PowersFile = "data/InappsConfigurationData.json";
    private const string HeroOffer = "offer_"; // followed by the hero's key
    private const int LastColumn = 9; // the names of the lines between upgrades only have room for one digit
    private const int LastRow = 6; // the tree has no more rows

    private readonly List<ContentProblem> problems = [];
    private readonly Dictionary<(double Column, double Row), string> cells = [];

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => new PriceCheck(content.Folder, content.Settings).Run();

    public List<ContentProblem> Run()
    {
        if (Read(UpgradesFile) is { } upgrades)
        {
            var increment = (float)(upgrades["general"]?["costIncrement"]?.Number ?? 1);
            var all = upgrades["upgrade_definitions"]?.Members ?? [];
            foreach (var (key, upgrade) in all) CheckUpgrade(key, upgrade, increment, name => all.Exists(other => other.Key == name));
        }
        if (Read(OffersFile) is { } offers) CheckOffers(offers);
        return problems;
    }

    private void CheckUpgrade(string key, ContentNode upgrade, float increment, Func<string, bool> exists)
    {
        var prices = upgrade["costMultiplier"]?.Items ?? [];
        if (prices.Count == 0) Report(upgrade, key, "costMultiplier", "it has no prices");
        foreach (var other in upgrade["dependencies"]?.Items ?? [])
            if (!exists(other.Text)) Report(other, key, "dependencies", $"there is no upgrade \"{other.Text}\"");
        if (upgrade["treePosition"]?.Items is [var column, var row]) CheckPlace(key, column, row);
        if (upgrade["settingsOverrides"] is { } overrides) CheckOverrides(key, overrides, "");

        var baseCost = (float)(upgrade["baseCost"]?.Number ?? 0);
        float paid = 0, back = 0;
        for (var level = 0; level < prices.Count; level++)
        {
            paid += MathF.Ceiling((float)prices[level].Number * baseCost);
            back += 10 * MathF.Ceiling(MathF.Pow(increment, level) * baseCost / 10);
            if (back <= paid) continue;
            Report(upgrade, key, "baseCost", $"a reset gives {back} back for the {paid} that {level + 1} levels cost");
            break;
        }
    }

    private void CheckOverrides(string key, ContentNode block, string path)
    {
        foreach (var (name, value) in block.Members)
        {
            if (value.Kind != NodeKind.Record) continue; // many values are only there once they have been bought
            var setting = path + name;
            if (settings.Has(setting)) CheckOverrides(key, value, $"{setting}.");
            else Report(value, key, setting, "the settings have no such block to override");
        }
    }

    private void CheckPlace(string key, ContentNode column, ContentNode row)
    {
        if (column.Number is < 0 or > LastColumn) Report(column, key, "treePosition", $"there is no column {column.Number}, they end with {LastColumn}");
        if (row.Number is < 0 or > LastRow) Report(row, key, "treePosition", $"there is no row {row.Number}, they end with {LastRow}");
        if (!cells.TryAdd((column.Number, row.Number), key)) Report(column, key, "treePosition", $"{cells[(column.Number, row.Number)]} stands there already");
    }

    private void CheckOffers(ContentNode offers)
    {
        var heroes = Read(HeroesFile)?.Members.Select(static hero => hero.Key).ToHashSet();
        var powers = Read(PowersFile)?["inappConfigurations"]?.Items.Select(static power => power.TextOf("inappConfigurationKey")).ToHashSet();
        foreach (var (category, list) in offers.Members)
            foreach (var offer in list.Items)
            {
                problems.AddRange(RecordCheck.Run(offer, typeof(OfferImpl), offer.TextOf("identifier") ?? category));
                var name = offer.TextOf("identifier") ?? "";
                var isAskedFor = category switch
                {
                    "heroOffers" => heroes?.Any(hero => name == HeroOffer + hero),
                    "powerOffers" => powers?.Contains(name),
                    _ => null,
                };
                if (isAskedFor == false) Report(offer, category, "identifier", $"nobody asks for an offer \"{name}\"");
                foreach (var reward in offer["rewards"]?.Items ?? [])
                {
                    var what = reward.TextOf("identifier") ?? "";
                    var known = reward.TextOf("rewardType") switch { "Hero" => heroes?.Contains(what), "Power" => powers?.Contains(what), _ => true };
                    if (known == false) Report(reward, category, offer.TextOf("identifier") ?? "?", $"nobody knows \"{what}\"");
                }
            }
    }

    private ContentNode? Read(string file) => FileCheck.Read(content, file);

    private void Report(ContentNode at, string place, string field, string message) => problems.Add(at.Problem(place, field, message));
}
