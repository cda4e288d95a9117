using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds powers that would do nothing: those without logic, with an object that can't fall,
/// or with a clip that never says when to strike.
/// </summary>
internal sealed class PowerCheck : IFileCheck
{
    private const int LeastPodEffects = 5;

    private static readonly string[] folders = ["orbit", "powers", "meteorites", "heroes"];

    private readonly Dictionary<string, int> events = PictureSources.All.SelectMany(static source => source.Clips())
        .GroupBy(static clip => clip.Name).ToDictionary(static clips => clips.Key, static clips => clips.First().Events.Count);

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        var check = new PowerCheck();
        return
        [
            .. check.Run(Assets.Load<InappConfigurationDataAsset>("", "InappsConfigurationData")!),
            .. folders.SelectMany(folder => TemplateFolder.Load(content.Folder, folder).SelectMany(template => check.Run(template, folder)))
        ];
    }

    public IEnumerable<ContentProblem> Run(InappConfigurationDataAsset powers) => powers.inappConfigurations
        .Where(static power => !EngineObjects.Exists(power.powerTemplate.Get<PowerLogicScript>()))
        .Select(static power => new ContentProblem("data/InappsConfigurationData.json", 0, power.inappConfigurationKey, "powerTemplate",
            $"{power.powerTemplate.Name} has no {nameof(PowerLogicScript)}, so nothing would happen"));

    public IEnumerable<ContentProblem> Run(Template template, string folder = "powers")
    {
        if (template.Get<OrbitalObjectsLauncherController>() is { } launcher)
            foreach (var fake in launcher.fakeObjecstTemplate)
                if (fake.Root.Child(launcher.optionalBaseObjectName) == null)
                    yield return Problem("fakeObjecstTemplate", $"{fake.Name} can't fall: it has no child \"{launcher.optionalBaseObjectName}\"");
        if (template.Get<SquadsDropshipScript>() is { } pod)
        {
            if (pod.explosionConfiguration.Count < LeastPodEffects) yield return Problem("explosionConfiguration", $"a pod needs {LeastPodEffects} effects");
            if (pod.Duration < pod.explodeTime) yield return Problem("duration", "it would be gone before it bursts");
        }
        foreach (var (field, clip) in Awaited(template))
            if (events.GetValueOrDefault(clip) != 1) yield return Problem(field, $"the clip {clip} needs one event: with it the deed is done");

        ContentProblem Problem(string field, string message) => new($"templates/{folder}", 0, template.Name, field, message);
    }

    private static IEnumerable<(string Field, string Clip)> Awaited(Template template)
    {
        if (template.Get<PowerProximityBollardActionBehaviour>() is { } bollard)
            yield return (nameof(bollard.attackAnimationName), bollard.attackAnimationName);
        if (template.Get<PowerReplicantMinesUnitDuplicateActionBehaviour>() is { } mine)
            yield return (nameof(mine.duplicateAnimationClip), mine.duplicateAnimationClip);
        if (template.Get<GranadeLauncherActionBehaviour>() is { } launcher)
            yield return (nameof(launcher.launchAnimationName), launcher.launchAnimationName);
    }
}
