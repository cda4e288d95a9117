using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using static Quellmarch.Meta.AchievementsIdentifiers;

namespace Quellmarch.Stages;

/// <summary>The awards that can be earned in every stage.</summary>
public static class StageAchievements
{
    private const float ShortTime = 3;
    private const string WolvesStage = "stages_campaign_18";

    public static void Create(TriggerLogic stage)
    {
        if (UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController) return; // this scene has no player
        GameManager.GetInstance().GetAchievements().ResetNoAccumulables();
        foreach (var id in (string[])[ACHIEVEMENT_KILL_ENEMIES_1, ACHIEVEMENT_KILL_ENEMIES_2, ACHIEVEMENT_KILL_ENEMIES_3])
            stage.AddAchievementLogic(id, new AchievementLogicKillEnemies());
        if (stage.Stage is { planet: Planet.Peripheral })
            stage.AddAchievementLogic(ACHIEVEMENT_KILL_PERIPHERALS_1, new AchievementLogicKillPeripherals());
        if (stage.Stage is { planet: Planet.Raads }) AddRaads(stage);
        stage.AddAchievementLogic(ACHIEVEMENT_SQUAD_DEATHS, new AchievementLogicSquadDeaths());
        stage.AddAchievementLogic(ACHIEVEMENT_EXTRACT_VOZOWATTS_1, new AchievementLogicExtractVozowatts());
        stage.AddAchievementLogic(ACHIEVEMENT_EXTRACT_VOZOWATTS_2, new AchievementLogicExtractVozowatts());
        stage.AddAchievementLogic(ACHIEVEMENT_SPEND_VOZOWATTS, new AchievementLogicSpendVozowatts());
        stage.AddAchievementLogic(ACHIEVEMENT_BRAWLER_SHELLSTORM_FLAMEWALKER, new AchievementLogicSquadsOnVictory(new()
        {
            [SquadType.MECHA_BRAWLER] = 1, [SquadType.MECHA_SHELLSTORM] = 1, [SquadType.MECHA_FLAMEWALKER] = 1,
        }));
        stage.AddAchievementLogic(ACHIEVEMENT_MARINE_SQUADS, new AchievementLogicSquadsAtSameTime(new() { [SquadType.ARMY_RANGER] = 4 }));
        stage.AddAchievementLogic(ACHIEVEMENT_THE_ARRIVAL, new AchievementLogicDeploySquadsOfType(SquadFamily.PSY));
        stage.AddAchievementLogic(ACHIEVEMENT_KILL_ENEMIES_IN_A_SHORT_TIME, new AchievementLogicKillEnemiesTimed(ShortTime));
    }

    private static void AddRaads(TriggerLogic stage)
    {
        if (stage.stageId == WolvesStage) stage.AddAchievementLogic(ACHIEVEMENT_KILL_ALFA_FENRIRS_STAGE_18, new AchievementLogicKillFenrirs());
        stage.AddAchievementLogic(ACHIEVEMENT_KILL_ICE_BLOCKS, new AchievementLogicKillIceBlocks());
        stage.AddAchievementLogic(ACHIEVEMENT_DESTROY_RAAD_PORTALS, new AchievementLogicKillPortals());
        stage.AddAchievementLogic(ACHIEVEMENT_DAMAGE_RAAD_CARRIERS, new AchievementLogicKillRaadVehicles());
    }
}
