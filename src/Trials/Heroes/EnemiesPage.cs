using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Brings enemies that go to where the hero started.</summary>
internal sealed class EnemiesPage : TrialPage
{
    private const float StunSeconds = 2, Wounded = 0.4f;

    public List<Crowd> crowds = [];

    /// <summary>Where they come from, and how far around that point.</summary>
    public Transform origin = null!;
    public float spread = 90;

    public PatrolZoneBehaviourBase zone = null!;

    public override string Title => "Enemies";

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var crowd in crowds) yield return new Trial(crowd.name, Tone.Red, () => Send(crowd));
        yield return OfAll("Wound all", static health => health.SetFactor(Wounded));
        yield return OfAll("Kill all", static health => health.Kill());
        yield return OfAll("Kill all by force", static health => health.ForceKill());
        yield return new Trial("Stun all", Tone.Gold, static () =>
        {
            foreach (var stun in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Select(static enemy => enemy.Get<StunActionScript>()))
            {
                if (stun == null) continue;
                stun.Stun();
                Work.Call(stun, StunSeconds, stun.RemoveStun);
            }
        });
        yield return new Trial("Let them sleep", Tone.Gold, () => SetAwake(false));
        yield return new Trial("Wake them", Tone.Gold, () => SetAwake(true));
    }

    public void Send(Crowd crowd)
    {
        var units = new List<SceneObject>();
        if (crowd.leader != null) Bring(crowd.leader, units);
        for (var i = 0; i < crowd.count; i++) Bring(crowd.unit, units);
        if (crowd.leader != null) TrialField.FormSquad(units);
        GenericLogic.SendLastAttackToPatrolZone(zone, Players.PLAYER_1);
    }

    protected override void OnStart()
    {
        foreach (var crowd in crowds)
            if (crowd.ready) Send(crowd);
    }

    private static Trial OfAll(string name, Action<HealthBehaviour> deed) => new(name, Tone.Gold, () =>
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList())
            if (enemy.health != null) deed(enemy.health);
    });

    private static void SetAwake(bool awake)
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList())
            if (awake) GenericLogic.ActivateUnit(enemy.Object);
            else GenericLogic.DesactivateUnit(enemy.Object);
    }

    private void Bring(Template kind, List<SceneObject> units)
    {
        var unit = PoolManager.Spawn(kind);
        if (unit == null) return;
        unit.Transform.Place(origin.Position + new Vector3(Rng.Range(-spread, spread), Rng.Range(-spread, spread), 0));
        units.Add(unit);
    }

    public sealed class Crowd
    {
        public string name = "";
        public Template unit = null!;
        public int count = 8;

        /// <summary>If it is set, they march behind it in formation.</summary>
        public Template? leader;

        /// <summary>If true, they come as soon as the scene begins.</summary>
        public bool ready;
    }
}
