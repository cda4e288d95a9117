using System.Globalization;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>The health of the selected tower, or of each member of the selected squad.</summary>
internal sealed class SelectedUnitDebugHealthTextScript : Component
{
    public Label text = null!;

    protected override void OnPhysicsStep()
    {
        var touch = UniqueGameObjects.GetGameBackgroundTouch();
        text.Text = touch == null ? "" : Describe(touch.Selected);
    }

    internal static string Describe(SceneObject? selected)
    {
        if (selected == null) return "";
        if (selected.Get<TowerScript>() != null && selected.GetHealthComponent() is { } tower)
            return string.Create(CultureInfo.InvariantCulture, $"(Tower) {tower.currentHealth:0.#} / {tower.initHealth:0.#}");
        var squad = selected.Get<SquadBehaviour>();
        if (squad == null) return "";
        var members = squad.GetSquadSlots().Where(static slot => slot.unit != null);
        var healths = members.Select(static slot => slot.unit!.GetHealthComponent()!.currentHealth).ToList();
        return string.Create(CultureInfo.InvariantCulture, $"(Squad) {string.Concat(healths.Select(Write))} = {healths.Sum():0.#}");
    }

    private static string Write(float health) => string.Create(CultureInfo.InvariantCulture, $"{health:0.#}  ");
}
