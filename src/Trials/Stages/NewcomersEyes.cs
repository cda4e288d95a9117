using Quellmarch.Battlefield;
using Quellmarch.Engine.Drawing;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Something that tells the player what to do, and the player's reaction to it.</summary>
internal sealed record Sight(string What, Func<IEnumerator<Wait>> Answer);

/// <summary>What someone who doesn't know the game notices in a battle.</summary>
internal sealed class NewcomersEyes
{
    private const float ClickPause = 0.4f, LookPause = 0.1f; // seconds
    private const float Low = 0.25f, High = 0.7f; // shares of the window; the panels are outside this area
    private const float AtGoal = 130;

    private static readonly Vector2 toBody = new(0, 12), inSight = new(8, 0);

    private readonly Camera camera = UniqueGameObjects.GetWorldCamera()!, guiCamera = UniqueGameObjects.GetGuiCamera()!;
    private readonly World world = UniqueGameObjects.GetWorld()!;

    private static Vector2 Window => new(Screen.Width, Screen.Height);

    /// <summary>True while the squads are moving or shooting.</summary>
    public bool IsBusy => IsHudHidden || IsFighting || world.GetSquads().Exists(static squad => squad.IsMoving() || squad.IsTeleporting);

    private static bool IsHudHidden => UniqueGameObjects.GetGameHud()!.IsHidden;

    private bool IsFighting => world.GetSquads().Exists(squad => IsEnemyInRange(squad));

    /// <summary>The most urgent thing; null if nothing says what to do.</summary>
    public Sight? Look() => LookForWindow() ?? LookForHints() ?? LookForAttackers() ?? LookForCard() ?? LookForGoal() ?? LookForEnemies();

    private static Sight? LookForWindow()
    {
        var button = SceneObject.FindFirst<PauseNotificationScript>() is PauseNotificationScript large ? large.closeButton
            : SceneObject.FindFirst<PauseNotificationImplScript>() is PauseNotificationImplScript small ? small.closeButton : null;
        return button != null && button.Object.ActiveInScene ? new Sight("an explanation", () => Click(button.Transform.Position.ToVector2())) : null;
    }

    private Sight? LookForHints()
    {
        if (IsHudHidden) return null;
        var buttons = new List<QuickMenuButtonBehaviour>();
        SceneObject.FindAll(buttons);
        var lit = buttons.Find(static button => button.highlightSprite is { Exists: true } light && light.Object.ActiveInScene);
        if (lit != null) return new Sight("a lit button", () => Click(guiCamera.WorldToScreen(PlaceOf(lit))));
        if (FindTap() is { Exists: true } tap)
        {
            if (IsInView(PlaceOf(tap))) return new Sight("a mouse that clicks", () => ClickWorld(PlaceOf(tap)));
            if (FindMarkers().Exists(marker => Vector2.Distance(PlaceOf(marker), PlaceOf(tap)) < AtGoal))
                return new Sight("an arrow at the edge", () => ScrollTo(PlaceOf(tap)));
        }
        if (UniqueGameObjects.GetPowersUI()?.GetDropgunPower() is { highlight: { Exists: true } light } && light.Object.ActiveInScene)
            return new Sight("a new power", () => Click(PlaceOf(light)));
        if (SceneObject.FindFirst<ContextPopupTextScript>() is { IsShowing: true }) return new Sight("a text above his hero", CallHero);
        if (SceneObject.FindFirst<DragTutorialScript>() is { IsVisible: true } drag)
            return new Sight("a mouse that sends somebody", () => Send([drag.Start], drag.End));
        return null;
    }

    /// <summary>A card has explained that units only shoot while they aren't moving.</summary>
    private Sight? LookForAttackers()
    {
        var caught = world.GetSquads().FindAll(squad => squad.IsMoving() && squad.CanBeTouched() && IsEnemyInRange(squad));
        return caught.Count == 0 ? null : new Sight("enemies on the way", () => Stop(caught));
    }

    /// <summary>A card can be partly outside the screen.</summary>
    private static Sight? LookForCard() => SceneObject.FindFirst<SecondaryNotificationViewScript>() is { button: var card } && !IsHudHidden
        ? new Sight("a card", () => Click(Vector2.Max(card.Transform.Position.ToVector2(), inSight))) : null;

    /// <summary>Units that are fighting stay where they are.</summary>
    private Sight? LookForGoal()
    {
        if (FindMarkers() is not [var goal, ..] || IsHudHidden || IsFighting) return null;
        var place = PlaceOf(goal);
        var idle = world.GetSquads().FindAll(squad => squad.CanBeTouched() && !squad.IsMoving() && Vector2.Distance(PlaceOf(squad), place) > AtGoal);
        return idle.Count == 0 ? null : new Sight("a marker", () => Send(idle.ConvertAll(SoldierOf), place));
    }

