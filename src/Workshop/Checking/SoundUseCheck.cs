using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds sounds that neither content nor code ever plays.</summary>
internal sealed partial class SoundUseCheck : IFileCheck
{
    private const string Folder = "templates/sounds";
    private const string VoiceBus = "radio"; // names of calls are put together

    private static readonly Lazy<HashSet<string>> wordsOfCode = new(static () => [.. Literals()]);

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        var words = Directory.EnumerateFiles(content.Folder, "*.json", SearchOption.AllDirectories)
            .Where(static file => !file.Replace('\\', '/').Contains(Folder, StringComparison.Ordinal))
            .SelectMany(static file => Words().Matches(File.ReadAllText(file)).Select(static word => word.Value)).ToHashSet();
        foreach (var template in TemplateFolder.Load(content.Folder, "sounds"))
        {
            var parts = new List<SoundGroups>();
            template.Root.GetAll(parts);
            foreach (var group in parts.SelectMany(static part => part.groups))
                if (group.bus != VoiceBus && !words.Contains(group.name) && !wordsOfCode.Value.Contains(group.name))
                    yield return new ContentProblem($"{Folder}/{Path.GetFileName(template.Name)}.json", 0, group.name, "groups", "nothing plays this sound");
        }
    }

    private static IEnumerable<string> Literals() =>
        from type in GameCode.Types
        from method in type.GetMembers(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly)
            .OfType<MethodBase>()
        from instruction in CompiledCode.Of(method)
        where instruction.Operation == OpCodes.Ldstr
        select method.Module.ResolveString(instruction.Token);

    [GeneratedRegex(@"\w+")]
    private static partial Regex Words();
}
