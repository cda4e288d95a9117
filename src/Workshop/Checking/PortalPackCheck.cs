using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds units that would leave a portal that nobody comes through.</summary>
internal sealed class PortalPackCheck : IComponentCheck
{
    private const string Field = "portalPacks";

    public static void AddTo(ContentRules rules, CheckedContent content) =>
        rules.Add<EnemyRaadTachyonEliteEnergyOutburst>((outburst, review) => Check(outburst, review, content.Settings, CheckedContent.HasUnit));

    private static void Check(EnemyRaadTachyonEliteEnergyOutburst outburst, ContentReview review, SettingsCheck settings, Func<string, bool> hasUnit)
    {
        var entry = outburst.Get<GameSettingsConfigurationScript>() is { } script ? script.configurationKey : "";
        var block = settings.Find($"{entry}.{Field}");
        if (block == null || !block.HasValue("packs"))
        {
            review.Report($"the settings \"{entry}\" have no packs for his portal", Field);
            return;
        }
        if (!block.HasValue("spawnDelay")) review.Report($"the settings \"{entry}\" don't say how soon one follows the other", Field);
        var packs = new string[block.GetItemsCount<string>("packs")];
        block.GetStringArray("packs", packs);
        if (packs.Length == 0) review.Report($"the settings \"{entry}\" have no packs for his portal", Field);
        foreach (var pack in packs)
        {
            var units = EnemyRaadTachyonEliteEnergyOutburst.ReadPack(pack);
            if (units.Length == 0) review.Report($"a pack of the settings \"{entry}\" is empty", Field);
            foreach (var unit in units)
                if (!hasUnit(unit)) review.Report($"there is no unit \"{unit}\", which the settings \"{entry}\" send", Field);
        }
    }
}
