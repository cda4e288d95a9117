using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Command;

/// <summary>
/// Makes a building half transparent while the hero or somebody selected is behind it, and rocks, trees and the like while anybody is.
/// </summary>
[Order(20)] // after the selection
public sealed class SeenThroughScript : Component
{
    private const float LookSeconds = 0.1f;
    private const float Margin = 5; // so much farther one has to come out again, so that nothing flickers
    private const float LeastHeight = 40; // of what can hide somebody
    private const float Oval = 0.85f; // the part of a picture that isn't empty corners
    private const float Shins = 10; // above the lower edge of a body: if only these are hidden, it seems to stand on the roof

    public CurrentSelectionViewControllerScript selection = null!;

    /// <summary>How the names of what isn't a building begin: those of pictures, clips and cut-out figures.</summary>
    public string[] scenery = [];

    private readonly Accumulator look = new() { total = LookSeconds };
    private readonly List<Renderer> stills = [];
    private readonly List<TargetableBehaviour> all = [], watched = []; // the latter are those whom buildings don't hide
    private readonly List<Pane> panes = [];
    private World? world;
    private InputBlockerScript? input;

    protected override void OnCreate() => (world, input) = (UniqueGameObjects.GetWorld(), UniqueGameObjects.GetInputBlocker());

    protected override void OnStart()
    {
        SceneObject.FindAll(stills);
        stills.RemoveAll(still => !IsScenery(still) || still is Sprite && still.WorldBounds.Height < LeastHeight);
    }

    protected override void OnLateFrame()
    {
        if (world != null && look.IsDue(Time.UnscaledDelta)) Look(world);
        for (var i = panes.Count - 1; i >= 0; i--)
            if (!panes[i].Fade()) panes.RemoveAt(i);
    }

    private void Look(World world)
    {
        foreach (var pane in panes) pane.IsNeeded = false;
        if (input != null && input.IsBlocked()) return; // in films, nobody gives orders
        all.Clear();
        world.CollectAllUnits(all);
        FindWatched();
        if (watched.Count > 0)
            foreach (var building in all)
                if (building.targetType == TargetType.Structure && HidesSomebody(building, MarginOf(building.Object))) SeeThrough(building.Object);
        foreach (var still in stills)
            if (still != null && HidesSomebody(still, MarginOf(still.Object))) SeeThrough(still.Object);
    }

