using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Old Grumble falls together with his swarm, and the soldiers step back.</summary>
public sealed class TriggerLogicStage8EndCinematic : TriggerLogicCinematic
{
    /// <summary>Seconds. The first phase ends with the flash.</summary>
    public float moveCameraToBossTime = 2, killEnemiesDelay = 0.25f, killEnemiesTime = 2, timeForFlash = 4, timeToBelieveIt = 1.5f, totalTime = 10.5f;

    /// <summary>How far from the boss the soldiers step back.</summary>
    public float unitsBossDistance = 130;

    /// <summary>The hum in his crystal once it is quiet: someone had called him.</summary>
    [NameOf("sound")] public string receiverSoundName = "";

    private const float HideHudTime = 0.5f, FadeOutTime = 0.25f; // seconds
    private const float HeightOfFace = 40;

    public override void PlayCinematic()
    {
        base.PlayCinematic();
        Work.Start(this, StartEndCinematic());
    }

    private IEnumerator<Wait> StartEndCinematic()
    {
        var stage = triggerLogic as TriggerLogicStage8;
        if (stage != null) stage.CommonGameLogicObjects.SetSpawnersEnabled(false);
        CinematicHelperMethods.HideHud(HideHudTime);
        CinematicHelperMethods.BlockInput();
        GenericLogic.UnselectObject();
        KillEnemies();
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        if (stage != null)
        {
            var boss = stage.bossControllerObject.Transform.Position.ToVector2();
            if (UniqueGameObjects.GetScrollManager() is { } camera)
                camera.TweenCameraPositionAndZoom(boss with { Y = boss.Y + HeightOfFace }, camera.maxZoomFactor, moveCameraToBossTime);
            CinematicHelperMethods.MovePlayerUnitsAwayFromPoint(boss, unitsBossDistance);
        }
        yield return Wait.Seconds(timeForFlash);

        KillEnemies(); // also those that have arrived since
        CinematicHelperMethods.StopPlayerMovingSquads();
        PlaylistHandlerSoundGroup.FadeOutCurrentSong(FadeOutTime);
        var receiver = new AudioHandlerSoundGroup(receiverSoundName);
        receiver.Play();
        yield return Wait.Seconds(timeToBelieveIt);
        var cheer = Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
        yield return Wait.Seconds(totalTime - timeForFlash - timeToBelieveIt);
        Work.Cancel(cheer);
        receiver.FadeAndStop();
        CinematicHelperMethods.UnblockInput();
        OnCinematicCompleted();
    }

    private void KillEnemies() => GenericLogic.KillPlayerUnits(Players.PLAYER_1, killEnemiesDelay, killEnemiesTime);
}
