using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds upgrade texts, in any language, that show a number that their level doesn't change.</summary>
internal sealed partial class UpgradeTextCheck : IFileCheck
{
    private const string Folder = "texts/Localization";

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        var folder = Path.Combine(content.Folder, Folder);
        if (!Directory.Exists(folder)) yield break;
        var numbers = UpgradeNumbers.Load();
        var upgrades = UpgradeDefinition.LoadUpgradesFromJson(UpgradeDefinition.File).ToDictionary(static upgrade => upgrade.name.ToUpperInvariant());
        foreach (var file in Directory.EnumerateFiles(folder, "strings-*.txt").Order(StringComparer.Ordinal))
        {
            var line = 0;
            foreach (var text in File.ReadLines(file))
            {
                line++;
                if (Description().Match(text) is not { Success: true } about || StringsFile.ReadLine(text) is not var (key, words)) continue;
                if (!upgrades.TryGetValue(about.Groups[1].Value, out var upgrade)) continue;
                var known = new Dictionary<string, string>();
                numbers.AddTo(known, upgrade.name, int.Parse(about.Groups[2].ValueSpan));
                foreach (Match asked in Placeholder().Matches(words))
                    if (!known.ContainsKey(asked.Groups[1].Value))
                        yield return new ContentProblem($"{Folder}/{Path.GetFileName(file)}", line, "", key, $"this level changes no \"{asked.Groups[1].Value}\"");
            }
        }
    }

    [GeneratedRegex("""^\s*"TOOLTIP_(UPGRADE_\w+)_DESCRIPTION_(\d)" """)]
    private static partial Regex Description();

    [GeneratedRegex(@"\{(\w*)")]
    private static partial Regex Placeholder();
}
