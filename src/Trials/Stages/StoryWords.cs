using System.IO;
using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>The list of all words for stories, at the end of docs/stories.md. What it says about a word is the summary of its class.</summary>
public static partial class StoryWords
{
    private const string Title = "## All words";
    private const string Introduction = """
        `./play --words docs/stories.md` writes this list; nothing in it is written by hand. The first field is the value next to the word:
        `{ "Capturing": 60, "controlPoint": "Yard" }`. With "entries", it is a list of other words.
        """;

    private static string Root => Path.GetDirectoryName(GameFolders.Content)!;

    /// <summary>Replaces the list, which has to be the last section of the page.</summary>
    public static void Write(string file) => File.WriteAllText(file, Renew(File.ReadAllText(file)));

    public static string Renew(string page)
    {
        var summaries = ReadSummaries();
        return page[..page.IndexOf(Title, StringComparison.Ordinal)] + $"{Title}\n{Introduction.ReplaceLineEndings("\n")}\n"
            + List("on", typeof(Trigger), "") + List("if", typeof(TriggerCondition), "Condition") + List("do", typeof(TriggerAction), "Action");

        string List(string place, Type kind, string ending) => $"\n| `{place}` | fields | |\n|---|---|---|\n"
            + string.Concat(Rows(kind, ending, summaries));
    }

    private static IEnumerable<string> Rows(Type kind, string ending, Dictionary<string, string> summaries) =>
        from type in typeof(Trigger).Assembly.GetTypes()
        where kind.IsAssignableFrom(type) && !type.IsAbstract
        let word = WordOf(type.Name, ending)
        orderby word
        let fields = ContentTypes.Keys(type).Select(static key => $"`{key}`")
        let all = type.IsDefined(typeof(TakesEntriesAttribute), inherit: false) ? fields.Prepend("entries") : fields
        select $"| `{word}` | {string.Join(", ", all)} | {summaries.GetValueOrDefault(type.Name)} |\n";

    /// <summary>The class without "Trigger" at the front, and without the name of its kind at the end.</summary>
    private static string WordOf(string type, string ending)
    {
        if (ending == "") return type.EndsWith("Trigger") ? type[..^"Trigger".Length] : type;
        if (type.StartsWith("Trigger")) type = type["Trigger".Length..];
        return type.EndsWith(ending) ? type[..^ending.Length] : type;
    }

    private static Dictionary<string, string> ReadSummaries()
    {
        var summaries = new Dictionary<string, string>();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Root, "src", "Game", "Play"), "*.cs", SearchOption.AllDirectories))
            foreach (Match found in SummaryOfClass().Matches(File.ReadAllText(file)))
                summaries[found.Groups["type"].Value] = Plain(found.Groups["text"].Value);
        return summaries;
    }

    private static string Plain(string summary) => Spaces().Replace(Tags().Replace(summary, "`${name}${code}`"), " ").Trim();

    [GeneratedRegex("""/// <summary>(?<text>(?:(?!</summary>)[\s\S])*)</summary>\n(?:\[.*\n)*(?:public|internal) (?:sealed |partial )*class (?<type>\w+)""")]
    private static partial Regex SummaryOfClass();

    [GeneratedRegex("""<see cref="(?:\w+\.)*(?<name>\w+)"/>|<c>(?<code>.*?)</c>""")]
    private static partial Regex Tags();

    [GeneratedRegex("""\s*\n///\s*|\s+""")]
    private static partial Regex Spaces();
}