    /// <summary>Squads that stand around while enemies are on the screen, for example at his base, are sent against them.</summary>
    private Sight? LookForEnemies()
    {
        if (IsHudHidden || IsFighting) return null;
        var enemy = world.GetPlayerUnits(Players.PLAYER_1).Find(enemy => enemy.IsAlive() && enemy.IsSeen && IsInView(PlaceOf(enemy)));
        var idle = world.GetSquads().FindAll(static squad => squad.CanBeTouched() && !squad.IsMoving());
        return enemy == null || idle.Count == 0 ? null : new Sight("enemies", () => Send(idle.ConvertAll(SoldierOf), PlaceOf(enemy)));
    }

    private static List<ObjectiveIndicatorScript> FindMarkers()
    {
        var markers = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(markers);
        return markers.FindAll(static marker => marker.IsShowing);
    }

    /// <summary>There can be two: one for the power in his hand, which moves the view there, and one for a squad that he needs.</summary>
    private TapTutorialScript? FindTap()
    {
        var taps = new List<TapTutorialScript>();
        SceneObject.FindAll(taps);
        return taps.Where(static tap => tap.IsShowing).OrderByDescending(tap => IsInView(PlaceOf(tap))).FirstOrDefault();
    }

    private bool IsInView(Vector2 place) => camera.WorldToScreen(place) / Window is { X: > 0 and < 1, Y: > 0 and < 1 };

    /// <summary>Clicks the portrait, and then the landing place: beside the others, or at the refinery.</summary>
    private IEnumerator<Wait> CallHero()
    {
        var others = world.GetSquads().Find(static squad => squad.CanBeTouched());
        var place = others != null ? PlaceOf(others) : SceneObject.Find("Checkpoint")!.Transform.Position.ToVector2();
        for (var scroll = ScrollTo(place); scroll.MoveNext();) yield return scroll.Current;
        for (var call = Click(PlaceOf(SceneObject.FindFirst<HeroPortraitUIPortraitScript>()!)); call.MoveNext();) yield return call.Current;
        for (var land = ClickWorld(place + toBody * -3); land.MoveNext();) yield return land.Current;
    }

    private bool IsEnemyInRange(SquadBehaviour squad) => world.GetPlayerUnits(Players.PLAYER_1).Exists(enemy =>
        enemy.IsAlive() && Utils.IsInRange(PlaceOf(squad), PlaceOf(enemy), squad.GetEffectiveRange()));

    /// <summary>Stops the squads by sending them to where they are.</summary>
    private IEnumerator<Wait> Stop(List<SquadBehaviour> squads)
    {
        foreach (var squad in squads)
            if (squad.CanBeTouched())
                for (var send = Send([SoldierOf(squad)], PlaceOf(squad)); send.MoveNext();) yield return send.Current;
    }

    private static IEnumerator<Wait> Click(Vector2 place)
    {
        InputFeed.Click(place);
        yield return Wait.RealSeconds(ClickPause);
    }

    private IEnumerator<Wait> ClickWorld(Vector2 place, Key button = Key.Mouse0)
    {
        for (var scroll = ScrollTo(place); scroll.MoveNext();) yield return scroll.Current;
        InputFeed.Click(camera.WorldToScreen(place), button);
        yield return Wait.RealSeconds(ClickPause);
    }

    /// <summary>One squad after the other.</summary>
    private IEnumerator<Wait> Send(List<Vector2> squads, Vector2 goal)
    {
        foreach (var squad in squads)
        {
            for (var select = ClickWorld(squad); select.MoveNext();) yield return select.Current;
            for (var send = ClickWorld(goal, Key.Mouse1); send.MoveNext();) yield return send.Current;
        }
    }

    /// <summary>Scrolls with the arrow keys until the place is well inside the window or the view can't move any further.</summary>
    private IEnumerator<Wait> ScrollTo(Vector2 place)
    {
        for (var axis = 0; axis < 2; axis++)
        {
            var (part, still) = (PartOf(place, axis), 0);
            Key? wanted = part < Low ? axis == 0 ? Key.LeftArrow : Key.DownArrow : part > High ? axis == 0 ? Key.RightArrow : Key.UpArrow : null;
            if (wanted is not { } key) continue;
            InputFeed.Press(key);
            while (still < 5 && (part < Low || part > High))
            {
                yield return Wait.RealSeconds(LookPause);
                var now = PartOf(place, axis);
                still = Math.Abs(now - part) < 0.001f ? still + 1 : 0;
                part = now;
            }
            InputFeed.Release(key);
        }
        yield return Wait.RealSeconds(ClickPause);
    }

    /// <summary>The relative position of a place in the window, from 0 to 1.</summary>
    private float PartOf(Vector2 place, int axis) => (camera.WorldToScreen(place) / Window)[axis];

    /// <summary>One of its soldiers. In the middle there may be nobody to click.</summary>
    private static Vector2 SoldierOf(SquadBehaviour squad)
    {
        var soldier = squad.squadSlots.Find(static slot => slot.unit != null)?.unit;
        return (soldier == null ? PlaceOf(squad) : soldier.Transform.Position.ToVector2()) + toBody;
    }

    private static Vector2 PlaceOf(Component component) => component.Transform.Position.ToVector2();
}
