using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A button of the panel takes the second stage in a few seconds to where its call gets through.</summary>
internal sealed class TriggerLogicStage2ShortcutLogic : Component
{
    private const float Haste = 10;

    // Seconds of the game.
    private const float Before = 1, March = 20, Taking = 3, Call = 80, CameraTime = 0.3f;

    private static readonly Vector2 besideDish = new(385, -312);

    private bool skipped;

    public void SkipToEnd()
    {
        if (skipped) return;
        skipped = true;
        Work.Start(this, Shortcut());
    }

    protected override void OnStart()
    {
        var panel = UniqueGameObjects.GetDebugPanel();
        if (panel != null) panel.AddButton("To the last wave", _ => SkipToEnd(), button => button.SetActive(!skipped));
    }

    private static IEnumerator<Wait> Shortcut()
    {
        Time.Scale = Haste;
        yield return Wait.Seconds(Before);
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            squad.ChangeSquadPosition(besideDish + Vector2.Normalize(Rng.InUnitCircle()) * Rng.Range(30f, 60f), showFeedback: false);
        if (UniqueGameObjects.GetScrollManager() is var camera && camera != null)
            camera.TweenCameraPosition(besideDish, round: true, CameraTime, Easing.QuadOut);
        yield return Wait.Seconds(March);

        GenericLogic.KillPlayerUnits(Players.PLAYER_1, 0, 0);
        var points = new List<CheckpointScript>();
        SceneObject.FindAll(points);
        foreach (var point in points)
        {
            if (point.GetStructure() is var structure && structure != null) structure.Get<HealthBehaviour>()!.ForceKill();
            point.GetCapturableScript()!.Capture(Players.PLAYER_0);
        }
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        yield return Wait.Seconds(Taking);

        var refinery = points.Find(static point => point.Object.Name == TriggerLogicStage2.CrystalsAtDish)!.GetStructure();
        if (refinery != null) refinery.Get<HealthBehaviour>()!.SetInvulnerable(true);
        SceneObject.Find(TriggerLogicStage2.Dish)!.Get<HealthBehaviour>()!.SetInvulnerable(true);
        yield return Wait.Seconds(Call);
        Time.Scale = 1;
    }
}
