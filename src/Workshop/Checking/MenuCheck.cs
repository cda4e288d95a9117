using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds ring menu buttons that overlap or have no place, and actions whose pictures don't exist.</summary>
internal sealed class MenuCheck : IFileCheck
{
    private const string Folder = "hud";

    public static IEnumerable<ContentProblem> Run(CheckedContent content) =>
        TemplateFolder.Load(content.Folder, Folder).SelectMany(template => Run(template, content.SpriteNames.Contains));

    public static IEnumerable<ContentProblem> Run(Template template, Func<string, bool> hasSprite)
    {
        var menus = new List<QuickMenuManagerBehaviour>();
        template.Root.GetAllInChildren(menus, includeInactive: true);
        foreach (var menu in menus)
        {
            var taken = new HashSet<int>();
            foreach (var action in menu.actions)
            {
                var (place, name) = (action.GetButtonPosition(), action.GetType().Name);
                if (place < 0 || place >= QuickMenuPlaces.Count) yield return Problem("buttonPosition", $"{name}: there is no place {place}, they end with {QuickMenuPlaces.Count - 1}");
                else if (!taken.Add(place)) yield return Problem("buttonPosition", $"{name}: place {place} has a button already");
                foreach (var sprite in SpritesOf(action))
                    if (!hasSprite(sprite)) yield return Problem("actions", $"{name}: there is no sprite \"{sprite}\"");
            }

            ContentProblem Problem(string field, string message) => new($"templates/{Folder}/{template.Name}.json", 0, menu.Object.Path, field, message);
        }
    }

    private static string[] SpritesOf(QuickMenuActionBehaviour action) =>
    [
        action.GetBackgroundSprite(), action.GetLockedSprite(), action.GetConfirmationSprite(),
        action.GetCostBackgroundLockedSprite(), action.GetCostBackgroundEnabledSprite(), action.GetCostBackgroundDisabledSprite(),
    ];
}
