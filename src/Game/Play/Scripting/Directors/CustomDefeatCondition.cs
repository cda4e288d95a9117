using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>A way to lose a stage. The director checks it all the time.</summary>
public interface CustomDefeatCondition
{
    void Check(TriggerLogic triggerLogic);

    /// <summary>The condition stays off from then on.</summary>
    void DeactivateCondition();
}

/// <summary>
/// The stage is lost when the player has no units left on the battlefield, unless a different consequence is given. This only applies once
/// the player has had units. A base counts as a unit if buildings count. A hero in orbit doesn't.
/// </summary>
public sealed class AllUnitLostDefeatCondition(Action? then = null, bool buildingsCount = true) : CustomDefeatCondition
{
    [NameOf("text")] private const string NobodyLeft = "MISSION_OUTCOME_NOBODY_LEFT", HeroFell = "MISSION_OUTCOME_HERO_FELL";

    private readonly World? world = UniqueGameObjects.GetWorld();
    private readonly HeroPortrait? heroPortrait = UniqueGameObjects.GetMainHeroPortrait();
    private bool enabled = true, hadUnits, hadOthers; // others than a hero and those who go with him

    public void Check(TriggerLogic triggerLogic)
    {
        if (!enabled || world == null) return;
        var (weight, lasting) = WeighUnits(world);
        if (heroPortrait != null) LetHeroGo(heroPortrait, lasting != 1);
        if (!buildingsCount) KeepLastSquad(world);
        var hasUnits = weight > 0 || IsSomebodyArriving(world);
        hadUnits |= hasUnits;
        hadOthers |= lasting > 1
            || world.GetSquads().Exists(static squad => squad.squadFamily != SquadFamily.HERO && squad.master == null && squad.IsSelectable());
        if (hasUnits || !hadUnits) return;
        if (!GenericLogic.IsGameFinished) GiveReason(triggerLogic);
        if (then != null)
        {
            enabled = false;
            then();
            return;
        }
        GenericLogic.Defeat();
        triggerLogic.Enabled = false;
    }

    public void DeactivateCondition() => enabled = false;

    /// <summary>Replaces the stage's own text, which may only name its other ways to lose.</summary>
    private void GiveReason(TriggerLogic director)
    {
        if (director is TriggerLogicCampaign campaign && campaign.MissionsManager.GetMainMission() is { } mission)
            mission.DefeatCondition = Localization.GetLocalizedString(hadOthers ? NobodyLeft : HeroFell);
    }

    /// <summary>A hero who is the player's last unit can't be called home.</summary>
    private static void LetHeroGo(HeroPortrait hero, bool mayGo)
    {
        if (mayGo) hero.EnableRecall();
        else hero.DisableRecall();
    }

    /// <summary>Nor can the last squad, although there may be a base that could send another.</summary>
    private static void KeepLastSquad(World world)
    {
        var staying = 0;
        foreach (var squad in world.GetSquads())
            if (!squad.IsLeaving && squad.squadSlots.Exists(Lasts)) staying++;
        foreach (var squad in world.GetSquads())
            if (squad.squadFamily != SquadFamily.HERO) squad.Object.AddComponentIfNotExist<SquadActionsConfiguration>().canSell = staying > 1;
    }

    /// <summary>
    /// Stops counting at two, because only "none", "one" and "several" matter. Buildings only count if one of them can send units: a refinery alone
    /// can't do anything. Those who don't last don't keep the battle open when the hero goes.
    /// </summary>
    private (int All, int Lasting) WeighUnits(World world)
    {
        var (people, lasting, buildings, hasBase) = (0, 0, 0, false);
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0))
        {
            if (unit.health == null || !unit.health.IsAlive()) continue;
            if (unit.targetType != TargetType.Structure)
            {
                people += unit.UnitWeight;
                if (Lasts(unit)) lasting += unit.UnitWeight;
            }
            else
            {
                buildings += unit.UnitWeight;
                hasBase |= buildingsCount && (unit.Get<UnitDeployerScript>() != null || unit.Get<BarracksStructure>() != null);
            }
            if (lasting + (hasBase ? buildings : 0) > 1) break;
        }
        return hasBase ? (people + buildings, lasting + buildings) : (people, lasting);
    }

    /// <summary>False if its time runs out, and for a hero's pet, which goes home with him.</summary>
    private static bool Lasts(TargetableBehaviour unit) => unit.Get<UnitTimeToLiveBehaviour>() == null
        && unit.Get<TimeToLiveDieWithDamageBehaviour>() == null && unit.SquadMember is not { Exists: true, squad: { Exists: true, master: { Exists: true } } };

    /// <summary>Also false for a gun that walks, which no battle waits for.</summary>
    private static bool Lasts(SquadSlot slot) =>
        slot.unit is { Exists: true } unit && IsAlive(unit) && unit.Get<TargetableBehaviour>() is { UnitWeight: > 0 } body && Lasts(body);

    /// <summary>Also true for ejected pilots in the air, and while a squad changes its armor.</summary>
    private static bool IsSomebodyArriving(World world)
    {
        foreach (var squad in world.GetSquads())
        {
            if (squad.isSwapping) return true;
            foreach (var slot in squad.squadSlots)
                if (slot.isArriving || slot.unit is { Exists: true, ActiveInScene: false } hidden && IsAlive(hidden)) return true;
        }
        return false;
    }

    private static bool IsAlive(SceneObject unit) => unit.Get<HealthBehaviour>() is { } health && health.IsAlive();
}
