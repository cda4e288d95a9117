using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A button on the panel that takes the second stage to the moment when the call gets through, in a few seconds.</summary>
internal sealed class TriggerLogicStage2ShortcutLogic : StageShortcut
{
    // Seconds of game time.
    private const float Before = 1, March = 20, Taking = 3, Call = 80;

    private static readonly Vector2 besideDish = new(385, -312);

    protected override string Caption => "To the last wave";

    protected override float Haste => 10;

    public void SkipToEnd() => Skip();

    protected override IEnumerator<Wait> Shortcut()
    {
        yield return Wait.Seconds(Before);
        Gather(besideDish);
        yield return Wait.Seconds(March);

        GenericLogic.KillPlayerUnits(Players.PLAYER_1, 0, 0);
        var points = FindAll<CheckpointScript>();
        foreach (var point in points)
        {
            if (point.GetStructure() is { Exists: true } structure) structure.Get<HealthBehaviour>()!.ForceKill();
            point.GetCapturableScript()!.Capture(Players.PLAYER_0);
        }
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        yield return Wait.Seconds(Taking);

        var refinery = points.Find(static point => point.Object.Name == TriggerLogicStage2.CrystalsAtDish)!.GetStructure();
        if (refinery != null) refinery.Get<HealthBehaviour>()!.SetInvulnerable(true);
        SceneObject.Find(TriggerLogicStage2.Dish)!.Get<HealthBehaviour>()!.SetInvulnerable(true);
        yield return Wait.Seconds(Call);
    }
}
