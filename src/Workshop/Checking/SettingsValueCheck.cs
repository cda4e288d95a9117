using System.Reflection;
using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds settings that nothing reads, values of a type that nothing asks for, and negative numbers. A key that isn't used yet is
/// named in a remark of its file, "unread: fortifyCost, ranks"; or with its block, if others with that name are read: "unread:
/// fellwright_laboratory.energy".
/// </summary>
internal sealed partial class SettingsValueCheck(string content) : IFileCheck
{
    private const string Folder = "settings", Extends = "extends", PercentageSuffix = "_Percentage";

    /// <summary>Everything that templates and scenes refer to by name.</summary>
    private readonly HashSet<string> called = [];

    /// <summary>The keys in the tables, except those marked as unread. The other documents change these values for each level.</summary>
    private readonly HashSet<string> keys = [];

    /// <summary>Those of them that are inside a block of an entry.</summary>
    private readonly HashSet<string> inside = [];

    private readonly SettingsAskers askers = new(content);
    private readonly List<ContentProblem> problems = [];
    private bool isTable;
    private HashSet<string> unread = [];

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => new SettingsValueCheck(content.Folder).Run();

    public List<ContentProblem> Run()
    {
        if (!Directory.Exists(Path.Combine(content, Folder))) return problems;
        var waiting = new HashSet<string>();
        foreach (var path in Directory.EnumerateFiles(content, "*.json", SearchOption.AllDirectories))
        {
            var isOfSettings = Path.GetFileName(Path.GetDirectoryName(path)) == Folder;
            if (isOfSettings ? !SettingsCheck.IsTable(path) : IsStory(path)) continue;
            var text = File.ReadAllText(path);
            (isOfSettings ? keys : called).UnionWith(Words().Matches(text).SelectMany(static match => match.Groups[1].Value.Split('.')));
            if (isOfSettings) waiting.UnionWith(UnreadIn(text));
        }
        keys.ExceptWith(waiting);
        var documents = Directory.EnumerateFiles(Path.Combine(content, Folder), "*.json").Order(StringComparer.Ordinal)
            .ToDictionary(static path => path, path => ContentReader.Read($"{Folder}/{Path.GetFileName(path)}", File.ReadAllBytes(path), static _ => { }));
        foreach (var (path, document) in documents)
            if (SettingsCheck.IsTable(path)) NoteKeys(document, depth: 0);
        foreach (var (path, document) in documents)
            if (document != null) Check(path, document);
        return problems;
    }

    /// <summary>A story sets numbers, but that doesn't mean that anything reads them.</summary>
    private bool IsStory(string path) => Path.GetRelativePath(content, path).StartsWith("stories", StringComparison.Ordinal);

    private void NoteKeys(ContentNode? block, int depth)
    {
        foreach (var (key, value) in block?.Members ?? [])
        {
            if (depth > 1) inside.Add(key);
            NoteKeys(value, depth + 1);
        }
    }

    private void Check(string path, ContentNode document)
    {
        isTable = SettingsCheck.IsTable(path);
        unread = UnreadIn(File.ReadAllText(path)).ToHashSet();
        foreach (var key in unread)
        {
            var isWrong = key.Split('.') is [var block, var inner] ? document[block] == null && BlockKeys.Game.Reads(block, inner) : IsRead(key);
            if (isWrong) Report(document, "", key, "a remark calls this unread, but something reads it");
        }
        foreach (var (entry, block) in document.Members) CheckBlock(entry, block);
    }

    private void CheckBlock(string place, ContentNode block)
    {
        if (block.Members is [("a", _), ("b", _)]) return; // an interval
        foreach (var (key, value) in block.Members)
        {
            if (key == Extends || unread.Contains($"{place[(place.LastIndexOf('.') + 1)..]}.{key}")) continue;
            if (FindMistake(place, key, value) is { } mistake) Report(value, place, key, mistake);
            CheckValue(place, key, value);
            CheckBlock($"{place}.{key}", value);
        }
        foreach (var item in block.Items) CheckBlock(place, item);
    }

