using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Workshop.Sounds;

namespace Quellmarch.Workshop.Checking;

/// <summary>Lets the content check find sounds that nothing makes or declares.</summary>
internal static class SoundNames
{
    public static void Register(string content)
    {
        var templates = new Lazy<List<Template>>(() => TemplateFolder.Load(content, "sounds"));
        var recordings = SoundPackMaker.Recordings.ToHashSet();
        var groups = new Lazy<HashSet<string>>(() => Groups(templates.Value).ToHashSet());
        var buses = new Lazy<HashSet<string>>(() => All<SoundGroupController>(templates.Value)
            .SelectMany(component => component.buses).Select(bus => bus.name).ToHashSet());
        ContentNames.Check("recording", name => recordings.Contains(name.EndsWith('*') ? name[..^1] + "1" : name));
        ContentNames.Check("sound", name => name.Length == 0 || groups.Value.Contains(name));
        ContentNames.Check("voice", name => name.Length == 0 || TauntsDelegateImpl.SquadAnswers.All(answer => groups.Value.Contains(name + answer)));
        ContentNames.Check("heroVoice", name => name.Length == 0 || TauntsDelegateImpl.HeroAnswers.All(answer => groups.Value.Contains(name + answer)
            || groups.Value.Contains($"Army{name}Happy{answer}") && groups.Value.Contains($"Army{name}Sad{answer}"))); // depending on mood
        var songs = new Lazy<HashSet<string>>(() => Songs(templates.Value).ToHashSet());
        ContentNames.Check("song", name => name.Length == 0 || songs.Value.Contains(name));
        ContentNames.Check("bus", name => buses.Value.Contains(name));
    }

    /// <summary>The names of all sounds and songs.</summary>
    public static IEnumerable<string> All(string content)
    {
        var templates = TemplateFolder.Load(content, "sounds");
        return Groups(templates).Concat(Songs(templates)).Distinct();
    }

    private static IEnumerable<string> Groups(List<Template> templates) =>
        All<SoundGroups>(templates).SelectMany(static component => component.groups).Select(static group => group.name);

    private static IEnumerable<string> Songs(List<Template> templates) => All<PlaylistController>(templates)
        .SelectMany(static component => component.playlists).SelectMany(static playlist => playlist.songs).Select(static song => song.name);

    private static List<T> All<T>(List<Template> templates) where T : class
    {
        var all = new List<T>();
        foreach (var template in templates) template.Root.GetAll(all);
        return all;
    }
}
