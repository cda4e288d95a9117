using Quellmarch.Command;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds HUD panels that would stop working while they are hidden, and buttons that don't say what they do.</summary>
internal sealed class HudCheck : IFileCheck
{
    private const string Folder = "hud";

    /// <summary>Their buttons are over the battle and have no room for words.</summary>
    private static readonly string[] withSigns = ["GameCanvas", "SecondaryNotification"];

    public static IEnumerable<ContentProblem> Run(CheckedContent content)
    {
        var templates = TemplateFolder.Load(content.Folder, Folder);
        return templates.SelectMany(Run).Concat(templates.Where(static template => withSigns.Contains(template.Name)).SelectMany(FindSilentButtons));
    }

    public static IEnumerable<ContentProblem> Run(Template template)
    {
        var components = new List<Component>();
        template.Root.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components)
            if (component is HudAnimationScript { model: var model } && model != null && model.Get<CanvasGroup>() == null)
                yield return new($"templates/{Folder}/{template.Name}.json", 0, component.Object.Path, "model",
                    "cooldowns in it need a CanvasGroup there, or they stop while the HUD is hidden");
    }

    public static IEnumerable<ContentProblem> FindSilentButtons(Template template)
    {
        var buttons = new List<Button>();
        template.Root.GetAllInChildren(buttons, includeInactive: true);
        foreach (var button in buttons)
        {
            if (button.Get<BannerLinkScript>() != null) continue; // its own text says where it leads
            var sign = button.GetInParents<HotkeyViewElementScript>(includeInactive: true); // a part of a button is explained by the whole button
            if (sign == null || sign.descriptionKey.Length == 0 && !IsNamedInBattle(sign))
                yield return new($"templates/{Folder}/{template.Name}.json", 0, button.Object.Path, "descriptionKey",
                    "whoever rests on this button wants to know what it does: it needs a HotkeyViewElementScript with texts");
        }
    }

    /// <summary>The name depends on the player.</summary>
    private static bool IsNamedInBattle(HotkeyViewElementScript sign) => sign.Get<HeroPortraitUIPowerScript>() != null || sign.Get<PowerViewScript>() != null;
}
