using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Wins a stage of the campaign when its target falls, and leads back to the map.</summary>
internal sealed class VictoryByDestruction : Component, MissionInfoProvider
{
    private const float BannerSeconds = 4;

    /// <summary>In the campaign.</summary>
    [NameOf("stage")] public string stageId = "";

    public HealthBehaviour target = null!;

    public bool IsMainMissionCompleted() => true; // before that nobody asks

    public float GetMainMissionFactorCompleted() => 1;

    protected override void OnStart() => target.EventDeath.Add(_ => Win());

    private void Win()
    {
        var hero = GameManager.GetInstance().GetHeroesManager().GetSelectedHeroKey();
        new ProgressionSystemScript(this, hero).CalculateProgression(stageId, playedTime: 0);
        UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification("Victory", "The nest is destroyed") { duration = BannerSeconds });
        Work.Call(Object, BannerSeconds, static () => LoadingSceneScript.LoadScene(LevelSelectionSceneScript.SCENE_NAME));
    }
}
