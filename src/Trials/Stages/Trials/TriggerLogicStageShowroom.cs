using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A silent stage for showing units: everything is available, nothing runs out, and no one can win or lose.</summary>
internal class TriggerLogicStageShowroom : TriggerLogicCampaign
{
    protected override void Init()
    {
        base.Init();
        Hide(UniqueGameObjects.GetResourcesView());
        Hide(UniqueGameObjects.GetPowersUI());
    }

    protected override void AddDefeatConditions() { }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        primaryMission.Complete();
        Hide(SceneObject.Find(UniqueGameObjects.NOTIFICATIONS_VIEW_ID));
    }

    protected override void OnStart()
    {
        base.OnStart();
        (AudioSettings.SoundsVolume, AudioSettings.MusicVolume) = (0, 0);
    }

    private static void Hide(Component? view)
    {
        if (view != null) Hide(view.Object);
    }

    private static void Hide(SceneObject? view)
    {
        if (view != null) view.SetActive(false);
    }
}
