using System.Reflection;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds panels of the HUD that would stand still while they are hidden, and animators without a state that the code plays.</summary>
internal static class HudCheck
{
    private const string Folder = "hud";

    public static IEnumerable<ContentProblem> Run(string content) => TemplateFolder.Load(content, Folder).SelectMany(Run);

    public static IEnumerable<ContentProblem> Run(Template template)
    {
        var components = new List<Component>();
        template.Root.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components)
        {
            if (component is HudAnimationScript { model: var model } && model != null && model.Get<CanvasGroup>() == null)
                yield return Problem(component, "model", "cooldowns in it need a CanvasGroup there, or they stop while the HUD is hidden");
            foreach (var field in component.GetType().GetFields())
                foreach (var state in FindMissing(field, component))
                    yield return Problem(component, field.Name, $"the animator has no state \"{state}\"");
        }

        ContentProblem Problem(Component component, string field, string message) =>
            new($"templates/{Folder}/{template.Name}.json", 0, component.Object.Path, field, message);
    }

    private static IEnumerable<string> FindMissing(FieldInfo field, Component owner)
    {
        if (field.GetCustomAttribute<PlaysAttribute>() is not { } plays) return [];
        List<StateAnimator> animators = field.GetValue(owner) switch { StateAnimator one => [one], List<StateAnimator> several => several, _ => [] };
        return animators.SelectMany(animator => plays.States.Where(state => !animator.Has(state)));
    }
}
