using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Command;

/// <summary>Makes a building half transparent while somebody selected is behind it.</summary>
[Order(20)] // after the selection
public sealed class BuildingsBeforeSelected : Component
{
    private const float LookSeconds = 0.1f;
    private const float Margin = 5; // so much farther one has to come out again, so that nothing flickers

    public CurrentSelectionViewControllerScript selection = null!;

    private readonly Accumulator look = new() { total = LookSeconds };
    private readonly List<TargetableBehaviour> all = [];
    private readonly List<Pane> panes = [];
    private World? world;
    private InputBlockerScript? input;

    protected override void OnCreate() => (world, input) = (UniqueGameObjects.GetWorld(), UniqueGameObjects.GetInputBlocker());

    protected override void OnLateFrame()
    {
        if (world != null && look.IsDue(Time.UnscaledDelta)) Look(world);
        for (var i = panes.Count - 1; i >= 0; i--)
            if (!panes[i].Fade()) panes.RemoveAt(i);
    }

    private void Look(World world)
    {
        foreach (var pane in panes) pane.IsNeeded = false;
        if (selection.SelectedUnits.Count == 0 || input != null && input.IsBlocked()) return; // in films, nobody gives orders
        all.Clear();
        world.CollectAllUnits(all);
        foreach (var building in all)
        {
            if (building.targetType != TargetType.Structure) continue;
            var pane = PaneOf(building);
            if (!HidesSomebody(building, pane == null ? 0 : Margin)) continue;
            if (pane == null) panes.Add(pane = new Pane(building));
            pane.IsNeeded = true;
        }
    }

    private Pane? PaneOf(TargetableBehaviour building)
    {
        foreach (var pane in panes)
            if (pane.Building == building) return pane;
        return null;
    }

    private bool HidesSomebody(TargetableBehaviour building, float margin)
    {
        var (middle, feet, picture) = (MiddleOf(building), building.GetPosition().Y, building.Get<BasicSpriteTouchBehaviour>());
        var box = Rect.Around(middle, 2 * building.bounds.Extents.ToVector2()).Grown(margin);
        var units = selection.SelectedUnits;
        for (var i = 0; i < units.Count; i++)
        {
            if (units[i] == null || units[i].Get<TargetableBehaviour>() is not { } body || body.GetPosition().Y <= feet) continue;
            var place = MiddleOf(body);
            if (box.Contains(place)) return true;
            var way = middle - place; // some buildings, such as eggs, are much higher than their box
            if (picture != null && picture.IsDrawnAt(place + way * Math.Min(1, margin / Math.Max(1, way.Length())))) return true;
        }
        return false;
    }

    private static Vector2 MiddleOf(TargetableBehaviour body) => body.GetPosition() + body.bounds.Center.ToVector2();

    /// <summary>A building that one sees through.</summary>
    private sealed class Pane
    {
        private const float FadeSeconds = 0.2f;
        private const float Clearest = 0.5f; // what is left of its picture

        private readonly Material glass = new("Glass");
        private readonly List<Sprite> parts = [];
        private float strength;

        public Pane(TargetableBehaviour building)
        {
            Building = building;
            building.Object.GetAllInChildren(parts, includeInactive: true);
        }

        public TargetableBehaviour Building { get; }
        public bool IsNeeded { get; set; }

        /// <summary>False once it looks like any other building again.</summary>
        public bool Fade()
        {
            strength = Math.Clamp(strength + (IsNeeded ? 1 : -1) * Time.Delta / FadeSeconds, 0, 1);
            glass.Color = Color.White.WithAlpha(1 - (1 - Clearest) * strength);
            var (from, to) = strength > 0 ? (null, glass) : (glass, (Material?)null);
            foreach (var part in parts)
                if (part != null && part.Material == from) part.Material = to; // one with a special material keeps it
            return IsNeeded || strength > 0;
        }
    }
}
