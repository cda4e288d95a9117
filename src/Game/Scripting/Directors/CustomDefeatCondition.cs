using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Scripting;

/// <summary>A way to lose a stage. Its director asks it all the time.</summary>
public interface CustomDefeatCondition
{
    void Check(TriggerLogic triggerLogic);

    /// <summary>For good.</summary>
    void DeactivateCondition();
}

/// <summary>
/// The stage is lost with the last of the player's people, or what is named happens then. Who never had any can't lose them, and whose hero
/// can land has somebody, unless the stage sees that otherwise. So does who has a base, if buildings count.
/// </summary>
public sealed class AllUnitLostDefeatCondition(Action? then = null, bool heroMayReturn = true, bool buildingsCount = true) : CustomDefeatCondition
{
    [NameOf("text")] private const string Reason = "MISSION_OUTCOME_NOBODY_LEFT";

    private readonly World? world = UniqueGameObjects.GetWorld();
    private readonly HeroPortrait? heroPortrait = UniqueGameObjects.GetMainHeroPortrait();
    private bool enabled = true, hadUnits;

    public void Check(TriggerLogic triggerLogic)
    {
        if (!enabled || world == null) return;
        var weight = WeighUnits(world);
        if (heroPortrait != null) LetHeroGo(heroPortrait, weight != 1);
        var hasUnits = weight > 0 || IsSomebodyArriving(world);
        hadUnits |= hasUnits;
        if (hasUnits || !hadUnits || heroMayReturn && heroPortrait != null && heroPortrait.IsDeployEnabled()) return;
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

    /// <summary>The stage's own words may name only what else loses it.</summary>
    private static void GiveReason(TriggerLogic director)
    {
        if (director is TriggerLogicCampaign campaign && campaign.MissionsManager.GetMainMission() is { } mission)
            mission.DefeatCondition = Localization.GetLocalizedString(Reason);
    }

    /// <summary>Who is alone can't be called home.</summary>
    private static void LetHeroGo(HeroPortrait hero, bool mayGo)
    {
        if (mayGo) hero.EnableRecall();
        else hero.DisableRecall();
    }

    /// <summary>
    /// No further than is needed to know that there are several. Buildings count as long as a base among them can send people: a refinery
    /// alone does nothing for anybody.
    /// </summary>
    private int WeighUnits(World world)
    {
        var (people, buildings, hasBase) = (0, 0, false);
        foreach (var unit in world.GetPlayerUnits(Players.PLAYER_0))
        {
            if (unit.health == null || !unit.health.IsAlive()) continue;
            if (unit.targetType != TargetType.Structure) people += unit.UnitWeight;
            else
            {
                buildings += unit.UnitWeight;
                hasBase |= buildingsCount && unit.Get<UnitDeployerScript>() != null;
            }
            if (people + (hasBase ? buildings : 0) > 1) break;
        }
        return people + (hasBase ? buildings : 0);
    }

    private static bool IsSomebodyArriving(World world)
    {
        foreach (var squad in world.GetSquads())
            foreach (var slot in squad.squadSlots)
                if (slot.isArriving) return true;
        return false;
    }
}
