using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Workshop.Meeting;

/// <summary>Everything that a player could meet, with the same kinds and names that the ears of a <see cref="Developer.Sightings"/> note.</summary>
internal static class Inventory
{
    private static readonly Type[] wordKinds = [typeof(Trigger), typeof(TriggerCondition), typeof(TriggerAction)];

    public static IEnumerable<(string Kind, string Name)> Of(string content, SettingValues settings) =>
    [
        .. Templates(content).Select(static name => ("template", name)),
        .. Clips().Select(static name => ("clip", name)),
        .. SoundNames.All(content).Select(static name => ("sound", name)),
        .. Cards(content).Select(static name => ("card", name)),
        .. Words().Select(static name => ("word", name)),
        .. settings.Paths.Select(static path => ("setting", path)),
        .. Components().Select(static type => ("component", type.Name)),
    ];

    private static IEnumerable<string> Templates(string content)
    {
        var folder = Path.Combine(content, "templates");
        return Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/')).Order(StringComparer.Ordinal);
    }

    /// <summary>Those with a single picture are left out, because most of these pictures are shown without being played.</summary>
    private static IEnumerable<string> Clips() => PictureSources.All.SelectMany(static source => source.Clips())
        .Where(static clip => clip.Frames.Distinct().Count() > 1).Select(static clip => clip.Name).Distinct();

    private static IEnumerable<string> Cards(string content)
    {
        const string file = "settings/SecondaryNotificationSettings.json";
        return ContentReader.Read(file, File.ReadAllBytes(Path.Combine(content, file)), static _ => { })?.Members.Select(static card => card.Key) ?? [];
    }

    private static IEnumerable<string> Words() => GameCode.Types
        .Where(static type => !type.IsAbstract && Array.Exists(wordKinds, type.IsSubclassOf)).Select(static type => type.Name).Order(StringComparer.Ordinal);

    /// <summary>Those of the game, without the words of stories. The toolbox has those that it doesn't use.</summary>
    public static IEnumerable<Type> Components() => GameCode.Types
        .Where(static type => type is { IsAbstract: false, IsGenericTypeDefinition: false } && type.IsSubclassOf(typeof(Component)))
        .Where(static type => !Array.Exists(wordKinds, type.IsSubclassOf)).OrderBy(static type => type.Name, StringComparer.Ordinal);
}
