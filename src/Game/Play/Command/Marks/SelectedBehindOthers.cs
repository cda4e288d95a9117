using System.Runtime.InteropServices;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Command;

/// <summary>
/// Lets selected units show through large enemies in front of them, and stand out in a crowd: it draws them again above everybody, with a
/// bright outline. Behind bosses, it does so for all of the player's units, because several squads disappear there at once.
/// Otherwise, nobody covers his own people who stand in front of him.
/// </summary>
[Order(20)] // after the selection
public sealed class SelectedBehindOthers : Renderer
{
    private const float EdgeStrength = 0.5f;
    private const float Outline = 1.2f;
    private const float FadeSeconds = 0.2f, LookSeconds = 0.1f;
    private const float FigureFirst = 3; // so much faster than its outline, which would otherwise cover it like a pale ghost

    private const float Breadth = 0.8f; // a body's box is a little wider than its picture
    private const float Margin = 5;

    // Half the size of whatever can hide a soldier.
    private const float LeastWidth = 20, LeastHeight = 22;

    private const float WidthOfBoss = 50; // half of it

    private static readonly Vector2[] sides = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];
    private static readonly Color light = Color.FromHex(0xd8fff4);

    private static readonly Comparison<Figure> farthestFirst = static (a, b) => b.Depth.CompareTo(a.Depth);

    public CurrentSelectionViewControllerScript selection = null!;

    private readonly Material figure = new("Behind others", Effect.Body);
    private readonly Material edge = new("Edge behind others", Effect.Silhouette);
    private readonly Accumulator look = new() { total = LookSeconds }; // comparing everybody with everybody takes too long for each frame
    private readonly List<TargetableBehaviour> large = [];
    private readonly List<Cover> covers = []; // what each of the large ones hides
    private readonly List<TargetableBehaviour> everybody = [];
    private readonly List<Cover> crowd = []; // the small enemies
    private readonly List<Cover> friends = []; // everybody else who isn't selected
    private readonly List<UnitScript> units = []; // that have a figure
    private readonly HashSet<TargetableBehaviour> selected = [];
    private readonly HashSet<UnitScript> included = []; // the same ones for quick checks, because a boss can have hundreds around him
    private readonly List<Figure> figures = [];
    private readonly List<Figure> spare = [];
    private World? world;
    private InputBlockerScript? input;

    /// <summary>Wherever the camera looks. Without a hidden unit, there is nothing to draw.</summary>
    public override Rect WorldBounds => new(-1e6f, -1e6f, 2e6f, 2e6f);

    protected override void OnCreate() => (world, input) = (UniqueGameObjects.GetWorld(), UniqueGameObjects.GetInputBlocker());

    protected override void OnLateFrame()
    {
        if (world == null) return;
        FindSelected();
        FindLarge(world);
        FindUnits(world);
        if (!IsUpToDate()) TakeFigures();
        if (figures.Count == 0) return;
        if (look.IsDue(Time.UnscaledDelta)) Look(world);
        var isFilm = input != null && input.IsBlocked(); // nobody gives orders, and the one in front is the one to see
        foreach (var unit in figures)
            unit.Strength = Math.Clamp(unit.Strength + (!isFilm && unit.IsHidden ? 1 : -1) * Time.Delta / FadeSeconds, 0, 1);
        figures.Sort(farthestFirst);
    }

    protected override void Draw(DrawList list)
    {
        foreach (var hidden in figures)
        {
            if (hidden.Strength == 0) continue;
            edge.Color = light.WithAlpha(EdgeStrength * hidden.Strength * hidden.Strength);
            figure.Color = Color.White.WithAlpha(Math.Min(1, FigureFirst * hidden.Strength));
            list.Material = edge;
            foreach (var side in sides) hidden.Draw(list, side * Outline);
            figure.Effect = hidden.Shade;
            list.Material = figure;
            hidden.Draw(list, Vector2.Zero);
        }
    }

    private bool IsUpToDate()
    {
        if (units.Count != figures.Count) return false;
        foreach (var known in figures)
            if (known.Unit == null || !included.Contains(known.Unit)) return false;
        return true;
    }

    private void TakeFigures()
    {
        spare.AddRange(figures);
        figures.Clear();
        foreach (var unit in units)
        {
            var known = FindSpare(unit);
            if (known < 0)
            {
                if (spare.Count == 0) spare.Add(new Figure());
                known = spare.Count - 1;
                spare[known].Take(unit);
            }
            figures.Add(spare[known]);
            spare.RemoveAt(known);
        }
    }

    /// <summary>The unit's previous figure, which keeps its strength; −1 if there is none.</summary>
    private int FindSpare(UnitScript unit)
    {
        for (var i = 0; i < spare.Count; i++)
            if (spare[i].Unit == unit) return i;
        return -1;
    }

    private void FindUnits(World world)
    {
        units.Clear();
        included.Clear();
        foreach (var body in selected)
            if (body.Get<UnitScript>() is { } unit && included.Add(unit)) units.Add(unit);
        var isBossThere = false;
        foreach (var other in large) isBossThere |= IsBoss(other);
        if (!isBossThere) return;
        foreach (var own in world.GetPlayerUnits(Players.PLAYER_0))
            if (own.targetType == TargetType.Unit && own.Get<UnitScript>() is { } unit && included.Add(unit)) units.Add(unit);
    }

    private void FindSelected()
    {
        selected.Clear();
        var ringed = selection.SelectedUnits;
        for (var i = 0; i < ringed.Count; i++)
            if (ringed[i] != null && ringed[i].Get<TargetableBehaviour>() is { } body) selected.Add(body);
    }

    private void FindLarge(World world)
    {
        large.Clear();
        foreach (var enemies in PlayersManager.GetEnemies(Players.PLAYER0)) world.CollectPlayerUnits(enemies, large);
        large.RemoveAll(static other => other.targetType != TargetType.Unit || IsSmall(other));
    }

    private void Look(World world)
    {
        covers.Clear();
        foreach (var other in large) covers.Add(CoverOf(other));
        crowd.Clear();
        friends.Clear();
        if (selected.Count > 0) FindCrowd(world);
        for (var i = 0; i < figures.Count; i++) figures[i].IsHidden = IsHidden(figures[i]) || IsBeforeHidden(i);
    }

    private void FindCrowd(World world)
    {
        everybody.Clear();
        world.CollectAllUnits(everybody);
        var enemies = PlayersManager.GetEnemiesFlags(Players.PLAYER0);
        foreach (var other in everybody)
        {
            if (other.targetType != TargetType.Unit || !other.IsSeen || selected.Contains(other)) continue;
            if ((other.playerFlags & enemies) == 0) friends.Add(CoverOf(other));
            else if (IsSmall(other)) crowd.Add(CoverOf(other));
        }
    }

    /// <summary>Whether its middle is behind a large enemy. Once it is, it has to come out a little farther, so that nothing flickers.</summary>
    private bool IsHidden(Figure unit)
    {
        if (unit.Body is not { Exists: true } body) return false;
        var (middle, feet) = (MiddleOf(body), body.GetPosition().Y);
        var margin = unit.Strength > 0 ? Margin : 0;
        foreach (ref readonly var cover in CollectionsMarshal.AsSpan(covers))
            if (cover.Feet < feet && (cover.Picture.Grown(margin).Contains(middle) || cover.Figure != null && cover.Figure.EvaluateTouch(middle))) return true;
        return selected.Contains(body) && IsInCrowd(middle, margin) && !IsBehindFriend(body, feet);
    }

    /// <summary>Whether it stands before somebody who is drawn again, and who would otherwise cover it.</summary>
    private bool IsBeforeHidden(int index)
    {
        if (figures[index].Body is not { Exists: true } body) return false;
        var picture = PictureOf(body);
        for (var i = 0; i < index; i++) // the farthest ones come first
            if (figures[i].IsHidden && figures[i].Body is { Exists: true } other && PictureOf(other).Overlaps(picture)) return true;
        return false;
    }

    /// <summary>Also counts whoever is behind it, so that a squad looks the same everywhere.</summary>
    private bool IsInCrowd(Vector2 middle, float margin)
    {
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(crowd))
            if (other.Picture.Grown(margin).Contains(middle)) return true;
        return false;
    }

    private bool IsBehindFriend(TargetableBehaviour body, float feet)
    {
        var picture = PictureOf(body);
        foreach (ref readonly var other in CollectionsMarshal.AsSpan(friends))
            if (other.Feet < feet && other.Picture.Overlaps(picture)) return true;
        return false;
    }

    private static Cover CoverOf(TargetableBehaviour other) =>
        new(PictureOf(other), other.GetPosition().Y, IsBoss(other) ? other.Get<FigureTouchBehaviour>() : null);

    /// <summary>A boss can be much larger than his box, which is only as large as the part that attacks hit.</summary>
    private static Rect PictureOf(TargetableBehaviour other)
    {
        if (IsBoss(other) && other.GetInParents<MultipleTargetsProvider>() is Component { Exists: true } whole
            && whole.GetInChildren<ExoSkeletonRenderer>() is { } figure) return figure.WorldBounds;
        if (IsBoss(other) && other.Get<BasicSpriteTouchBehaviour>() is { } touch) return touch.Area;
        return Rect.Around(MiddleOf(other), 2 * other.bounds.Extents.ToVector2() * new Vector2(Breadth, 1));
    }

    private static bool IsSmall(TargetableBehaviour other) => other.bounds.Extents.X < LeastWidth || other.bounds.Extents.Y < LeastHeight;

    private static bool IsBoss(TargetableBehaviour other) => other.bounds.Extents.X >= WidthOfBoss;

    private static Vector2 MiddleOf(TargetableBehaviour body) => body.GetPosition() + body.bounds.Center.ToVector2();

    /// <summary>The area that somebody hides. A boss's figure also hides what is behind his hands, beside that area.</summary>
    private readonly record struct Cover(Rect Picture, float Feet, FigureTouchBehaviour? Figure);

    private sealed class Figure
    {
        private readonly List<Sprite> parts = [];
        private SquadMemberBehaviour? member;

        public UnitScript? Unit { get; private set; }
        public TargetableBehaviour? Body { get; private set; }
        public bool IsHidden { get; set; }
        public float Strength { get; set; }
        public Effect Shade => member == null || member.squad == null ? Effect.Body : member.squad.Shade.Body;
        public float Depth => Unit == null ? 0 : Unit.Transform.Position.Z;

        public void Draw(DrawList list, Vector2 shift)
        {
            foreach (var part in parts)
                if (part != null && part.IsActiveAndEnabled && part.Visible) part.DrawAgain(list, shift);
        }

        public void Take(UnitScript unit)
        {
            Unit = unit;
            Body = unit.Get<TargetableBehaviour>();
            member = unit.Get<SquadMemberBehaviour>();
            (IsHidden, Strength) = (false, 0);
            parts.Clear();
            var model = unit.Object.Child("Model");
            if (model != null) model.GetAllInChildren(parts, includeInactive: true);
        }
    }
}
