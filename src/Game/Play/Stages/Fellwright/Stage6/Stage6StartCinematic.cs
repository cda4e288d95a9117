using Quellmarch.Heroes;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>The ship lands, and the first squads walk out of it to their usual starting places.</summary>
public sealed class Stage6StartCinematic : CinematicAnimatorScript, StageCinematic
{
    private const float BetweenSquads = 0.7f, LongestWalk = 8; // seconds

    private static readonly string[] names = ["ArmyHeroSquad", "ArmySniperSquad", "MasterGuardianSquad"]; // some stage modes don't have all of them

    public ArmySpaceshipCinematicsHelperScript ship = null!;

    /// <summary>The lower end of the ramp.</summary>
    public Transform exit = null!;

    private readonly List<(SquadBehaviour Squad, Vector2 Place)> squads = [];
    private SceneObject? triggers;
    private TriggerLogic? director;

    public void Play()
    {
        if (director != null) return;
        (director, triggers) = (TriggerLogic.Current, SceneObject.Find("Triggers"));
        if (director != null) director.Enabled = false;
        if (triggers != null) triggers.SetActive(false);
        foreach (var name in names)
            if (SceneObject.Find(name) is { } found && found.Get<SquadBehaviour>() is { } squad)
                squads.Add((squad, found.Transform.Position.ToVector2().RoundCoordinates()));
        foreach (var (squad, _) in squads) squad.SetShown(false);
        ship.Arrive();
    }

    public override void StartCinematicMode()
    {
        base.StartCinematicMode();
        CinematicHelperMethods.SetCinematicMode(true);
    }

    /// <summary>The film waits until the squads have reached their places.</summary>
    public void SpawnUnitsFromSpaceship()
    {
        ship.OnSpawnUnitsFromSpaceship();
        PauseCinematic();
        Work.Start(this, WalkOut());
    }

    public void CloseDoor() => ship.CloseDoor();

    public override void EndCinematicMode()
    {
        foreach (var (squad, place) in squads)
        {
            squad.SetShown(true);
            if (squad.IsMoving()) squad.ForceRelocate(place); // something got in its way
        }
        if (triggers != null) triggers.SetActive(true);
        if (director != null) director.Enabled = true;
        ship.OnLanded();
        CinematicHelperMethods.SetCinematicMode(false);
        CinematicHelperMethods.ShowHud();
        base.EndCinematicMode();
    }

    private IEnumerator<Wait> WalkOut()
    {
        foreach (var (squad, place) in squads)
        {
            squad.SetShown(true);
            squad.ForceRelocate(exit.Position.ToVector2());
            squad.ChangeSquadPosition(place, showFeedback: false);
            if (squad is HeroSquadBehaviour hero) hero.PlayMultipleSelectionTauntSound();
            yield return Wait.Seconds(BetweenSquads);
        }
        yield return CinematicPatience.Until(() => !squads.Exists(static walking => walking.Squad.IsMoving()), LongestWalk);
        ResumeCinematic();
    }
}
