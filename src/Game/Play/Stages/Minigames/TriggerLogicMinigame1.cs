using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>A dish at the center of six roads, and everything around it.</summary>
public sealed class TriggerLogicMinigame1 : TriggerLogicMinigame
{
    [NameOf("wave")] private const string Attack = "TimeTrigger";

    [NameOf("text")] private const string Parade = "MINIGAME_1_PARADE", WantDish = "MINIGAME_1_WANT_DISH", Last = "MINIGAME_1_LAST_STORM";

    private const float DefeatDelay = 3; // seconds

    private HealthBehaviour dish = null!;

    protected override void Init()
    {
        base.Init();
        player!.PlayWithAllTowerSpecials = true;
        var satcom = SceneObject.FindFirst<ArmyStructureSatcomScript>()!;
        dish = satcom.Get<HealthBehaviour>()!;
        CreateDefeatAlertForCheckpoint(dish);
        CreateDefeatConditionForObject(dish, DefeatDelay);
        satcom.PlayUploadingClip();
        ShowAll();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads()) SquadsStay.BlockSellButton(squad);
        player!.EventSquadSwapCompleted.Add(static (_, after) => SquadsStay.BlockSellButton(after));
        SquadsStay.TellPlayer();
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        ShowHealth(0, dish);
        CountAttackers(0, Attack);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_LAST_STAND, new AchievementLogicKillEnemies());
    }

    [TriggerEventHandler("Parade")]
    public void OnParade(TriggerEvent over) => StageHint.LetSoldierSpeak(Parade);

    [TriggerEventHandler("First flag")]
    public void OnFirstFlag(TriggerEvent shown) => StageHint.Show(this, WantDish);

    [TriggerEventHandler("Last storm")]
    public void OnLastStorm(TriggerEvent comes) => StageHint.Show(this, Last);
}
