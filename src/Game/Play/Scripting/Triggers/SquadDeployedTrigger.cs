using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Scripting;

/// <summary>Raises its event when the player has deployed a squad.</summary>
public sealed class SquadDeployedTrigger : Trigger
{
    /// <summary>The hero's squad doesn't count.</summary>
    public bool ignoreHero = true;

    private ArmyPlayerController? player;

    /// <summary>The latest squad that counted; null if the latest one didn't count.</summary>
    public SquadBehaviour? DeployedSquad { get; private set; }

    protected override void OnCreate() => player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;

    protected override void OnEnable()
    {
        if (player != null) player.EventSquadDeployed.Add(OnSquadDeployed);
    }

    protected override void OnDisable()
    {
        if (player != null) player.EventSquadDeployed.Remove(OnSquadDeployed);
    }

    private void OnSquadDeployed(SquadBehaviour squad)
    {
        DeployedSquad = ignoreHero && squad is HeroSquadBehaviour ? null : squad;
        if (DeployedSquad != null) RaiseTriggerEvent();
    }
}
