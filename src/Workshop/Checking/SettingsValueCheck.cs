using System.Reflection;
using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds keys of the settings that nothing reads, values of a kind that nobody asks for, and numbers below 0. A key that waits
/// for its reader is named in a remark of its file, "unread: fortifyCost, ranks"; with its place if others of that name are read:
/// "unread: fellwright_laboratory.energy".
/// </summary>
internal sealed partial class SettingsValueCheck(string content)
{
    private const string Folder = "settings", Extends = "extends", PercentageSuffix = "_Percentage";

    /// <summary>What templates, scenes and stories call by its name.</summary>
    private readonly HashSet<string> called = [];

    /// <summary>What the tables have: the other documents change that for each level.</summary>
    private readonly HashSet<string> keys = [];

    private readonly List<ContentProblem> problems = [];
    private bool isTable;
    private HashSet<string> unread = [];

    public List<ContentProblem> Run()
    {
        if (!Directory.Exists(Path.Combine(content, Folder))) return problems;
        foreach (var path in Directory.EnumerateFiles(content, "*.json", SearchOption.AllDirectories))
        {
            var isOfSettings = Path.GetFileName(Path.GetDirectoryName(path)) == Folder;
            if (isOfSettings && !SettingsCheck.IsTable(path)) continue;
            var words = Words().Matches(File.ReadAllText(path)).SelectMany(static match => match.Groups[1].Value.Split('.'));
            (isOfSettings ? keys : called).UnionWith(words);
        }
        foreach (var path in Directory.EnumerateFiles(Path.Combine(content, Folder), "*.json").Order(StringComparer.Ordinal)) Check(path);
        return problems;
    }

    private void Check(string path)
    {
        if (ContentReader.Read($"{Folder}/{Path.GetFileName(path)}", File.ReadAllBytes(path), static _ => { }) is not { } document) return;
        isTable = SettingsCheck.IsTable(path);
        unread = Unread().Matches(File.ReadAllText(path)).SelectMany(static match => match.Groups[1].Value.Split(", ")).ToHashSet();
        foreach (var key in unread)
            if (IsRead(key)) Report(document, "", key, "a remark calls this unread, but something reads it");
        foreach (var (entry, block) in document.Members) CheckBlock(entry, block);
    }

    private void CheckBlock(string place, ContentNode block)
    {
        foreach (var (key, value) in block.Members)
        {
            if (key == Extends || unread.Contains($"{place}.{key}")) continue;
            // The blocks of documents are named after things: upgrades, stages, heroes.
            if (!IsRead(key) && !unread.Contains(key) && (isTable || value.Kind != NodeKind.Record && !int.TryParse(key, out _)))
                Report(value, place, key, "nothing reads this");
            CheckValue(place, key, value);
            CheckBlock($"{place}.{key}", value);
        }
        foreach (var item in block.Items) CheckBlock(place, item);
    }

    private void CheckValue(string place, string key, ContentNode value)
    {
        var getters = SettingsReaders.Game.GettersOf(key);
        var isPlain = value.Kind is NodeKind.Number or NodeKind.Flag || value.Items.Exists(static item => item.Kind is NodeKind.Number or NodeKind.Flag);
        if ((isTable || isPlain) && getters.Count > 0 && !getters.Any(getter => Fits(value, getter)))
            Report(value, place, key, $"{string.Join(" or ", getters.Select(Describe).Distinct())} belongs here, not {value}");
        foreach (var number in value.Items.Prepend(value))
            if (number.Kind == NodeKind.Number && number.Number < 0 && !MayBeNegative(key, number.Number)) Report(number, place, key, $"{number} is below 0");
    }

    private bool IsRead(string key) => SettingsReaders.Game.Names(key) || called.Contains(key)
        || !isTable && (keys.Contains(key) || key.EndsWith(PercentageSuffix, StringComparison.Ordinal) && keys.Contains(key[..^PercentageSuffix.Length]));

    /// <summary>A duration of -1 is for ever, and armour is taken away by adding it.</summary>
    private static bool MayBeNegative(string key, double number) => key == "duration" && number == -1 || key == "armorDebuff";

    private bool Fits(ContentNode value, MethodBase getter)
    {
        if (value.Kind == NodeKind.List && (!isTable || getter.Name.EndsWith("Array", StringComparison.Ordinal)))
            return value.Items.TrueForAll(item => Fits(item, getter));
        return KindOf(getter) switch
        {
            "Int" => value.Kind == NodeKind.Number && value.Number % 1 == 0,
            "Float" => value.Kind == NodeKind.Number,
            "Bool" => value.Kind == NodeKind.Flag,
            "String" => value.Kind == NodeKind.Text,
            "Enum" => value.Text.Length > 0 && char.IsLetter(value.Text[0]) && Enum.TryParse(getter.GetGenericArguments()[0], value.Text, out _),
            "Interval" => value.Members.Count == 2 && value["a"] != null && value["b"] != null,
            _ => value.Kind == NodeKind.Record,
        };
    }

    private static string Describe(MethodBase getter) => KindOf(getter) switch
    {
        "Int" => "a whole number",
        "Float" => "a number",
        "Bool" => "true or false",
        "String" => "a text",
        "Enum" => $"one of {string.Join(", ", Enum.GetNames(getter.GetGenericArguments()[0]))}",
        "Interval" => "{ \"a\": from, \"b\": to }",
        _ => "a block",
    };

    /// <summary>Of GetIntFromArray "Int".</summary>
    private static string KindOf(MethodBase getter) => getter.Name["Get".Length..].Replace("FromArray", "").Replace("Array", "");

    private void Report(ContentNode at, string place, string key, string message) => problems.Add(new ContentProblem(at.File, at.Line, place, key, message));

    [GeneratedRegex("\"([\\w.]+)\"")]
    private static partial Regex Words();

    [GeneratedRegex(@"//.*\bunread: ([\w.]+(?:, [\w.]+)*)")]
    private static partial Regex Unread();
}