    private void FindWatched()
    {
        watched.Clear();
        var ringed = selection.SelectedUnits;
        for (var i = 0; i < ringed.Count; i++)
            if (ringed[i] != null) Watch(ringed[i].Object);
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player && player.GetMainHeroSquad() is { Exists: true } squad) Watch(squad.GetHeroUnit());
    }

    private void Watch(SceneObject? unit)
    {
        if (unit != null && unit.ActiveInScene && unit.Get<TargetableBehaviour>() is { } body) watched.Add(body);
    }

    private float MarginOf(SceneObject thing) => PaneOf(thing) == null ? 0 : Margin;

    private Pane? PaneOf(SceneObject thing)
    {
        foreach (var pane in panes)
            if (pane.Thing == thing) return pane;
        return null;
    }

    private void SeeThrough(SceneObject thing)
    {
        var pane = PaneOf(thing);
        if (pane == null) panes.Add(pane = new Pane(thing));
        pane.IsNeeded = true;
    }

    private bool IsScenery(Renderer still)
    {
        var name = still.Get<NamedSpriteComponent>()?.spriteName ?? still.Get<NamedAnimationPlayer>()?.animationName
            ?? still.Get<ExoSkeletonData>()?.asset?.Name;
        return name != null && Array.Exists(scenery, beginning => name.StartsWith(beginning, StringComparison.Ordinal));
    }

    private bool HidesSomebody(TargetableBehaviour building, float margin)
    {
        if (building.bounds.Extents.X == 0) return false; // the flat site of a tower
        var (touch, feet) = (building.Get<BasicSpriteTouchBehaviour>(), building.GetPosition().Y);
        var picture = (touch != null ? touch.Area : Rect.Around(MiddleOf(building), 2 * building.bounds.Extents.ToVector2())).Grown(margin);
        foreach (var body in watched)
            if (body.GetPosition().Y > feet && IsInOval(picture, ShinsOf(body))) return true;
        return false;
    }

    private bool HidesSomebody(Renderer still, float margin)
    {
        var layer = still.Get<LayerBehaviour>();
        if (layer != null && layer.LayerName != Layer.LayerName.Entities) return false; // a bone that has fallen is flat
        var (picture, figure) = (still.WorldBounds.Grown(margin), still as ExoSkeletonRenderer);
        var feet = still.Transform.Position.Y - (layer == null ? 0 : layer.yAdjust);
        foreach (var body in all)
        {
            if (body.targetType != TargetType.Unit || body.GetPosition().Y <= feet) continue;
            var (middle, shins) = (MiddleOf(body), ShinsOf(body));
            var isBehind = figure == null ? IsInOval(picture, shins)
                : picture.Contains(shins) && (IsDrawnNear(figure, middle, margin) || IsDrawnNear(figure, shins, margin));
            if (isBehind && body.IsSeen) return true;
        }
        return false;
    }

    private static bool IsDrawnNear(ExoSkeletonRenderer figure, Vector2 place, float margin)
    {
        var (aside, below) = (new Vector2(margin, 0), new Vector2(0, -margin));
        return figure.IsDrawnAt(place)
            || margin > 0 && (figure.IsDrawnAt(place - aside) || figure.IsDrawnAt(place + aside) || figure.IsDrawnAt(place + below));
    }

    private static bool IsInOval(Rect picture, Vector2 place) => (2 * (place - picture.Center) / picture.Size).LengthSquared() <= Oval * Oval;

    private static Vector2 ShinsOf(TargetableBehaviour body) => MiddleOf(body) - new Vector2(0, body.bounds.Extents.Y - Shins);

    private static Vector2 MiddleOf(TargetableBehaviour body) => body.GetPosition() + body.bounds.Center.ToVector2();

    /// <summary>Something that one sees through.</summary>
    private sealed class Pane
    {
        private const float FadeSeconds = 0.2f;
        private const float Clearest = 0.5f; // what is left of its picture

        private readonly Material glass = new("Glass"), gone = new("Under glass");
        private readonly List<Renderer> parts = [];
        private readonly List<Sprite> ground = []; // the crystals on which it was built would look like a second building in it
        private float strength;

        public Pane(SceneObject thing)
        {
            Thing = thing;
            var sprites = new List<Sprite>();
            thing.GetAllInChildren(sprites, includeInactive: true);
            parts.AddRange(sprites);
            if (thing.Get<ExoSkeletonRenderer>() is { } figure) parts.Add(figure);
            if (thing.Get<CheckpointStructureScript>()?.GetVozovaduSource() is { Exists: true } crystals) crystals.Object.GetAllInChildren(ground);
        }

        public SceneObject Thing { get; }
        public bool IsNeeded { get; set; }

        /// <summary>False once it looks as usual again.</summary>
        public bool Fade()
        {
            strength = Math.Clamp(strength + (IsNeeded ? 1 : -1) * Time.Delta / FadeSeconds, 0, 1);
            glass.Color = Color.White.WithAlpha(1 - (1 - Clearest) * strength);
            gone.Color = Color.White.WithAlpha(1 - strength);
            foreach (var part in parts) Cover(part, glass);
            foreach (var part in ground) Cover(part, gone);
            return IsNeeded || strength > 0;
        }

        private void Cover(Renderer part, Material material)
        {
            var (from, to) = strength > 0 ? (null, material) : (material, (Material?)null);
            if (part != null && part.Material == from) part.Material = to; // one with a special material keeps it
        }
    }
}
