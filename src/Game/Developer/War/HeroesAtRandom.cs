using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Deploys heroes, sends them about, lets them use their powers, calls them home and kills them, in any order.</summary>
internal sealed class HeroesAtRandom : Component
{
    public string[] heroes = ["heroes/marine", "heroes/mecha"];

    /// <summary>Where they go.</summary>
    public Vector2 from = new(300, 200), to = new(1900, 1050);

    private readonly List<HeroSquadBehaviour> squads = [];
    private readonly List<InvokeHeroPowerScript> powers = [];
    private readonly Accumulator pause = new() { total = 1 };
    private ArmyPlayerController player = null!; // from the start on

    /// <summary>Whatever they were doing.</summary>
    public void SendHome()
    {
        Enabled = false;
        foreach (var squad in squads)
        {
            squad.StopHeroPowers();
            PoolManager.ReturnToPoolOrDestroy(squad.GetHeroUnit()!);
            PoolManager.ReturnToPoolOrDestroy(squad.Object);
        }
    }

    protected override void OnStart()
    {
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var template = Assets.LoadTemplate("squads/ArmyHeroSquad")!;
        foreach (var hero in heroes)
        {
            var place = GetPlace();
            var squad = player.SpawnSquad(place, template, place, doTeleportAnim: false, Assets.LoadTemplate(hero), showFeedback: false);
            squads.Add((HeroSquadBehaviour)squad!);
        }
    }

    protected override void OnPhysicsStep()
    {
        pause.Increase(Time.Delta);
        if (!pause.IsFull()) return;
        pause.Reset();
        var squad = squads[Rng.Range(0, squads.Count)];
        var hero = squad.GetHeroUnit()!;
        switch (Rng.Range(0, 12))
        {
            case 0: hero.GetHealthComponent()!.Kill(); break;
            case 1: player.RecallSquad(squad); break;
            case 2: hero.Get<RespawnActionScript>()!.FillRespawn(); break;
            case < 5: squad.ChangeSquadPosition(GetPlace(), showFeedback: true); break;
            case < 8: if (!squad.Object.ActiveSelf) player.DeployHero(GetPlace(), squad); break;
            default: UsePower(hero); break;
        }
    }

    private void UsePower(SceneObject hero)
    {
        powers.Clear();
        hero.GetAll(powers);
        var power = powers[Rng.Range(0, powers.Count)];
        if (power.CanInvoke()) power.InvokeSpecial(hero.Transform.Position.ToVector2());
    }

    private Vector2 GetPlace() => new(Rng.Range(from.X, to.X), Rng.Range(from.Y, to.Y));
}
