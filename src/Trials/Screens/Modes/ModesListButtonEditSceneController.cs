using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A mode in the list, randomly locked or unlocked, new or won. There is no campaign behind it, so clicking it fails.</summary>
internal sealed class ModesListButtonEditSceneController : Component, AlternativeModeControllerBase
{
    private static readonly string[] names = ["STAGE1", "MODE01", "MODE02", "MODE03", "STAGE8", "MINIGAME10"];
    private static readonly string[] keys = ["STAGE2", "STAGE3", "MINIGAME5", "MINIGAME11", "MINIGAME12", "MINIGAME10"];

    [Authored] private AlternativeModeListButton _button = null!;

    public void OpenMissionsList() => throw new NotImplementedException();
    public void OpenBriefing(StageModeConfiguration mission) => throw new NotImplementedException();
    public void PlayMission(StageModeConfiguration mission) => throw new NotImplementedException();
    public StageDefinition GetStageDefinition(StageModeConfiguration mission) => throw new NotImplementedException();
    public StageProgress GetStageProgress(StageModeConfiguration mission) => throw new NotImplementedException();
    public StageDefinition GetStageDependency(StageModeConfiguration mission) => throw new NotImplementedException();
    public bool IsDependencyCompleted(string stageId) => throw new NotImplementedException();
    public int GetCampaignStageNumber(StageDefinition stage) => Rng.Range(0, 5);
    public bool IsModeShown(StageDefinition stage) => Rng.Value < 0.5f;
    public void MarkModeShown(StageDefinition stage) { }
    public bool ExistMissionUnlocked() => throw new NotImplementedException();

    protected override void OnStart()
    {
        RandomizeButton();
        TrialKeys.Of(this).Released(Key.Alpha1, "another mode", RandomizeButton);
    }

    private void RandomizeButton()
    {
        var isLocked = Rng.Value < 0.5f;
        var needed = isLocked ? ModesBriefingEditSceneController.CreateStage(keys.Random()!) : null;
        var stage = ModesBriefingEditSceneController.CreateStage(names.Random()!, (Planet)Rng.Range(0, 3));
        var progress = new StageProgress { completedCount = Rng.Range(0, 2), difficulty = (GameDifficulty)Rng.Range(0, 4) };
        _button.UpdateMission(ModesBriefingEditSceneController.CreateRandomModeConfiguration(), this, stage, progress, needed, !isLocked);
    }
}
