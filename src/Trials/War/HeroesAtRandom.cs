using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Deploys all heroes with different skills, sends them around, uses their powers, stuns them, calls them home and kills them, in random
/// order.
/// </summary>
internal sealed class HeroesAtRandom : Component
{
    private const float StunSeconds = 2;

    /// <summary>The area where they go.</summary>
    public Vector2 from = new(300, 200), to = new(1900, 1050);

    private readonly List<HeroSquadBehaviour> squads = [];
    private readonly List<InvokeHeroPowerScript> powers = [];
    private readonly Accumulator pause = new() { total = .4f };
    private ArmyPlayerController player = null!;

    public IReadOnlyList<HeroSquadBehaviour> Squads => squads;

    /// <summary>If true, they are left alone, and dead or waiting heroes come back to the field.</summary>
    public bool AreResting { get; set; }

    /// <summary>Works whatever they are doing.</summary>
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
        var progression = ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile);
        var most = new ProgressionSystemCommonConfiguration();
        foreach (var key in GameManager.GetInstance().GetHeroesManager().GetHeroes())
        {
            if (Utils.GetHeroConfiguration(key)?.heroTemplate is not { } hero) continue;
            var learned = new HeroData { heroKey = key, level = Rng.Range(1, most.MaxHeroLevel + 1) };
            for (var i = 0; i < HeroData.SkillsCount; i++) learned.skillsLevel[i] = Rng.Range(0, most.MaxHeroSkillLevel + 1);
            HeroProgression.Configure(GameSettings.currentGameSettings, learned, progression);
            var place = GetPlace();
            squads.Add((HeroSquadBehaviour)player.SpawnSquad(place, template, place, doTeleportAnim: false, hero, showFeedback: false)!);
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!pause.IsDue(Time.Delta)) return;
        if (AreResting)
        {
            Gather();
            return;
        }
        var squad = squads[Rng.Range(0, squads.Count)];
        var hero = squad.GetHeroUnit()!;
        switch (Rng.Range(0, 13))
        {
            case 0: if (squad.Object.ActiveSelf) hero.GetHealthComponent()!.Kill(); break; // a hero who is waiting off the field can't be hurt
            case 1: player.RecallSquad(squad); break;
            case 2: hero.Get<RespawnActionScript>()!.FillRespawn(); break;
            case < 5: squad.ChangeSquadPosition(GetPlace(), showFeedback: true); break;
            case < 8: if (!squad.Object.ActiveSelf) player.DeployHero(GetPlace(), squad); break;
            case 8: Stun(hero); break;
            default: UsePower(hero); break;
        }
    }

    private void Gather()
    {
        foreach (var squad in squads)
        {
            var hero = squad.GetHeroUnit()!;
            if (!hero.GetHealthComponent()!.IsAlive()) hero.Get<RespawnActionScript>()!.FillRespawn();
            else if (!squad.Object.ActiveSelf) player.DeployHero(GetPlace(), squad);
        }
    }

    private static void Stun(SceneObject hero)
    {
        var stun = hero.Get<StunActionScript>();
        if (stun == null || !hero.ActiveInScene) return;
        stun.Stun();
        Work.Call(stun, StunSeconds, stun.RemoveStun);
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
