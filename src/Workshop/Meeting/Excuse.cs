using System.IO.Enumeration;

namespace Quellmarch.Workshop.Meeting;

/// <summary>
/// Why something may never come up. A line has its kind, its names with commas between them, in which * stands for any text, and the
/// reason: <c>card orders,tower_* for people who click</c>. A question mark after the kind says that it is a matter of chance.
/// </summary>
internal sealed record Excuse(string Kind, string Pattern, string Reason, bool IsChance)
{
    /// <summary>Whether it was ever the answer.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>Empty lines and those that begin with # are remarks.</summary>
    public static List<Excuse> ReadAll(TextReader lines)
    {
        var all = new List<Excuse>();
        while (lines.ReadLine() is { } line)
            if (line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) is [[not '#', ..] kind, var names, .. var reason])
                all.AddRange(names.Split(',').Select(name => new Excuse(kind.TrimEnd('?'), name, string.Concat(reason), kind.EndsWith('?'))));
        return all;
    }

    /// <summary>The first that covers this; null if there is none.</summary>
    public static Excuse? Find(List<Excuse> excuses, string kind, string name)
    {
        var found = excuses.Find(excuse => excuse.Kind == kind && FileSystemName.MatchesSimpleExpression(excuse.Pattern, name, ignoreCase: false));
        found?.IsUsed = true;
        return found;
    }

    public override string ToString() => $"{Kind} {Pattern}";
}
