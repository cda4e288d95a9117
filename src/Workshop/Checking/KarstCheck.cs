using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Checks that Karst can call his powers, that the lines spoken around him have texts, and
/// that there are places for squads and repair kits.
/// </summary>
internal sealed class KarstCheck : IComponentCheck
{
    private static readonly int mostSquads = new PlayerControllerBase().totalCommandPoints;

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<RaadBossPositionScript>(static (place, review) =>
        {
            var open = place.squadsConfiguration.Count(static entry => entry.IsForAnybody);
            if (open < mostSquads) review.Report($"{open} places are for anybody, and the player can have {mostSquads} squads", "squadsConfiguration");
        });
        rules.Add<RaadBossPositionDialogsScript>((dialogs, review) => CheckDialogs(dialogs, review, content.Settings, content.Texts.Has));
        rules.Add<RaadBossHealthPickupsSpawner>(static (spawner, review) =>
        {
            if (spawner.positionOffsets.Length == 0) review.Report("there is no area in which a kit could land", "positionOffsets");
            else if (spawner.positionOffsets.Length != spawner.positionSizes.Length) review.Report("each area needs a size", "positionSizes");
        });
        rules.Add<RaadBossPowersController>((controller, review) =>
        {
            if (review.IsScene) CheckPowers(controller, review, content.Settings);
        });
    }

    private static void CheckPowers(RaadBossPowersController controller, ContentReview review, SettingsCheck settings)
    {
        const string Groups = "powerGroups";
        if (controller.powerGroups.Length == 0) review.Report("he has no power to call", Groups);
        foreach (var group in controller.powerGroups)
        {
            if (group == null) continue; // reported already
            if (group.powerType == RaadBossPowerType.SPARK) review.Report($"he can't call sparks, as {group.Object.Name} wants", Groups);
            var hasCharge = group switch // these two make their own charges
            {
                RaadBossPowerGroupDynamicQuantumScript => HasJumps(settings),
                RaadBossPowerLaserGroupScript row => row.powersCount > 0,
                _ => group.GetInChildren<RaadBossPowerBaseScript>() != null,
            };
            if (!hasCharge)
                review.Report($"{group.Object.Name} has no active charge, and he would wait for it for ever", Groups);
        }
    }

    /// <summary>Checks every difficulty.</summary>
    private static bool HasJumps(SettingsCheck settings) =>
        settings.Find("raad_boss_difficulty_multipliers.raad_boss_power_quantum_jump_group") is not { } jumps
        || Enum.GetValues<GameDifficulty>().All(difficulty => jumps.GetIntFromArray("powerCount", (int)difficulty) > 0);

    private static void CheckDialogs(RaadBossPositionDialogsScript dialogs, ContentReview review, SettingsCheck settings, Func<string, bool> hasText)
    {
        const string Document = "dialogsConfigurationTextAsset";
        if (dialogs.dialogsConfigurationTextAsset == null) return;
        try
        {
            foreach (var talk in SpecialStage21Configuration.Read(dialogs.dialogsConfigurationTextAsset).randomDialogs)
            {
                if (!string.IsNullOrEmpty(talk.heroKey) && !settings.Has(talk.heroKey)) review.Report($"there is no hero \"{talk.heroKey}\"", Document);
                foreach (var line in talk.bossDialogs.Concat(talk.specialUnitDialogs).Concat(talk.heroDialogs))
                    if (!hasText(line.key)) review.Report($"there is no text \"{line.key}\"", Document);
            }
        }
        catch (InvalidDataException mistake) { review.Report(mistake.Message, Document); }
    }
}
