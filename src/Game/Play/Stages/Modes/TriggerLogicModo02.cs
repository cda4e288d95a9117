using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The bones of the eighteenth stage, there and back, with a hero who can't be recalled. If he dies, the stage is lost.</summary>
public sealed class TriggerLogicModo02 : TriggerLogicCampaign
{
    [NameOf("object")] internal const string Chest = "Chest", Tail = "Tail";
    [NameOf("text")] private const string CameOnFoot = "MODE_02_ON_FOOT", BreakLegs = "MODE_02_LEGS";

    private const float DefeatDelay = 2; // seconds

    /// <summary>True if the hero is back where he started and has what he came for.</summary>
    public bool IsBack() => primaryMission.GetObjective(0).IsDone && player!.GetMainHeroSquad() is { Exists: true } hero
        && SceneObject.Find(Tail) is { } tail
        && Vector2.Distance(hero.Transform.Position.ToVector2(), tail.Transform.Position.ToVector2()) < tail.Get<Region>()!.range;

    [TriggerEventHandler("On foot")]
    public void OnFoot(TriggerEvent time) => StageHint.Show(this, CameOnFoot);

    [TriggerEventHandler("Legs")]
    public void OnLegs(TriggerEvent time) => StageHint.Show(this, BreakLegs);

    [TriggerEventHandler("Too far")]
    public void OnTooFar(TriggerEvent passed) => GenericLogic.SetAllActionsEnabled(player, false);

    protected override void Init()
    {
        base.Init();
        UniqueGameObjects.GetMainHeroPortrait()?.DisableRecallPermanently();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        if (player!.GetMainHeroSquad() is { Exists: true } hero && hero.GetHeroUnit() is { Exists: true } unit)
            CreateDefeatConditionForObject(unit.GetInChildren<HealthBehaviour>()!, DefeatDelay);
    }
}
