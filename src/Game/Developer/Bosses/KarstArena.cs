using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>The whole fight with Karst. It is lost without the Rarozira.</summary>
public sealed partial class KarstArena : TriggerLogicCampaign, RaadBossStage
{
    private const float TimeAfterLoss = 3;

    public RaadBossTransitionsController places = null!;
    public Template raroziraSquad = null!;
    public Template bossFightView = null!;

    private ObjectiveIndicatorScript? wayIn; // marks the open portal

    /// <summary>From the start on; null when she has fallen.</summary>
    public TargetableBehaviour? Rarozira { get; private set; }

    public void Win() => GenericLogic.Victory();

    protected override void ConfigureStageGameSettings(Configuration settings)
    {
        base.ConfigureStageGameSettings(settings);
        RaadBossSettingsByDifficulty.ApplyDifficultyToSettings(settings);
    }

    protected override void Init()
    {
        var start = SceneObject.Find("HeroStartPosition")!.Transform.Position.ToVector2();
        base.Init();
        var squad = player!.SpawnSquad(start, raroziraSquad, start, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        Rarozira = ((RaroziraSquadBehaviour)squad).GetHeroUnit()!.Get<TargetableBehaviour>()!;
        CreateDefeatConditionAlert(Rarozira.health!);
        CreateDefeatConditionForObject(Rarozira.health!, TimeAfterLoss);
        ShowHealth();
        if (UniqueGameObjects.GetDebugPanel() is var panel && panel != null) AddTo(panel);
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        var isOpen = Place != null && Place.raadBoss.portalRaroziraRegion.ActiveSelf;
        if (isOpen == (wayIn != null)) return;
        if (wayIn != null) wayIn.Hide();
        wayIn = isOpen ? MissionsManager.ShowObjectiveIndicator(Place!.enterPortalPosition.Transform.Position.ToVector2(), null) : null;
    }

    private void ShowHealth()
    {
        var view = bossFightView.Instantiate().Get<BossFightView>()!;
        UniqueGameObjects.GetGameHud()!.AddElement(view.Object);
        foreach (var place in places.Positions) place.raadBoss.SetFightView(view);
    }
}
