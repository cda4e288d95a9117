using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Wins a stage of the campaign when its target falls, and leads back to the map.</summary>
internal sealed class VictoryByDestruction : Component
{
    private const float BannerSeconds = 4;

    /// <summary>In the campaign.</summary>
    public string stageId = "";

    public HealthBehaviour target = null!;

    protected override void OnStart() => target.EventDeath.Add(_ => Win());

    private void Win()
    {
        var stages = GameManager.GetInstance().GetStagesManager();
        stages.CompleteStage(stages.GetStageDefinition(stageId));
        UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification("Victory", "The nest is destroyed") { duration = BannerSeconds });
        Work.Call(Object, BannerSeconds, static () => LoadingSceneScript.LoadScene(LevelSelectionSceneScript.SCENE_NAME));
    }
}
