using Quellmarch.Engine.Content;
using Quellmarch.Units;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds abilities that never take effect, because none of their clips has the mark for it, or never end, because one begins again for ever.</summary>
internal static class AbilityCheck
{
    public static void AddTo(ContentRules rules, IReadOnlyCollection<Clip> clips)
    {
        var known = clips.ToDictionary(static clip => clip.Name);
        rules.Add<AbilityAnimationDelegate>((shown, review) =>
        {
            if (shown.Clips is not { } asset) return;
            var played = Find(asset.ClipNames);
            var marks = played.SelectMany(static clip => clip.Events);
            if (asset.animationEvents.Length > 0 && played.Count > 0 && !marks.Any(mark => asset.animationEvents.Contains(mark.Text)))
                review.Report($"none of its clips has the event \"{string.Join("\" or \"", asset.animationEvents)}\"", "abilityDataAsset");
            foreach (var clip in Find(asset.AwaitedClipNames).Where(static clip => clip.Wrap != ClipWrap.Once))
                review.Report($"the clip {clip.Name} never ends, and the code waits for its end", "abilityDataAsset");
        });

        List<Clip> Find(IEnumerable<string> names) => [.. names.Where(known.ContainsKey).Select(name => known[name])];
    }
}
