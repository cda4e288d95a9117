using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Brings free squads to the position of its object. The first ones are there from the beginning.</summary>
internal sealed class SoldiersPage : TrialPage
{
    private const float Spread = 70;

    public List<SquadType> squads = [SquadType.ARMY_RANGER];

    /// <summary>How many of them are there from the beginning.</summary>
    public int ready = 1;

    /// <summary>Squads that a player can't deploy. They are also there from the beginning.</summary>
    public List<Template> guests = [];

    public override string Title => "Soldiers";

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var squad in squads) yield return new Trial(GetName(squad), Tone.Blue, () => Bring(squad));
        foreach (var guest in guests) yield return new Trial(guest.Get<SquadBehaviour>()!.squadType, Tone.Blue, () => Bring(guest));
        yield return new Trial("Energy", Tone.Green, static () => Player.GiveEnergyReward(100));
    }

    protected override void OnStart()
    {
        foreach (var squad in squads.Take(ready)) Bring(squad);
        foreach (var guest in guests) Bring(guest);
    }

    private static string GetName(SquadType squad)
    {
        var name = squad.ToString();
        name = name[(name.IndexOf('_') + 1)..];
        return name[0] + name[1..].ToLowerInvariant();
    }

    private void Bring(SquadType squad) => Player.SpawnSquad(squad, DrawPlace());

    private void Bring(Template squad)
    {
        var place = DrawPlace();
        Player.SpawnSquad(place, squad, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
    }

    private Vector2 DrawPlace() => Transform.Position.ToVector2() + Rng.InUnitCircle() * Spread;
}
