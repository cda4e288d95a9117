using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// The usual progress of a player who comes to a campaign stage: the hero's level, and the upgrades bought since the previous stage.
/// </summary>
internal sealed record TestExpectedValuesInfo(string stageId, int heroLevel, string[] upgrades);

/// <summary>Gives the player the usual progress for a stage.</summary>
internal sealed class TestStageWithExpectedValues
{
    private static readonly string[] latest =
    [
        "upgrade_master_transcendence", "upgrade_mecha_pilot", "upgrade_army_last_man", "upgrade_master_guardian_dash", "upgrade_master_diplomat_focus",
        "upgrade_master_arete", "upgrade_master_channeller_mass_surge", "upgrade_master_guardian_celerity", "upgrade_master_diplomat_turret",
        "upgrade_master_channeller_singularity", "upgrade_special_self_destruct",
    ];

    private static readonly string[] last =
        [.. latest, "upgrade_dropgun_bombgun", "upgrade_structures_hybrid_materials", "upgrade_towers_scalable_systems"];

    private static readonly TestExpectedValuesInfo[] campaingExpectedValues =
    [
        new("stages_campaign_01", 1, []),
        new("stages_campaign_02", 2, []),
        new("stages_campaign_03", 3, ["upgrade_special_power_converter", "upgrade_special_boot_camp", "upgrade_army_marine_hoorah"]),
        new("stages_campaign_04", 3, ["upgrade_special_heavy_minigun", "upgrade_special_alien_alliance", "upgrade_mecha_flamewalker_flashbangs"]),
        new("stages_campaign_05", 4, ["upgrade_special_ballistic_research"]),
        new("stages_campaign_06", 5, ["upgrade_special_dropgun", "upgrade_army_sniper_bullets", "upgrade_mecha_shellstorm_hazardous"]),
        new("stages_campaign_07", 5, ["upgrade_army_high_tech", "upgrade_special_efficient_buildup", "upgrade_army_marine_suit"]),
        new("stages_campaign_08", 6, ["upgrade_special_spacecraft", "upgrade_special_recycling_facility"]),
        new("stages_campaign_09", 7,
            ["upgrade_master_guardian_dash", "upgrade_special_xenobiology", "upgrade_army_sniper_instakill", "upgrade_master_diplomat_focus"]),
        new("stages_campaign_10", 8,
        [
            "upgrade_mecha_extra_armor", "upgrade_army_gunner_bomb", "upgrade_special_trade_agreement", "upgrade_master_arete",
            "upgrade_mecha_flamewalker_handroid",
        ]),
        new("stages_campaign_11", 8,
            ["upgrade_special_vozovadu", "upgrade_mecha_shellstorm_drone", "upgrade_master_channeller_mass_surge", "upgrade_special_research_treaty"]),
        new("stages_campaign_12", 9,
        [
            "upgrade_mecha_brawler_drone", "upgrade_master_guardian_celerity", "upgrade_master_diplomat_turret", "upgrade_special_robotics",
            "upgrade_army_gunner_repair", "upgrade_special_mutagenesis",
        ]),
        new("stages_campaign_13", 10,
        [
            "upgrade_master_channeller_singularity", "upgrade_mecha_brawler_harvester", "upgrade_special_sense_of_duty", "upgrade_special_self_destruct",
        ]),
        new("stages_campaign_14", 10, latest),
        new("stages_campaign_15", 10, latest),
        new("stages_campaign_16", 10, last),
        new("stages_campaign_17", 10, last),
        new("stages_campaign_18", 10, last),
        new("stages_campaign_19", 10, last),
        new("stages_campaign_20", 10, last),
        new("stages_campaign_21", 10, latest),
    ];

    /// <summary>For each special mission, the number of the campaign stage before which it is played.</summary>
    private static readonly int[] specialMissionsExpectedValues = [6, 7, 4, 8, 8, 7, 10, 11, 12, 12, 14, 14, 14, 14, 14, 14, 15, 16, 17, 18, 20];

    private readonly HeroesManager heroesManager = GameManager.GetInstance().GetHeroesManager();
    private readonly UpgradesManager upgradesManager = GameManager.GetInstance().GetUpgradesManager();
    private readonly StagesManager stagesManager = GameManager.GetInstance().GetStagesManager();
    private readonly Currency currency = GameManager.GetInstance().GetCurrency();

    /// <summary>For campaign stages and special missions. Nothing is saved.</summary>
    public void UpdateValuesByStage(string stageId)
    {
        var number = stagesManager.GetStageDefinition(stageId).specialMission ? GetStageOfMission(stageId) : GetStageNumber(stageId);
        heroesManager.ResetHeroToLevel(heroesManager.GetHeroData(heroesManager.GetSelectedHeroKey()), campaingExpectedValues[number - 1].heroLevel);
        UpdateUpgrades(campaingExpectedValues[number - 1].stageId);
    }

    /// <summary>Only the upgrades, and only for campaign stages.</summary>
    public void UpdateUpgrades(string stageId)
    {
        upgradesManager.ResetUpgrades();
        foreach (var stage in campaingExpectedValues)
            if (GetStageNumber(stage.stageId) <= GetStageNumber(stageId)) ActivateUpgrades(stage.upgrades);
    }

    private static int GetStageOfMission(string stageId) =>
        specialMissionsExpectedValues[int.Parse(stageId[^2..], System.Globalization.CultureInfo.InvariantCulture) - 1];

    private int GetStageNumber(string stageId) => stagesManager.GetCampaignDefinition().GetStageNumberById(stageId);

    /// <summary>
    /// The upgrades are bought at their usual price. If the player can't pay, the missing amount is added. Unavailable upgrades are left
    /// out.
    /// </summary>
    private void ActivateUpgrades(string[] upgrades)
    {
        foreach (var key in upgrades)
        {
            var upgrade = upgradesManager.GetUpgrades()[key];
            if (currency.GetTechpoints() is var points && points < upgrade.cost) currency.AddTechpoints(upgrade.cost - points, gained: false);
            upgradesManager.LevelUp(upgrade);
        }
    }
}
