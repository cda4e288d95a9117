using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Sends units down each side, from press to press. They pass the next one as soon as it has opened. They meet at the middle switch and
/// stay there.
/// </summary>
internal abstract class Minigame8Player : StagePlayer
{
    protected const string Refinery = "CheckpointTop";
    private const float AtPress = 92, Near = 40;
    private const float Margin = 115; // from a press to a place where it can't reach anybody
    private const float Corridors = 700; // from the middle
    private const int Count = 3; // presses on each side

    protected static readonly Vector2 Home = new(0, 330);

    // Whoever is above all presses is still at home
    private readonly float above = FindStop("Left", 0) - Near, below = FindStop("Left", Count) + Near;
    private readonly Side left = new("SwitchLeft", -848, "Left"), right = new("SwitchRight", 832, "Right");
    private readonly Dictionary<SquadBehaviour, Side> sides = [];
    private bool areTogether; // the minute only starts once both sides have arrived

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend();
            left.Look();
            right.Look();
            if (Squads.TrueForAll(squad => squad.Transform.Position.Y > above)) areTogether = false; // try again
            areTogether |= IsOurs(left.Switch) && IsOurs(right.Switch) && Squads.TrueForAll(squad => StaysHome(squad) || squad.Transform.Position.Y < below);
            foreach (var squad in Squads)
                if (!squad.IsTeleporting && !StaysHome(squad)) Lead(squad);
            yield return Wait.Seconds(0.25f); // pause before looking again
        }
    }

    protected abstract void Spend();

    protected virtual bool StaysHome(SquadBehaviour squad) => false;

    /// <summary>Whoever arrives during the last minute is needed at home, as the game says then.</summary>
    protected bool IsGuard(SquadBehaviour squad) => areTogether && squad.Transform.Position.Y > above;

    private void Lead(SquadBehaviour squad)
    {
        var (here, side) = (squad.Transform.Position.ToVector2(), FindSide(squad));
        if (side.FindPress(here, AtPress) is { } press) // no one stops below a press
        {
            if (!squad.IsMoving()) squad.ChangeSquadPosition(press.FindNearerEnd(here), showFeedback: false);
            return;
        }
        var place = side.FindNext(here, areTogether ? PlaceOf("SwitchCentral") : PlaceOf(side.Switch));
        var range = squad.GetEffectiveRange();
        if (!areTogether && FindEnemies(here, range).Exists(enemy => Utils.IsInRange(here, enemy.GetPosition(), range)))
        {
            if (squad.IsMoving()) squad.StopSquad(); // units only shoot while they aren't moving
        }
        else if (HasToGo(squad, place, Near)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>The side with fewer units.</summary>
    private Side FindSide(SquadBehaviour squad)
    {
        if (sides.TryGetValue(squad, out var side)) return side;
        var onTheRight = sides.Count(pair => pair.Key != null && pair.Value == right);
        return sides[squad] = onTheRight < sides.Count(pair => pair.Key != null && pair.Value == left) ? right : left;
    }

    private static string Press(string side, int number) => $"PeripheralTrapPress{side}{number}";

    /// <summary>The height of a place above, between or below the presses.</summary>
    private static float FindStop(string side, int number) => number switch
    {
        0 => PlaceOf(Press(side, 1)).Y + Margin,
        Count => PlaceOf(Press(side, Count)).Y - Margin,
        _ => (PlaceOf(Press(side, number)).Y + PlaceOf(Press(side, number + 1)).Y) / 2,
    };

    private static bool IsOurs(string place) => SceneObject.Find(place)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    private sealed class Side(string console, float x, string name)
    {
        private readonly TrapPassage[] presses = [.. Enumerable.Range(1, Count).Select(i =>
            new TrapPassage(Press(name, i), new Vector2(x, FindStop(name, i - 1)), new Vector2(x, FindStop(name, i))))];

        public string Switch => console;

        /// <summary>The middle switch is as far down as the last presses, but beside them.</summary>
        private static bool IsInCore(Vector2 place) => place.Y < 0 && MathF.Abs(place.X) < Corridors;

        public void Look() => Array.ForEach(presses, static press => press.Look());

        public TrapPassage? FindPress(Vector2 place, float range) =>
            Array.Find(presses, press => MathF.Abs(place.X - press.Place.X) < 2 * range && MathF.Abs(place.Y - press.Place.Y) < range);

        public Vector2 FindNext(Vector2 here, Vector2 goal)
        {
            if (IsInCore(here) || Array.Find(presses, press => press.Place.Y < here.Y) is not { } next) return goal;
            return next.IsSafe && Vector2.Distance(here, next.Before) < Near ? next.Behind : next.Before;
        }
    }
}

/// <summary>Leaves two guns and the mecha at the refinery, and calls the hero home as soon as the middle switch is held.</summary>
[PlaysStage("Minigame8", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame8Winner : Minigame8Player
{
    private const int LastRush = 2; // index of the goal

    public override bool Wins => true;

    protected override void Spend()
    {
        if (!BuildTower(Refinery, TowerType.MINIGUN)) Deploy("ArmyMarine", Home);
        CallHero(Home);
        if (Goal == LastRush && Player.GetMainHeroSquad() is { Exists: true } hero && hero.Transform.Position.Y < 0 && hero.CanRecall()) hero.Recall();
    }

    protected override bool StaysHome(SquadBehaviour squad) => squad.squadType == "MechaShellstorm" || IsGuard(squad);
}

/// <summary>Takes all units along and relies on the presses, which don't affect flying enemies.</summary>
[PlaysStage("Minigame8", GameDifficulty.Normal)]
internal sealed class Minigame8Optimist : Minigame8Player
{
    public override bool Wins => false;

    protected override void Spend() { }
}
