using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Checks that Karst's own attacks find their numbers, and that what they throw can carry a bomb.</summary>
internal sealed class KarstAttackCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<RaadBossSpecialAttackScript>((attack, review) =>
        {
            var entry = attack.Get<GameSettingsConfigurationScript>() is { } script ? script.configurationKey : "";
            if (content.Settings.Find($"{entry}.{attack.specialConfigurationKey}") == null)
                review.Report($"the settings \"{entry}\" have no block \"{attack.specialConfigurationKey}\"", "specialConfigurationKey");
        });
        rules.Add<RaadBossSparksSpecialAttackScript>(static (sparks, review) =>
        {
            if (review.IsScene && sparks.powerGroups.Length == 0) review.Report("there are no sparks that could leap", "powerGroups");
        });
        rules.Add<RaadBossRepulsionSpecialAttackScript>(static (wave, review) =>
        {
            CheckMissile(wave.projectileTemplate, review);
            CheckBomb(wave.repulsionBombTemplate, "repulsionBombTemplate", review);
        });
        rules.Add<RaadBossRangeAttackBehaviour>(static (attack, review) =>
        {
            CheckMissile(attack.projectileTemplate, review);
            CheckBomb(attack.repulsionBombTemplate, "repulsionBombTemplate", review);
            CheckBomb(attack.attractionBombTemplate, "attractionBombTemplate", review);
        });
    }

    private static void CheckMissile(Template? missile, ContentReview review)
    {
        if (missile != null && (missile.Get<ParabolaBehaviour>() == null || missile.Get<ProjectileActivateObjectOnHit>() == null))
            review.Report($"{missile.Name} needs an arc and a {nameof(ProjectileActivateObjectOnHit)} for the bomb", "projectileTemplate");
    }

    private static void CheckBomb(Template? bomb, string field, ContentReview review)
    {
        if (bomb != null && bomb.Get<RaadBossAttackBomb>() == null) review.Report($"{bomb.Name} isn't a bomb", field);
    }
}
