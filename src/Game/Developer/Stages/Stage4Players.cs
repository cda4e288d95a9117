using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Takes the three refineries of the fourth stage with all he has, one after the other.</summary>
internal abstract class Stage4Player : StagePlayer
{
    private const float Near = 260, WellEnough = 0.7f;

    private static readonly string[] army = ["ArmyMarine", "ArmyMarine", "ArmySniper"];

    private int deployed;

    protected static string[] Bases { get; } = ["Checkpoint1", "Checkpoint3", "Checkpoint2"];

    protected bool IsCharging => Goal == 1;

    protected abstract void Defend();

    /// <summary>Whether he may go for the last one.</summary>
    protected virtual bool IsReadyForLast() => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend();
            Trace();
            if (IsCharging) Defend();
            else if (NextBase() is { } next) SendAll(next);
            yield return Wait.Seconds(0.5f); // a look around
        }
    }

    protected virtual void Spend()
    {
        while (Deploy(army[deployed % army.Length], PlaceOf("Checkpoint4") + new Vector2(190, 0))) deployed++;
    }

    protected static SceneObject? RefineryOf(string point) => SceneObject.Find(point)!.Get<CheckpointScript>() is { currentPlayer: Players.PLAYER_0 } own ? own.GetStructure() : null;

    protected bool IsAttacked(string point) => World.GetPlayerUnits(Players.PLAYER_1).Exists(enemy =>
        enemy.IsAlive() && Vector2.Distance(enemy.Transform.Position.ToVector2(), PlaceOf(point)) < Near);

    protected List<TowerHolderScript> Sites(string point)
    {
        var sites = new List<TowerHolderScript>();
        SceneObject.FindAll(sites);
        return sites.FindAll(site => site.CanFortify && Vector2.Distance(site.Transform.Position.ToVector2(), PlaceOf(point)) < 150);
    }

    private int traced;
    private void Trace()
    {
        if (traced++ % 10 != 0) return;
        string H(string n) => SceneObject.Find(n)!.Get<CheckpointScript>() is var c && c!.GetStructure() is var st && st != null ? $"{c.currentPlayer[..1]}{st.Get<HealthBehaviour>()!.currentHealth:0}" : "-";
        Notes.Add($"{StoryRecord.Clock} e{Player.energy!.GetCurrentEnergy():0}/{Player.energy.GetTotalEnergy():0} n{World.GetPlayerUnits(Players.PLAYER_1).Count} b {H("Checkpoint4")} {H("Checkpoint1")} {H("Checkpoint2")} {H("Checkpoint3")} | "
            + string.Join(" ", Squads.Select(q => $"{q.squadType}{q.Transform.Position.X:0},{q.Transform.Position.Y:0}:{string.Join('/', q.squadSlots.Select(sl => sl.unit == null ? "x" : $"{sl.unit.Get<HealthBehaviour>()!.GetFactor() * 100:0}"))}")));
    }

    private Vector2? NextBase()
    {
        var open = Bases.Where(static name => RefineryOf(name) == null).ToList();
        if (open.Count == 0 || open.Count == 1 && !IsReadyForLast()) return PlaceOf("ArmyBattery3") + new Vector2(80, 60);
        var next = PlaceOf(open[0]) + new Vector2(-40, 10);
        return AreAllWell() || AreAllNear(next, Near) ? next : null;
    }

    private bool AreAllWell() => Squads.TrueForAll(static squad => squad.squadSlots.TrueForAll(static slot =>
        slot.unit != null && slot.unit.Get<HealthBehaviour>() is var health && health != null && health.GetFactor() >= WellEnough));
}

/// <summary>Builds two towers at each of the first two before he takes the third, and stays where it burns.</summary>
internal sealed class Stage4Winner : Stage4Player
{
    public override bool Wins => true;

    protected override bool IsReadyForLast() => Bases.Where(static name => RefineryOf(name) != null).All(name => Sites(name).Count < 2);

    protected override void Spend()
    {
        foreach (var name in Bases)
            if (RefineryOf(name) != null && Sites(name) is { Count: > 0 } sites && Squads.Count > 2 && Player.CanFortifyTowerHolder(TowerType.MINIGUN))
                Player.BuildTower(TowerType.MINIGUN, sites[0]);
        if (Squads.Count < 4) base.Spend();
    }

    protected override void Defend()
    {
        for (var i = 0; i < Squads.Count; i++)
        {
            var own = Bases[i % Bases.Length];
            var place = PlaceOf(own) + new Vector2(-30, 30);
            if (!Squads[i].IsTeleporting && Squads[i].rallyPoint != place) Squads[i].ChangeSquadPosition(place, showFeedback: false);
        }
    }
}

/// <summary>Takes all three, and goes home.</summary>
internal sealed class Stage4Homesick : Stage4Player
{
    public override bool Wins => false;

    protected override void Defend() => SendAll(PlaceOf("Checkpoint4") + new Vector2(190, 0));
}
