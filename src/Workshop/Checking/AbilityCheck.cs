using System.Reflection;
using System.Reflection.Emit;
using Quellmarch.Engine.Content;
using Quellmarch.Units;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds abilities that never take effect, because none of their clips has the event for it, or that never end, because a clip repeats
/// forever; also actions without a priority, with which a unit would do nothing at all.
/// </summary>
internal sealed class AbilityCheck : IComponentCheck
{
    private const string Effect = "TakeEffect";

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        var known = content.Clips.ToDictionary(static clip => clip.Name);
        rules.Add<AbilityAnimationDelegate>((shown, review) =>
        {
            if (shown.Clips is not { } asset) return;
            var played = Find(asset.ClipNames);
            var marks = played.SelectMany(static clip => clip.Events).Select(static mark => mark.Text).Distinct().ToList();
            if (asset.animationEvents.Length > 0 && played.Count > 0 && !marks.Exists(asset.animationEvents.Contains))
                review.Report($"none of its clips has the event {Quote(asset.animationEvents, "or")}; they have {Quote(marks, "and")}", "abilityDataAsset");
            foreach (var clip in Find(asset.AwaitedClipNames).Where(static clip => clip.Wrap != ClipWrap.Once))
                review.Report($"the clip {clip.Name} never ends, and the code waits for its end", "abilityDataAsset");
        });
        rules.Add<ActionBehaviour>(static (action, review) =>
        {
            try { action.GetPriority(); }
            catch (KeyNotFoundException missing) { review.Report(missing.Message); }
        });
        rules.Add<PhasedAbility>(static (ability, review) =>
        {
            if (ability.abilityAnimation is AbilityAnimationDelegate { Clips.animationEvents: [] } && HasEffect(ability.GetType()))
                review.Report("it never takes effect: its clips are shown without animationEvents", "abilityAnimation");
        });

        List<Clip> Find(IEnumerable<string> names) => [.. names.Where(known.ContainsKey).Select(name => known[name])];
    }

    /// <summary>Some abilities only last for a while, and their effect method is empty.</summary>
    private static bool HasEffect(Type ability) => CompiledCode.Of(ability.GetMethod(Effect, BindingFlags.Instance | BindingFlags.NonPublic)!)
        .Any(static step => step.Operation != OpCodes.Nop && step.Operation != OpCodes.Ret);

    private static string Quote(IReadOnlyCollection<string> words, string last) =>
        words.Count == 0 ? "none" : string.Join($" {last} ", words.Select(static word => $"\"{word}\""));
}
