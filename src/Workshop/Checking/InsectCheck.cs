using Quellmarch.Enemies;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds insects whose lists don't match what they do.</summary>
internal sealed class InsectCheck : IComponentCheck
{
    private const int Rocks = 4, CurvePoints = 4;

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<FellwrightFellswarmRangeAttackBehaviour>((attack, review) =>
        {
            var mouths = content.Clips.FirstOrDefault(clip => clip.Name == attack.attackClipName)?.Events.Count(static e => e.Text == "fire");
            if (mouths is { } count && count != attack.offsets.Count)
                review.Report($"the clip \"{attack.attackClipName}\" has {count} mouths that fire, but there are {attack.offsets.Count} offsets", "offsets");
        });
        rules.Add<FellwrightMindbaneRangeAttackBehaviourWithReload>(static (attack, review) =>
        {
            if (attack.rockPositions.Count < Rocks) review.Report($"needs {Rocks} places for its rocks", "rockPositions");
        });
        rules.Add<DrifterSpawnerScript>(static (spawner, review) =>
        {
            if (spawner.points.Count != CurvePoints) review.Report($"needs exactly {CurvePoints} points", "points");
        });
    }
}
