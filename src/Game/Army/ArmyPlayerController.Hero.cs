using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Army;

// His hero.
public partial class ArmyPlayerController
{
    private const int HeroSquadIndex = 5; // in the list of the player's squads

    /// <summary>Reminds the player of a hero who waits.</summary>
    private readonly Accumulator recallDelaySoundAccumulator = new() { total = 15 };

    private HeroSquadBehaviour? mainHeroSquad;

    /// <summary>Not full for some seconds after he was deployed: until then he can't be called home.</summary>
    public readonly Accumulator recallAfterDeploySquadCooldown = new() { total = 5 };

    /// <summary>Called home, and not deployed again.</summary>
    [NotAuthored] public bool heroRecalled;

    public Event<HeroSquadBehaviour?> EventMainHeroSpawned { get; } = new();

    public HeroSquadBehaviour? GetMainHeroSquad() => mainHeroSquad;

    public void SetMainHeroSquad(HeroSquadBehaviour? heroSquad) => mainHeroSquad = heroSquad;

    public bool CanRecallHero() => recallAfterDeploySquadCooldown.IsFull();

    /// <summary>Where he sees, and where one can stand.</summary>
    public bool CanDeployHero(Vector2 position) => IsVisible(position) && IsWalkableTerrain(position);

    /// <summary>Brings the player's hero into the battle; he just stands there.</summary>
    public HeroSquadBehaviour? SpawnMainHeroSquad(Vector2 position, Template heroUnitTemplate)
    {
        var squadTemplate = squadsData!.SquadsTemplates[HeroSquadIndex]!;
        mainHeroSquad = SpawnSquad(position, squadTemplate, position, doTeleportAnim: false, heroUnitTemplate, showFeedback: false) as HeroSquadBehaviour;
        EventMainHeroSpawned.Raise(mainHeroSquad);
        if (mainHeroSquad != null) OnHeroDeployCompleted(mainHeroSquad);
        return mainHeroSquad;
    }

    public void OnHeroRecalled(HeroSquadBehaviour heroSquad)
    {
        heroRecalled = true;
        HeroEventsNotifier.NotifiyHeroRecallEvent(heroSquad.GetHeroUnit());
    }

    public void OnHeroDeployCompleted(HeroSquadBehaviour heroSquad) => HeroEventsNotifier.NotifiyHeroDeployCompletedEvent(heroSquad.GetHeroUnit());

    protected override void OnStart() => recallAfterDeploySquadCooldown.Fill();

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        recallAfterDeploySquadCooldown.Increase(Time.Delta);
        if (!heroRecalled)
        {
            recallDelaySoundAccumulator.Deplete();
            return;
        }
        recallDelaySoundAccumulator.Increase(Time.Delta);
        if (!recallDelaySoundAccumulator.IsFull()) return;
        recallDelaySoundAccumulator.Reset();
        if (mainHeroSquad != null) mainHeroSquad.PlayDelayOnDeployTauntSound();
    }
}
