using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>The bones of the eighteenth stage, there and back, with a hero who can't be recalled. If he dies, the stage is lost.</summary>
public sealed class TriggerLogicModo02 : TriggerLogicCampaign
{
    [NameOf("object")] internal const string Chest = "Chest", Tail = "Tail";
    [NameOf("object")] private const string OnHisHeels = "On his heels";
    [NameOf("text")] private const string CameOnFoot = "MODE_02_ON_FOOT", BreakLegs = "MODE_02_LEGS";
    [NameOf("text")] private const string OldAlphaWoke = "MODE_02_OLD_ALPHA", IceFell = "MODE_02_ICE";

    private const float DefeatDelay = 2; // seconds
    private const float BelowIce = 60;

    /// <summary>The walls of ice that fall across the spine. Each way around them leads through the dens.</summary>
    public List<SceneObject> ice = [];

    /// <summary>True if the hero is back where he started and has what he came for.</summary>
    public bool IsBack() => primaryMission.GetObjective(0).IsDone && player!.GetMainHeroSquad() is { Exists: true } hero
        && SceneObject.Find(Tail) is { } tail
        && Vector2.Distance(hero.Transform.Position.ToVector2(), tail.Transform.Position.ToVector2()) < tail.Get<Region>()!.range;

    [TriggerEventHandler("On foot")]
    public void OnFoot(TriggerEvent time) => StageHint.Show(this, CameOnFoot);

    [TriggerEventHandler("Legs")]
    public void OnLegs(TriggerEvent time) => StageHint.Show(this, BreakLegs);

    [TriggerEventHandler("Ice falls")]
    public void OnIceFalls(TriggerEvent fall)
    {
        foreach (var wall in ice) DropIce(wall);
        StageHint.Show(this, OldAlphaWoke);
        StageHint.Show(this, IceFell);
    }

    protected override void Init()
    {
        base.Init();
        UniqueGameObjects.GetMainHeroPortrait()?.DisableRecallPermanently();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        if (player!.GetMainHeroSquad() is { Exists: true } hero && hero.GetHeroUnit() is { Exists: true } unit)
        {
            CreateDefeatConditionForObject(unit.GetInChildren<HealthBehaviour>()!, DefeatDelay);
            SceneObject.Find(OnHisHeels)!.Transform.SetParent(unit.Transform, keepWorld: false); // whoever hunts him finds him everywhere
        }
    }

    /// <summary>It buries enemies, but leaves a gap where soldiers are.</summary>
    private static void DropIce(SceneObject wall)
    {
        List<BorealisIceBlockController> blocks = [];
        wall.GetAllInChildren(blocks, includeInactive: true);
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0);
        foreach (var block in blocks)
        {
            var place = block.Transform.Position.ToVector2();
            var isFree = !soldiers.Exists(unit => Utils.IsInRange(place, unit.GetPosition(), BelowIce));
            block.Object.SetActive(isFree);
            if (isFree) GenericLogic.KillNearbyUnits(Players.PLAYER_1, place, BelowIce);
        }
        wall.SetActive(true);
    }
}