    private string? FindMistake(string place, string key, ContentNode value)
    {
        if (unread.Contains(key)) return null;
        // The blocks of documents are named after things: upgrades, stages, heroes.
        if (!isTable && (value.Kind == NodeKind.Record || int.TryParse(key, out _))) return null;
        if (!IsRead(key)) return "nothing reads this";
        return isTable && value.Kind != NodeKind.Record && !IsReadIn(place, key) ? "this is read elsewhere, but not here" : null;
    }

    private void CheckValue(string place, string key, ContentNode value)
    {
        var getters = SettingsReaders.Game.GettersOf(key, asker => askers.Asks(asker, place, key));
        var isPlain = value.Kind is NodeKind.Number or NodeKind.Flag || value.Items.Exists(static item => item.Kind is NodeKind.Number or NodeKind.Flag);
        if ((isTable || isPlain) && getters.Count > 0 && !getters.Any(getter => Fits(value, getter)))
            Report(value, place, key, $"{string.Join(" or ", getters.Select(Describe).Distinct())} belongs here, not {value}");
        foreach (var number in value.Items.Prepend(value))
            if (number.Kind == NodeKind.Number && number.Number < 0 && !MayBeNegative(key, number.Number)) Report(number, place, key, $"{number} is below 0");
    }

    /// <summary>The code adds the numbers of some keys, such as "special3".</summary>
    private bool IsRead(string key) => SettingsReaders.Game.Names(key) || SettingsReaders.Game.Names(key.TrimEnd([.. "0123456789"])) || called.Contains(key)
        || !isTable && (keys.Contains(key) || key.EndsWith(PercentageSuffix, StringComparison.Ordinal) && keys.Contains(key[..^PercentageSuffix.Length]));

    private bool IsReadIn(string place, string key) => place.Split('.')[1..] is { Length: > 0 } blocks
        ? Array.Exists(blocks, unread.Contains) || askers.MayAsk(blocks.Length > 1 ? blocks[^2] : "", blocks[^1], key)
        : !inside.Contains(key) || askers.MayAskEntry(place, key);

    /// <summary>A duration of -1 means forever, and armor is reduced by adding a negative number.</summary>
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
            "Enum" => IsOneOf(getter, value.Text),
            "Interval" => value.Members.Count == 2 && value["a"] != null && value["b"] != null,
            _ => value.Kind == NodeKind.Record,
        };
    }

    /// <summary>Why a story can't set a value with that name to this; null if it can.</summary>
    public static string? FindMistake(string key, StageNumber number)
    {
        var getters = SettingsReaders.Game.GettersOf(key);
        return getters.Count == 0 || getters.Any(getter => KindOf(getter) switch
        {
            "String" => number.word != null,
            "Enum" => number.word != null && IsOneOf(getter, number.word),
            "Interval" => number.upTo != null,
            _ => number.word == null && number.upTo == null,
        }) ? null : $"{string.Join(" or ", getters.Select(Describe).Distinct())} belongs here, not {number.word ?? $"{number.value}"}";
    }

    private static bool IsOneOf(MethodBase getter, string word) =>
        word.Length > 0 && char.IsLetter(word[0]) && Enum.TryParse(getter.GetGenericArguments()[0], word, out _);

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

    /// <summary>For GetIntFromArray, "Int".</summary>
    private static string KindOf(MethodBase getter) => getter.Name["Get".Length..].Replace("FromArray", "").Replace("Array", "");

    private void Report(ContentNode at, string place, string key, string message) => problems.Add(at.Problem(place, key, message));

    private static IEnumerable<string> UnreadIn(string text) => Unread().Matches(text).SelectMany(static match => match.Groups[1].Value.Split(", "));

    [GeneratedRegex("\"([\\w.]+)\"")]
    private static partial Regex Words();

    [GeneratedRegex(@"//.*\bunread: ([\w.]+(?:, [\w.]+)*)")]
    private static partial Regex Unread();
}
