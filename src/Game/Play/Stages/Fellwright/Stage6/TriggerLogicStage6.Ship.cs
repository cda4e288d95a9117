using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

// She waits at the ramp until the ship is ready. Shortly before that, the film takes over and everyone runs. Without the film, she is beamed
// on board.
public sealed partial class TriggerLogicStage6
{
    [NameOf("object")] private const string Ramp = "ObjectiveEscortAmbassadress";

    private const string Departure = "AreaTriggerCinematicEndStart", StartFilm = "StartCinematic", EndFilm = "EndCinematic";
    private const float FilmBefore = 0.5f; // seconds

    private CapturableScript ramp = null!;

    [TriggerEventHandler(Departure)]
    public void OnDeparture(TriggerEvent departure)
    {
        primaryMission.MarkObjectiveDone(objectiveTeleportAmbassadress);
        ramp.Object.SetActive(false);
        if (!PlayFilm(EndFilm)) BeamAboard(ramp);
    }

    protected override void InitialCinematic()
    {
        if (!PlayFilm(StartFilm)) base.InitialCinematic();
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        silence.Increase(Time.Delta);
        if (squad.IsMoving()) CallIfAlone();
        if (GenericLogic.IsGameFinished || !ramp.IsCapturable() || !ramp.IsCapturing()
            || ramp.captureCooldown.current < ramp.captureCooldown.total - FilmBefore) return;
        ramp.SetCapturable(false);
        SceneObject.Find(Departure)!.Get<TriggerEvent>()!.RaiseTriggerEvent();
    }

    private void PrepareShip()
    {
        ramp = SceneObject.Find(Ramp)!.Get<CapturableScript>()!;
        ramp.fixedTargets.Add(ambassadress.Get<TargetableBehaviour>()!);
        ramp.EventOnStartCapturing.Add(_ => OnRampReached());
        ramp.EventOnCaptured.Add(BeamAboard);
    }

    private void OnRampReached()
    {
        if (primaryMission.GetObjective(objectiveEscortAmbassadress).IsDone) return; // she has left the ramp for a moment
        primaryMission.MarkObjectiveDone(objectiveEscortAmbassadress);
        MarkShip(objectiveTeleportAmbassadress);
    }

    private void MarkShip(int goal) =>
        MissionsManager.ShowObjectiveIndicator(ramp.Transform.Position.ToVector2(), primaryMission.GetObjective(goal));

    private void BeamAboard(CapturableScript reached)
    {
        squad.SetSelectable(false);
        ambassadress.Get<ModifiersBehaviour>()?.RemoveAllModifiers();
        var teleport = world!.EffectsController!.CreateTeleport();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        teleport.TeleportOut(ambassadress.Object, 0);
        GenericLogic.Victory();
    }

    private static bool PlayFilm(string name)
    {
        var films = UniqueGameObjects.GetCinematicsController();
        return films != null && films.PlayCinematic(name);
    }
}
