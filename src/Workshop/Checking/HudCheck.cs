using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds panels of the HUD that would stand still while they are hidden.</summary>
internal static class HudCheck
{
    private const string Folder = "hud";

    public static IEnumerable<ContentProblem> Run(string content) => TemplateFolder.Load(content, Folder).SelectMany(Run);

    public static IEnumerable<ContentProblem> Run(Template template)
    {
        var components = new List<Component>();
        template.Root.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components)
            if (component is HudAnimationScript { model: var model } && model != null && model.Get<CanvasGroup>() == null)
                yield return new($"templates/{Folder}/{template.Name}.json", 0, component.Object.Path, "model",
                    "cooldowns in it need a CanvasGroup there, or they stop while the HUD is hidden");
    }
}
